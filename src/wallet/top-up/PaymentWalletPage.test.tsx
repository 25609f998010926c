import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { http } from '@/server/client';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';

const service = signedInService();
afterEach(async () => {
  cleanup();
  storage.clearAll();
});

const press = (name: string) => fireEvent.click(screen.getAllByRole('button', { name }).at(-1)!);
const atBank = async (outcome: string) => {
  const page = await screen.findByTitle<HTMLIFrameElement>('Complete your payment');
  await http.postForm(page.src, { outcome });
};

test('a refusal replaces the bank’s page, and the next payment ends in its details, which lead back', async () => {
  await openScreen('paymentWalletPage');
  press('Top up');
  await atBank('failed');
  await screen.findByText(/The payment didn’t go through/);
  expect(document.querySelector('iframe')).toBeNull();
  press('Close');
  await waitFor(() => expect(screen.queryByText(/The payment didn’t go through/)).toBeNull());

  press('Top up');
  await atBank('paid');
  await screen.findByRole('heading', { name: 'Your wallet is topped up' });
  expect(document.querySelector('iframe')).toBeNull();
  expect(await service.requests('api/patient/wallet/top-up')).toHaveLength(2);
  press('Close');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});
