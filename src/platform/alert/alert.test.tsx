import { act, fireEvent, render, screen } from '@testing-library/react';
import { AlertHost, showAlert } from '.';

test('alerts come one after another; an answer closes one, Escape answers with cancel', () => {
  const end = jest.fn();
  const stay = jest.fn();
  render(<AlertHost />);
  act(() => {
    showAlert('End the session?', undefined, [
      { text: 'Stay', style: 'cancel', onPress: stay },
      { text: 'End', style: 'destructive', onPress: end },
    ]);
    showAlert('تم الحفظ');
  });
  expect(screen.getByRole('dialog', { name: 'End the session?' })).toBeTruthy();
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(stay).toHaveBeenCalledTimes(1);
  expect(end).not.toHaveBeenCalled();

  fireEvent.click(screen.getByRole('button', { name: 'حسنًا' }));
  expect(screen.queryByRole('dialog')).toBeNull();
});
