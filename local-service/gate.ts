/*
 * Decides whether a request may go on, and as which patient. For the main server, admit checks the
 * app's headers first. An Authorization header then settles the matter by itself, and only without
 * one does the guest key count. The route's options adjust each of these steps.
 */
import type { IncomingHttpHeaders } from 'node:http';
import { fail } from './answers';
import type { Patient } from './data/server';
import type { RouteOptions } from './routing';
import { ownerOf } from './tokens';

/** Replaces the secret of the same name in local builds of the app. */
const GUEST_KEY = 'local-guest-key';

/** The version headers that the app always sends. Routes that need others name them. */
const USUAL_VERSIONS = { apiversion: 'v2', appversion: 'v3' };
/**
 * Checked only on routes whose options name them.
 */
const OTHER_VERSIONS = ['app-version', 'api-version', 'apiticketversion', 'omsname'] as const;

const LANGUAGES = ['ar', 'en'];
const PLATFORMS = ['android', 'ios'];

/** Refuses what the real server refuses, and says why. Gives the patient who asks, if there is one. */
export function admit(
  path: string,
  options: RouteOptions,
  headers: IncomingHttpHeaders,
  patients: Patient[],
): Patient | undefined {
  if (options.access === 'browser') return undefined;
  // shortPath cuts the main server's base off, including its slashes, so a leading slash marks
  // another server.
  const isMainServer = !path.startsWith('/');
  if (isMainServer) checkAppHeaders(headers, options);

  const { authorization } = headers;
  if (authorization) {
    const [kind, token] = authorization.split(' ');
    // With the wrong scheme the token isn't even looked up. A request whose token leads to no
    // patient gets 401, except on routes for anyone, where it goes on without a patient.
    const id = kind === (options.authorization ?? 'Bearer') ? ownerOf(token) : undefined;
    const patient = patients.find((candidate) => candidate.id === id);
    return patient ?? (options.access === 'anyone' ? undefined : fail(401, { message: 'Unauthorized' }));
  }
  if (options.access === 'patient') fail(401, { message: 'Unauthorized' });
  // Routes for anyone, other servers and paths with v2.0 go without the key.
  const needsKey = isMainServer && options.access !== 'anyone' && !path.includes('v2.0');
  if (needsKey && headers['api-key'] !== GUEST_KEY) fail(401, { message: 'Unauthorized' });
  return undefined;
}

function checkAppHeaders(headers: IncomingHttpHeaders, options: RouteOptions) {
  const wrong = (name: string, expected: string) =>
    fail(400, { error: `The header "${name}" is "${String(headers[name] ?? '')}"; expected ${expected}.` });

  if (headers.app !== 'halvio') wrong('app', '"halvio"');
  if (!headers.currentversion) wrong('currentversion', 'the release version');
  if (!PLATFORMS.includes(String(headers.platformtype))) wrong('platformtype', PLATFORMS.join(' or '));
  for (const name of ['language', 'accept-language']) {
    if (!LANGUAGES.includes(String(headers[name]))) wrong(name, LANGUAGES.join(' or '));
  }
  for (const [name, usual] of Object.entries(USUAL_VERSIONS)) {
    // An option may be one version or a list, and flat makes a list of both. Without an option for
    // apiversion, only v2 passes.
    const allowed = [options[name as keyof typeof USUAL_VERSIONS] ?? usual].flat();
    if (!allowed.includes(String(headers[name]))) wrong(name, allowed.join(' or '));
  }
  for (const name of OTHER_VERSIONS) {
    if (options[name] && headers[name] !== options[name]) wrong(name, options[name]);
  }
}
