import { source } from './source.native';

jest.mock('../device', () => ({ isIos: false }));

type State = { isConnected: boolean; isInternetReachable: boolean };
let mockTell = (_: State) => {};
jest.mock('@react-native-community/netinfo', () => ({
  configure() {},
  addEventListener(listener: typeof mockTell) {
    mockTell = listener;
    return () => {};
  },
}));

test('an Android phone whose VPN hides the internet from it is online once the server answers', async () => {
  jest.useFakeTimers();
  const server = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no connection'));
  const heard: boolean[] = [];
  const stop = source((online) => heard.push(online), 'https://server/');
  mockTell({ isConnected: true, isInternetReachable: false });
  await jest.advanceTimersByTimeAsync(0);
  server.mockResolvedValue(new Response());
  await jest.advanceTimersByTimeAsync(5000);
  expect(heard).toEqual([false, false, true]);

  // Without any network the server isn't asked, and a late answer no longer counts.
  mockTell({ isConnected: true, isInternetReachable: false });
  mockTell({ isConnected: false, isInternetReachable: false });
  await jest.advanceTimersByTimeAsync(5000);
  expect(heard.slice(3)).toEqual([false, false]);
  stop();
  jest.useRealTimers();
});
