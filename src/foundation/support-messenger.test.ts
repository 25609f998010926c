import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { registerSink } from '@/platform/sinks';
import { presentSupport } from './support-messenger';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

test.each([
  ['answers', undefined, true],
  ['refuses but opens all the same', { code: '3002' }, true],
  ['refuses', { code: '500' }, false],
])(
  'a visitor gets to the messenger, or reads that it is closed, when its log-in %s',
  async (_what, refusal, opens) => {
    const present = jest.fn();
    let answer = () => {};
    const loginUnidentifiedUser = () =>
      new Promise<void>((resolve, reject) => {
        answer = () => (refusal ? reject(refusal) : resolve());
      });
    const remove = registerSink('supportMessaging', { loginUnidentifiedUser, present });
    const opening = presentSupport();
    expect(present).not.toHaveBeenCalled();
    answer();
    await opening;
    expect(present).toHaveBeenCalledTimes(opens ? 1 : 0);
    const said = opens ? [] : [[strings.supportChatClosed, strings.supportChatUnreachable]];
    expect(jest.mocked(showAlert).mock.calls).toEqual(said);
    remove();
  },
);
