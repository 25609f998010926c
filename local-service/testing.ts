import { request as send } from 'node:http';
import type { About, Act } from './acts';
import type { Calling } from './calls/calling';
import type { PersonName } from './data/people';
import type { Failure } from './failures';
import { matchPath } from './paths';
import type { PushMessage } from './pushes';
import type { SeenRequest } from './requests';

/** The reply to a patient's sign-in with a one-time code. */
export type TestSession = { access_token: string; user: { id: string; [field: string]: unknown } };

/**
 * The local service of this jest worker, or the one at a given address. The app's own requests go there
 * too, so a test needs no mocked client:
 *
 *   const service = localService();
 *   beforeEach(() => service.reset());
 */
export function localService(url = ownAddress()) {
  const ask = <Reply>(method: string, path: string, body?: unknown) =>
    askJson<Reply>(method, `${url}local/${path}`, body);

  return {
    url,
    /** Sets everything back to the beginning. */
    reset: () => ask('POST', 'reset'),
    /** The requests since the reset. With a path, written like that of a route, only those to it. */
    async requests(path?: string) {
      const seen = await ask<SeenRequest[]>('GET', 'requests');
      return path ? seen.filter((request) => matchPath(path, request.path)) : seen;
    },
    /** Makes requests fail, or answers them late. */
    fail: (failure: Failure) => ask('POST', 'fail', failure),
    /**
     * Like `fail`, but nobody gets an answer until the test calls the function that this gives. So what a patient
     * does meanwhile may take any time.
     */
    async hold(failure: Failure) {
      await ask('POST', 'fail', { ...failure, isHeld: true });
      return () => ask('POST', 'release');
    },
    push: (to: { userId: string } | { token: string }, message: PushMessage) =>
      ask('POST', 'push', { ...to, message }),
    /** Makes a consultant or customer service call. Nobody joins: open the party's page for that. */
    call: (call: { who?: Who } & Omit<Calling, 'userId'> = {}) =>
      ask<{ callLogId: string; channel: string }>('POST', 'call', call),
    /** The realtime database, without the rules for the app. */
    realtime: {
      get: async (path: string) => (await ask<{ value: unknown }>('GET', `realtime/${path}`)).value,
      set: (path: string, value: unknown) => ask('PUT', `realtime/${path}`, { value }),
    },
    /**
     * The reply of a sign-in, without signing in. It is for the patient that most tests use, for another one
     * of `data/people.ts`, or for any id.
     */
    session: (who?: Who) => ask<TestSession>('POST', 'session', { who }),
    /**
     * Consultants and groups do here what a test tells them to, at once; the files of `acts/` say what they can.
     * The reply names what came of it:
     *
     *   const { appointmentId } = await service.consultant('hold', { who: 'later' });
     *   await service.consultant('write', { appointmentId, message: 'أهلًا' });
     */
    consultant: <Name extends Act>(act: Name, about: { who?: Who } & About<Name> = {} as About<Name>) =>
      ask<Record<string, string>>('POST', 'consultant', { act, ...about }),
  };
}

/** A name from `data/people.ts`, or an id. */
export type Who = PersonName | (string & {});

export type TestService = ReturnType<typeof localService>;

function ownAddress() {
  const addresses = JSON.parse(process.env.LOCAL_SERVICES ?? '[]') as string[];
  const own = addresses[Number(process.env.JEST_WORKER_ID ?? 1) - 1];
  if (!own) throw new Error('No local service was started for this worker.');
  return own;
}

/** Uses Node's own client. That of a test's page follows the rules of a browser. */
function askJson<Reply>(method: string, address: string, body: unknown): Promise<Reply> {
  return new Promise((done, failed) => {
    const request = send(address, { method, agent: false }, (response) => {
      let text = '';
      response.setEncoding('utf8').on('data', (part: string) => (text += part));
      response.on('end', () => {
        if (response.statusCode === 200) done(JSON.parse(text) as Reply);
        else failed(new Error(`${method} ${address}: ${response.statusCode} ${text}`));
      });
    });
    request.on('error', failed).end(body === undefined ? undefined : JSON.stringify(body));
  });
}
