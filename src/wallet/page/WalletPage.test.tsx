import { act, waitFor } from '@testing-library/react';
import { navigate } from '@/foundation/navigation';
import { openScreen } from '@/shell/testing';
import { idOf } from '../../../local-service/records';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';

jest.mock('../details/WalletPaymentInfoModal', () => ({ WalletPaymentInfoModal: jest.fn(() => null) }));

const service = signedInService();
const details = jest.mocked(WalletPaymentInfoModal);
const transaction = idOf('wallet transaction', -18);
const isShown = () => expect(details.mock.lastCall![0].state.show).toBe(true);
const setConnected = (payload: boolean) =>
  act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));

test('a push shows its transaction at each press, and not again when the connection comes back', async () => {
  await openScreen('walletPage');
  const asked = async () => (await service.requests('v2.0/api/wallets/transactions/:id')).length;
  const press = () => act(() => navigate('walletPage', { transaction }));
  press();
  await waitFor(isShown);
  act(() => details.mock.lastCall![0].state.onClose());

  setConnected(false);
  setConnected(true);
  await new Promise((passed) => setTimeout(passed, 300));
  expect(await asked()).toBe(1);

  press();
  await waitFor(isShown);
});
