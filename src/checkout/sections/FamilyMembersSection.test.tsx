import { fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { type PaymentScreenParams } from '@/shared/purchase';
import { openScreen, press } from '@/shell/testing';
import { aSession } from '../state/testing';

signedInService();

test('a session isn’t booked for somebody who has just been taken out of the family', async () => {
  await openScreen('payment-screen', (await aSession()) as unknown as PaymentScreenParams);
  const chosen = () => screen.getByRole('radio', { hidden: true, checked: true, name: /\(/ }).textContent;
  fireEvent.click(await screen.findByText(/^ريم/));
  expect(chosen()).toMatch(/^ريم/);
  await press('Edit: Family members');
  await press('Delete: ريم');
  await press('Delete');
  await waitFor(() => expect(screen.queryByText(/^ريم/)).toBeNull());
  expect(chosen()).toMatch(/\(you\)/);
});
