/*
 * Tests both headers inside a real navigation container. `renderStack` puts an `AppHeader` on each
 * of two screens and hands back the navigation, so that a test can move between them and ask where
 * it is. The large header needs just the container, and its cases compare the whole text of the
 * page.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { AppHeader, type AppHeaderProps } from './AppHeader';
import { WalletDetailsHeader, type WalletDetailsHeaderProps } from './WalletDetailsHeader';

const Stack = createStackNavigator<Record<string, undefined>>();

function renderStack(first: AppHeaderProps, second: AppHeaderProps = {}) {
  // The ref lets a test navigate from outside the components.
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  renderIn(
    'en',
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="first">{() => <AppHeader {...first} />}</Stack.Screen>
        <Stack.Screen name="second">{() => <AppHeader {...second} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return navigation;
}

/**
 * Reads the current route anew on each call, so it can be asked before and after a press.
 */
const route = (navigation: ReturnType<typeof renderStack>) => navigation.getCurrentRoute()?.name;

test('the back button shows if there is a way back, and goes there', () => {
  const navigation = renderStack({ title: 'First' }, { title: 'Second' });
  expect(screen.getByRole('heading', { name: 'First' })).toBeTruthy();
  // The first screen has nothing below it and no action, so a spacer takes the button's place.
  expect(screen.queryByRole('button')).toBeNull();
  // `act` lets React finish the change of screen before the next check.
  act(() => navigation.navigate('second'));
  expect(route(navigation)).toBe('second');
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(route(navigation)).toBe('first');
});

test('with an action the back button also shows on a first screen, and calls it', () => {
  const action = jest.fn();
  const navigation = renderStack({ action }, { action });
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  act(() => navigation.navigate('second'));
  // The first screen stays mounted under the second, so its button may be found as well. The last
  // one belongs to the screen in front.
  fireEvent.click(screen.getAllByRole('button', { name: 'Back' }).at(-1)!);
  expect(action).toHaveBeenCalledTimes(2);
  // The action replaces going back, so the press leaves the second screen open.
  expect(route(navigation)).toBe('second');
});

test.each<[WalletDetailsHeaderProps, string]>([
  [{ totalwallet: 150 }, 'Wallet150'],
  [{ totalwallet: 150.5 }, 'Wallet150.50'],
  [{ totalwallet: 99.999 }, 'Wallet100.00'],
  [{}, 'Wallet'],
  [{ headerTitle: 'Invoices', totalwallet: 150 }, 'Invoices'],
])('the large header of %j says “%s”', (props, text) => {
  const page = renderIn(
    'en',
    <NavigationContainer>
      <WalletDetailsHeader {...props} />
    </NavigationContainer>,
  );
  // An exact match also proves that the bar adds no text of its own, and that the total is left
  // out when there is a title.
  expect(page.container.textContent).toBe(text);
});
