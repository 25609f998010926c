import { installedVersion } from '../../device/facts';
import { newUuid } from '../../uuid';
import { type SinkImplementation } from '../registry';
import { type EventProperties } from '../types';

/** An error that repeats itself would otherwise send reports as long as the page is open. */
const MOST_REPORTS = 20;

let address: string | undefined;
let user: { id: string; uniqueID?: string | number } | null = null;
let reports = 0;
const reported = new WeakSet<object>();

/** The address of the service, taken from the text that it gives each project. */
function addressOf(dsn: string) {
  const { protocol, username, host, pathname } = new URL(dsn);
  const [, path = '', project = ''] = /^(.*\/)([^/]+)$/.exec(pathname) ?? [];
  return `${protocol}//${host}${path}api/${project}/envelope/?sentry_version=7&sentry_key=${username}`;
}

/** Chromium writes "at name (file:line:column)", the others "name@file:line:column". */
const FRAME = /^(?:\s*at (?:(.*) \()?|(.*)@)(\S+):(\d+):(\d+)\)?$/;

/** The service wants the innermost call last. */
const framesOf = (stack = '') =>
  stack
    .split('\n')
    .flatMap((line) => {
      const [, chromium, others, filename, lineno, colno] = FRAME.exec(line) ?? [];
      if (!filename) return [];
      return { function: chromium || others || '?', filename, lineno: Number(lineno), colno: Number(colno) };
    })
    .toReversed();

function capture(error: unknown, handled: boolean, extra?: EventProperties) {
  if (!address || reports >= MOST_REPORTS) return;
  if (error instanceof Object) {
    // An error that a screen has reported can still reach the page and come here again.
    if (reported.has(error)) return;
    reported.add(error);
  }
  reports += 1;
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  const id = newUuid().replaceAll('-', '');
  const event = {
    event_id: id,
    timestamp: Date.now() / 1000,
    platform: 'javascript',
    level: 'error',
    environment: 'production',
    release: installedVersion,
    // Otherwise the service stores the address that the report came from.
    sdk: { name: 'halvio', version: installedVersion, settings: { infer_ip: 'never' } },
    user: user ?? undefined,
    extra,
    exception: {
      values: [
        {
          type: name,
          value: message,
          stacktrace: { frames: framesOf(stack) },
          mechanism: { type: 'generic', handled },
        },
      ],
    },
  };
  const body = [{ event_id: id }, { type: 'event' }, event].map((part) => JSON.stringify(part)).join('\n');
  fetch(address, { method: 'POST', headers: { 'Content-Type': 'text/plain' }, body, keepalive: true }).catch(
    () => {},
  );
}

/** Sentry, without its package, which would be by far the largest of the web app. */
export const service: SinkImplementation<'crashReports'> = {
  start({ dsn }) {
    address = addressOf(dsn);
    addEventListener('error', ({ error }) => error && capture(error, false));
    addEventListener('unhandledrejection', ({ reason }) => capture(reason, false));
  },
  setUser(next) {
    user = next;
  },
  captureError: (error, context) => capture(error, true, context),
};
