import { onlineManager } from '@tanstack/react-query';
import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { familyMembersKey } from '@/server/family';
import { queryClient } from '@/server/query';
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

test('without a connection, a look at the family takes nobody out whom the old list lacks', async () => {
  const session = (await aSession()) as unknown as PaymentScreenParams;
  await openScreen('payment-screen', session);
  await screen.findByText(/^ريم/);
  cleanup();
  void queryClient.invalidateQueries({ queryKey: familyMembersKey(), refetchType: 'none' });
  onlineManager.setOnline(false);
  await openScreen('payment-screen', { ...session, familyMember: 'newborn' } as PaymentScreenParams);
  await press('Edit: Family members');
  await screen.findByLabelText('Delete: ريم');
  expect(screen.queryByRole('radio', { hidden: true, checked: true, name: /\(you\)/ })).toBeNull();
  onlineManager.setOnline(true);
});
