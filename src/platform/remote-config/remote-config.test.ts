import { configureRemoteConfig, fetchAndActivate, getBoolean, setDefaults } from '.';

test('defaults hold until values arrive, and a failure keeps what is in force', async () => {
  const server = jest.spyOn(globalThis, 'fetch');
  setDefaults({ guestMode: 'true', show_ins_banner: 'false' });
  expect([getBoolean('guestMode'), getBoolean('show_ins_banner'), getBoolean('other')]).toEqual([
    true,
    false,
    false,
  ]);

  configureRemoteConfig({ url: 'http://service/remote-config' });
  server.mockResolvedValueOnce(new Response('{"guestMode":false}'));
  expect(await fetchAndActivate()).toBe(true);
  expect(getBoolean('guestMode')).toBe(false);

  server.mockResolvedValueOnce(new Response('{"guestMode":true}', { status: 500 }));
  server.mockRejectedValueOnce(new TypeError('offline'));
  expect([await fetchAndActivate(), await fetchAndActivate()]).toEqual([false, false]);
  expect(getBoolean('guestMode')).toBe(false);
});
