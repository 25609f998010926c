import { act, fireEvent, render, screen } from '@testing-library/react';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { AlertHost, showAlert, withdrawAlerts } from '.';

const question = () => screen.queryByRole('dialog', { name: 'End the session?' });

test('the last alert is answered first, Escape answers with cancel, and open ones can be taken back', () => {
  const end = jest.fn();
  const stay = jest.fn();
  const ask = () =>
    showAlert('End the session?', undefined, [
      { text: 'Stay', style: 'cancel', onPress: stay },
      { text: 'End', style: 'destructive', onPress: end },
    ]);
  render(<AlertHost Window={SheetWindow} />);
  act(() => {
    ask();
    showAlert('تم الحفظ');
  });
  fireEvent.click(screen.getByRole('button', { name: 'حسنًا' }));
  expect(question()).toBeTruthy();
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(question()).toBeNull();

  act(ask);
  act(withdrawAlerts);
  expect(question()).toBeNull();
  expect([stay.mock.calls.length, end.mock.calls.length]).toEqual([1, 0]);
});
