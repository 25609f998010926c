import { act } from '@testing-library/react';
import { callOpening } from '@/calls/background/opening';
import { navigate } from '@/foundation/navigation';
import { systemCalls } from '@/platform/system-calls';
import { openScreens } from '@/shell/testing';
import { AnswerCover } from './AnswerCover';

test('behind a phone’s lock only the call is shown, and what leads to it', async () => {
  const hide = jest.spyOn(systemCalls, 'hideBehindLock');
  const open = async (name: 'walletPage' | 'call-screen') => {
    hide.mockClear();
    await act(async () => navigate(name));
    return hide.mock.calls.length > 0;
  };
  await openScreens({ 'call-screen': AnswerCover });
  expect(await open('walletPage')).toBe(true);

  // Another call was answered. The phone must show the app until that has opened.
  act(() => callOpening.set('call'));
  expect(await open('call-screen')).toBe(false);
  act(() => callOpening.set(undefined));
  expect(hide).not.toHaveBeenCalled();
});
