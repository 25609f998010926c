import { act, render, screen } from '@testing-library/react';
import { type ComponentProps } from 'react';
import { type WebView } from 'react-native-webview';
import { WebPage } from '.';
import { Page as PhonePage } from './Page.native';

type Given = ComponentProps<typeof WebView>;
const mockDrawn = jest.fn((_props: Given) => null);
jest.mock('react-native-webview', () => ({ WebView: (props: Given) => mockDrawn(props) }));

const URL = 'https://bank.example/pay/7';
const reach = jest.fn();
const heard = jest.fn();
const loaded = jest.fn();
const failed = jest.fn();
const page = { url: URL, title: 'Payment', onMessage: heard, onLoad: loaded, onFail: failed };

beforeEach(() => {
  Object.assign(globalThis, { fetch: reach.mockResolvedValue({}) });
});

test.each(['javascript:alert(1)', 'data:text/html,x', 'file:///etc/hosts', 'halvio Wallet', ''])(
  '%j is no page',
  (url) => {
    render(<WebPage {...page} url={url} />);
    expect(screen.queryByTitle('Payment')).toBeNull();
    expect(failed).toHaveBeenCalledTimes(1);
  },
);

test('in a browser only texts from our own pages in the frame count', () => {
  render(<WebPage {...page} homeUrl="https://api.example.com/v1/" />);
  const source = screen.getByTitle<HTMLIFrameElement>('Payment').contentWindow;
  const post = (data: unknown, origin: string, from: Window | null) =>
    window.dispatchEvent(new MessageEvent('message', { data, origin, source: from }));
  post('other window', 'https://bank.example', window);
  post('other page', 'https://bank.example.evil.example', source);
  post({ not: 'text' }, 'https://bank.example', source);
  post('{"paymentStatus":"canceled"}', 'https://bank.example', source);
  post('back home', 'https://api.example.com', source);
  expect(heard.mock.calls).toEqual([['{"paymentStatus":"canceled"}'], ['back home']]);
});

test.each([
  ['reached', () => Promise.resolve({}), [1, 0]],
  ['out of reach', () => Promise.reject(new TypeError('Failed to fetch')), [0, 1]],
  ['of a silent server', () => new Promise(() => {}), [1, 0]],
])('in a browser a page that is %s', async (_case, reply, calls) => {
  jest.useFakeTimers();
  reach.mockImplementation(reply);
  render(<WebPage {...page} />);
  await act(async () => {
    screen.getByTitle('Payment').dispatchEvent(new Event('load'));
    await jest.runAllTimersAsync();
  });
  jest.useRealTimers();
  expect([loaded.mock.calls.length, failed.mock.calls.length]).toEqual(calls);
  // The address of a payment may work only once.
  expect(reach).toHaveBeenCalledWith('https://bank.example', expect.anything());
});

test('a phone only opens https pages, and a refused page is not “loaded”', () => {
  render(<PhonePage {...page} />);
  const view = mockDrawn.mock.lastCall![0];
  const opens = (url: string, isTopFrame = true) =>
    view.onShouldStartLoadWithRequest!({ url, isTopFrame } as never);
  expect(opens('https://other-bank.example/code')).toBe(true);
  expect(['intent://pay', 'about:blank', 'file:///data/store'].map((url) => opens(url))).toEqual([
    false,
    false,
    false,
  ]);
  expect(opens('about:blank', false)).toBe(true);

  const say = (url: string, data: string) => view.onMessage!({ nativeEvent: { url, data } } as never);
  say('https://advert.example/frame', 'canceled');
  say('https://bank.example', 'done');
  expect(heard.mock.calls).toEqual([['done']]);

  view.onLoad!({} as never);
  view.onHttpError!({} as never);
  // In Android's order.
  view.onLoadStart?.({} as never);
  view.onLoad!({} as never);
  expect([loaded.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1]);
});
