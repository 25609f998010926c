import { engagement, recorder, registerSink, sessionRecording } from '.';

beforeEach(recorder.clear);

test('a service that fails disturbs neither the caller nor the other services', async () => {
  const track = jest.fn();
  const removals = [
    registerSink('engagement', {
      track() {
        throw new Error('not started');
      },
      login: (async () => Promise.reject(new Error('offline'))) as () => void,
    }),
    registerSink('engagement', { track }),
  ];
  engagement.track('Book Now', { type: 'Scheduled' });
  engagement.login('noura');
  removals.forEach((remove) => remove());
  engagement.track('Goal Added');
  expect(track.mock.calls).toEqual([['Book Now', { type: 'Scheduled' }]]);
  expect(recorder.calls.map(({ operation }) => operation)).toEqual(['track', 'login', 'track']);
});

test('a recording has an address while it runs', async () => {
  expect(await sessionRecording.getCurrentSessionURL()).toBeNull();
  sessionRecording.restart();
  expect(await sessionRecording.getCurrentSessionURL()).toBeTruthy();
  sessionRecording.shutdown();
  expect(await sessionRecording.getCurrentSessionURL()).toBeNull();
});

test('push clicks reach the listener from the recorder and from a registered service', () => {
  let click: (data: { deepLink?: string }) => void = () => {};
  const remove = registerSink('engagement', {
    onPushClick(listener) {
      click = listener;
      return () => (click = () => {});
    },
  });
  const heard = jest.fn();
  const stop = engagement.onPushClick(heard);
  recorder.clickPush({ deepLink: 'a' });
  click({ deepLink: 'b' });
  stop();
  recorder.clickPush({ deepLink: 'c' });
  click({ deepLink: 'd' });
  expect(heard.mock.calls).toEqual([[{ deepLink: 'a' }], [{ deepLink: 'b' }]]);
  remove();
});
