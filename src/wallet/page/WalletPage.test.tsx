import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, waitFor } from '@testing-library/react';
import { idOf } from '../../../local-service/records';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';
import WalletPage from './WalletPage';

jest.mock('../details/WalletPaymentInfoModal', () => ({ WalletPaymentInfoModal: jest.fn(() => null) }));

const service = signedInService();
const Stack = createStackNavigator();
const details = jest.mocked(WalletPaymentInfoModal);
const transaction = idOf('wallet transaction', -18);
const isShown = () => expect(details.mock.lastCall![0].state.show).toBe(true);
const setConnected = (payload: boolean) =>
  act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));

test('a push shows its transaction each time it is pressed, and not when the connection comes back', async () => {
  const navigation = createNavigationContainerRef<{ walletPage: { transaction?: string } }>();
  renderIn(
    'en',
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="walletPage" component={WalletPage} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const asked = async () => (await service.requests('v2.0/api/wallets/transactions/:id')).length;
  const press = () => act(() => navigation.navigate('walletPage', { transaction }));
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
