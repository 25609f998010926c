import { engagement, productAnalytics, sessionRecording, supportMessaging } from '.';
import { registerLateSink } from './late-sink';
import { type SinkImplementation } from './registry';
import { type SinkName } from './types';

/** A service whose code is still on its way, until `arrive` or `fail`. */
function onItsWay<Name extends SinkName>(name: Name, service: SinkImplementation<Name>) {
  let arrive = () => {};
  let fail = () => {};
  const remove = registerLateSink(
    name,
    () =>
      new Promise((resolve, reject) => {
        arrive = () => resolve(service);
        fail = () => reject(new Error('offline'));
      }),
  );
  return { arrive: () => arrive(), fail: () => fail(), remove };
}

const settle = () => new Promise((done) => setTimeout(done));

test('a service hears what it was told before its code came, but nothing about a patient who has left', async () => {
  const calls: unknown[] = [];
  const heard =
    (operation: string) =>
    (...args: unknown[]) =>
      void calls.push([operation, ...args]);
  const names = ['track', 'identify', 'reset'] as const;
  const analytics = Object.fromEntries(names.map((name) => [name, heard(name)]));
  const { arrive, remove } = onItsWay('productAnalytics', analytics);
  productAnalytics.identify('patient:1');
  productAnalytics.track('Signed Out');
  productAnalytics.reset();
  productAnalytics.track('app_lang', { lang: 'ar' });
  expect(calls).toEqual([]);
  arrive();
  await settle();
  productAnalytics.track('wallet');
  expect(calls).toEqual([['reset'], ['track', 'app_lang', { lang: 'ar' }], ['track', 'wallet']]);
  remove();
});

test('a caller that needs an answer gets it, also at a second try, unless the patient has left', async () => {
  const prepare = jest.fn(async () => {});
  const support = onItsWay('supportMessaging', { prepare, logout() {} });
  const left = supportMessaging.prepare({ userId: 'a' });
  supportMessaging.logout();
  const waiting = supportMessaging.prepare({ userId: 'b' });
  support.arrive();
  await Promise.all([left, waiting]);
  expect(prepare.mock.calls).toEqual([[{ userId: 'b' }]]);
  support.remove();

  const forgotten = jest.fn();
  const late = jest.fn();
  const broken = onItsWay('supportMessaging', { prepare, logout: forgotten, logEvent: late });
  const asked = supportMessaging.prepare({ userId: 'b' });
  broken.fail();
  await expect(asked).rejects.toThrow('offline');
  supportMessaging.logEvent('contactUs');
  supportMessaging.logout();
  broken.fail();
  await settle();
  supportMessaging.logEvent('contactUs');
  const again = supportMessaging.prepare({ userId: 'c' });
  broken.arrive();
  await again;
  expect(prepare.mock.lastCall).toEqual([{ userId: 'c' }]);
  expect(forgotten).toHaveBeenCalledTimes(1);
  expect(late).not.toHaveBeenCalled();
  broken.remove();

  const recorder = onItsWay('sessionRecording', {});
  sessionRecording.restart();
  const address = sessionRecording.getCurrentSessionURL();
  recorder.fail();
  expect(await address).toBeNull();
  recorder.remove();
});

test('taps on campaigns are heard from the moment that the code is there', async () => {
  let tap: (data: { deepLink?: string }) => void = () => {};
  const { arrive, remove } = onItsWay('engagement', {
    onPushClick(listener) {
      tap = listener;
      return () => (tap = () => {});
    },
  });
  const heard = jest.fn();
  const stop = engagement.onPushClick(heard);
  arrive();
  await settle();
  tap({ deepLink: 'a' });
  stop();
  tap({ deepLink: 'b' });
  expect(heard.mock.calls).toEqual([[{ deepLink: 'a' }]]);
  remove();
});
