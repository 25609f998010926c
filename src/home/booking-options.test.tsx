/*
 * Checks that an instant session opens from the home tab's `BookingOptions` on both ways of
 * asking: a deep link in the store and parameters of a navigation. Real navigators are used, with
 * tabs inside a stack, because the request may come while another tab is in front. Each way is
 * tried twice, with a step back in between, so a request that is answered once and then ignored
 * would fail.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setDeepLinkingScreen } from '@/foundation/store/slices/utils';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { BookingOptions } from './BookingOptions';

// Fixes the variant, so the outcome doesn't hang on an experiment. Jest lifts this call above the
// imports, and `BookingOptions` therefore loads with the mock.
jest.mock('@/server/experiments', () => ({ inTurn: jest.fn(), chooseVariant: async () => 'FLOW_A' }));

signedInService();
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
const Nothing = () => null;
const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="home" component={BookingOptions} />
    <Tab.Screen name="menu" component={Nothing} />
  </Tab.Navigator>
);

/**
 * The asynchronous `act` lets effects and promises that follow the navigation settle before the
 * next check.
 */
const go = (...to: unknown[]) =>
  act(async () => (navigationRef.navigate as (...to: unknown[]) => void)(...to));
const back = () => act(async () => navigationRef.goBack());
const route = () => navigationRef.getCurrentRoute();
const expectOpened = (isInstantOfferEligible: boolean) =>
  expect(route()).toMatchObject({ name: 'instant-consultants-screen', params: { isInstantOfferEligible } });

test('a link and other screens lead to an instant session from any tab, each time that they ask', async () => {
  renderIn(
    'en',
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="home-bottom-tabs" component={Tabs} />
        <Stack.Screen name="instant-consultants-screen" component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Waits until the options are on the screen before the first request is made.
  await screen.findByRole('button', { name: 'Sleep clinic' });
  for (let time = 0; time < 2; time += 1) {
    await go('home-bottom-tabs', { screen: 'menu' });
    // The same value both times: the second round works only if the first has cleared it from the
    // store.
    await act(async () => void store.dispatch(setDeepLinkingScreen('instance')));
    expectOpened(false);
    await back();
    // Not 'menu', where the round began: the link has brought the home tab to the front below the
    // session screen.
    expect(route()?.name).toBe('home');
  }
  // One object for both rounds, so equal parameters have to count as a new request.
  const params = { showInstantConsultModal: true, isInstantOfferEligible: true };
  for (let time = 0; time < 2; time += 1) {
    await go('home-bottom-tabs', { screen: 'home', params });
    expectOpened(true);
    await back();
  }
});
