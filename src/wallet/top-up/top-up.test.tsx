import { waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { askForApplePay } from '@/platform/apple-pay';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { useTopUp } from './PaymentWalletPage';

jest.mock('@/platform/apple-pay', () => ({ canPayWithApple: async () => true, askForApplePay: jest.fn() }));

const service = signedInService();
const draw = jest.fn((_topUp: ReturnType<typeof useTopUp>) => null);
const shown = () => draw.mock.lastCall![0];
const Screen = () => draw(useTopUp());

beforeEach(() => void openScreens({ paymentWalletPage: Screen }));
afterEach(() => storage.clearAll());

const setConnected = (payload: boolean) => ({ type: 'set_internet_Connection', payload }) as const;
const topUp = { amount: 200, paymentMethod: 'wallet' } as const;
const sent = async () => (await service.requests('api/patient/wallet/top-up')).length;

test('Apple Pay takes money once, and nobody can pay again until the bank has answered', async () => {
  jest.mocked(askForApplePay).mockResolvedValueOnce(null);
  shown().onTopUp(topUp);
  await waitFor(() => expect(shown().payment.isBusy).toBe(false));
  expect([await sent(), shown().payment.error]).toEqual([0, '']);

  const finish = jest.fn(async () => {});
  jest.mocked(askForApplePay).mockResolvedValue({ token: { data: 'secret' }, finish });
  shown().onTopUp(topUp);
  shown().onTopUp(topUp);
  await waitFor(() => expect(finish).toHaveBeenCalledWith(true));
  expect(shown().payment.isBusy).toBe(true);
  await waitFor(() => expect(shown().topupInfo).toBeDefined());
  expect(shown().topupInfo).toMatchObject({ amount: 200, paymentMethod: 'APPLE_PAY' });
  expect(await sent()).toBe(1);
});

test('a patient who closes the bank’s page without a connection isn’t left to pay again', async () => {
  shown().onTopUp({ amount: 200, paymentMethod: 'card' });
  await waitFor(() => expect(shown().payment.paymentLink).not.toBe(''));
  store.dispatch(setConnected(false));
  void shown().payment.closePage();
  await waitFor(() =>
    expect(shown().payment.error).toBe(strings.paymentNotConfirmed(strings.yourTransactions)),
  );
  store.dispatch(setConnected(true));
});
