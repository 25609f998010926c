import { act, fireEvent, screen } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { renderIn } from '@/ui-kit/testing';
import { ValidationEmailCode } from './ValidationEmailCode';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a new code can be asked for after two minutes, also when they passed in another app', () => {
  const onResend = jest.fn();
  const draw = (resendLoading: boolean) => (
    <ValidationEmailCode
      {...{ onResend, resendLoading }}
      currentEmail="noura@example.com"
      onEdit={jest.fn()}
      isInDoubt={false}
      isLoading={false}
      onPres={jest.fn()}
      errorMessage=""
      setErrorMessage={jest.fn()}
      shacking={false}
    />
  );
  const { rerender } = renderIn('en', draw(true));
  const waits = (label: string) => screen.getByText(`${strings.youcanSendAfter} ${label}`);
  fireEvent.click(waits('02:01'));
  act(() => void jest.advanceTimersByTime(1000));
  waits('02:00');
  // The phone runs no timers meanwhile.
  jest.setSystemTime(Date.now() + 119_000);
  act(() => void jest.advanceTimersByTime(1000));
  fireEvent.click(screen.getByText(strings.resend));
  expect(onResend).not.toHaveBeenCalled();
  rerender(draw(false));
  fireEvent.click(screen.getByText(strings.resend));
  expect(onResend).toHaveBeenCalledTimes(1);
  waits('02:01');
});
