import { isOnline, watchNetwork } from '.';

const online = jest.spyOn(navigator, 'onLine', 'get');

const flush = () => jest.advanceTimersByTimeAsync(0);

test('“offline” is believed at once, and checked again until the server answers', async () => {
  jest.useFakeTimers();
  const server = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no connection'));
  const heard = jest.fn();
  const stop = watchNetwork(heard);
  await flush();
  expect(heard.mock.calls).toEqual([[true]]);

  online.mockReturnValue(false);
  window.dispatchEvent(new Event('offline'));
  expect(isOnline()).toBe(false);
  await flush();
  // Without a connection a request may also stay without any answer.
  server.mockImplementation(
    (_address, options) =>
      new Promise((_, refuse) => options!.signal!.addEventListener('abort', () => refuse(new Error()))),
  );
  await jest.advanceTimersByTimeAsync(5000);
  server.mockResolvedValue(new Response());
  await jest.advanceTimersByTimeAsync(12_000);
  expect(heard.mock.calls).toEqual([[true], [false], [true]]);

  stop();
  window.dispatchEvent(new Event('offline'));
  expect(heard).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
