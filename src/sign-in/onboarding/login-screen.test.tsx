import { act, fireEvent, screen } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import '@/sign-in/pager/OnBoardingModalsContent';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import LoginScreen from './LoginScreen';

const mockGoBack = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => ({ goBack: mockGoBack }),
}));

const service = localService();

test('a guest leaves the screen by its close icon, and a patient who has signed in leaves by itself', async () => {
  renderIn('ar', <LoginScreen />);
  fireEvent.click(await screen.findByLabelText(strings.close));
  expect(mockGoBack).toHaveBeenCalledTimes(1);
  const session = await service.session();
  act(() => void store.dispatch({ type: 'auth-user', payload: session }));
  expect(mockGoBack).toHaveBeenCalledTimes(2);
});
