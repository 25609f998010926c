import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { service as crashReports } from './crash-reports.web';
import { service as productAnalytics } from './product-analytics';

const mockSettings: Record<string, string> = { MIX_PANEL_API_KEY: 'write-key' };
jest.mock('../../build-setting', () => ({ buildSetting: (name: string) => mockSettings[name] ?? '' }));

/** The outside service: gives what it is sent, one request at a time. */
const received: { path: string; body: string }[] = [];
const server = createServer((request, response) => {
  let body = '';
  request.on('data', (part: Buffer) => (body += String(part)));
  request.on('end', () => {
    received.push({ path: request.url!, body });
    response.setHeader('Access-Control-Allow-Origin', '*').end();
  });
});

async function next() {
  while (!received.length) await new Promise((done) => setTimeout(done, 5));
  return received.shift()!;
}

let origin = '';
beforeAll(async () => {
  await new Promise<void>((done) => void server.listen(0, '127.0.0.1', done));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  mockSettings.PRODUCT_ANALYTICS_ADDRESS = `${origin}/v1/`;
});
afterAll(() => void server.close());

test('product analytics gets the event and nothing else, for one patient until the sign-out', async () => {
  const sent = async (path: string) => {
    const { path: reached, body } = await next();
    expect(reached).toBe(`/v1/${path}`);
    const { messageId, timestamp, anonymousId, ...content } = JSON.parse(body) as Record<string, unknown>;
    expect([messageId, timestamp, anonymousId]).toEqual(Array(3).fill(expect.any(String)));
    return { anonymousId, content };
  };
  const written = { writeKey: 'write-key' };

  productAnalytics.track!('wallet');
  const guest = await sent('track');
  expect(guest.content).toEqual({ ...written, event: 'wallet', properties: {} });

  productAnalytics.identify!('patient:1', { name: 'نورة' });
  const known = { ...written, userId: 'patient:1' };
  expect(await sent('identify')).toEqual({ ...guest, content: { ...known, traits: { name: 'نورة' } } });
  productAnalytics.screen!('home');
  expect((await sent('screen')).content).toEqual({ ...known, name: 'home', properties: {} });

  productAnalytics.reset!();
  productAnalytics.track!('app_lang', { lang: 'ar' });
  const other = await sent('track');
  expect(other.content).toEqual({ ...written, event: 'app_lang', properties: { lang: 'ar' } });
  expect(other.anonymousId).not.toBe(guest.anonymousId);
});

test('an error is reported once, with its lines', async () => {
  crashReports.start!({ dsn: `${origin.replace('//', '//public@')}/path/7` });
  crashReports.setUser!({ id: 'p1', uniqueID: 5 });
  const error = new TypeError('x is not a function');
  error.stack = [
    'TypeError: x is not a function',
    '    at draw (https://app/index.js:1:20)',
    '    at https://app/common.js:3:4',
    'firefox@https://app/index.js:5:6',
  ].join('\n');
  crashReports.captureError!(error);
  window.dispatchEvent(new ErrorEvent('error', { error }));
  window.dispatchEvent(new ErrorEvent('error', { error: 'a text' }));

  const { path, body } = await next();
  expect(path).toBe('/path/api/7/envelope/?sentry_version=7&sentry_key=public');
  const [, kind, event] = body.split('\n').map((line) => JSON.parse(line) as Record<string, unknown>);
  expect(kind).toEqual({ type: 'event' });
  const frame = (name: string, file: string, lineno: number, colno: number) => ({
    function: name,
    filename: `https://app/${file}.js`,
    lineno,
    colno,
  });
  expect(event).toEqual({
    event_id: expect.stringMatching(/^[0-9a-f]{32}$/),
    timestamp: expect.any(Number),
    platform: 'javascript',
    level: 'error',
    environment: 'production',
    release: expect.any(String),
    sdk: { name: 'halvio', version: expect.any(String), settings: { infer_ip: 'never' } },
    user: { id: 'p1', uniqueID: 5 },
    exception: {
      values: [
        {
          type: 'TypeError',
          value: 'x is not a function',
          stacktrace: {
            frames: [
              frame('firefox', 'index', 5, 6),
              frame('?', 'common', 3, 4),
              frame('draw', 'index', 1, 20),
            ],
          },
          mechanism: { type: 'generic', handled: true },
        },
      ],
    },
  });
  expect((await next()).body).toContain('a text');
  expect(received).toEqual([]);
});
