import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, screen, waitFor } from '@testing-library/react';
import { useRef, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { store } from '@/foundation/store';
import {
  setDeepLinkingBusinessEmployeeMagicToken,
  setDeepLinkingScreen,
  setNoLoginUser,
} from '@/foundation/store/slices/utils';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { idOf } from '@local-service/records';
import { BookingOptions } from './SessionsSection';
import { type HomeSectionIndex } from './sections';
import { SectionsComponent } from './SectionsComponent';
import { useFreshBooking } from './HomePage';
import { useLinkTargets, useEmployeeLink } from './links';

jest.mock('@/server/experiments', () => ({ variantsInTurn: jest.fn(), chooseVariant: async () => 'FLOW_A' }));

const service = signedInService();
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
const Nothing = () => null;
const showError = jest.fn();
const hideError = jest.fn();

function Home() {
  const [selectedIndex, setSelectedIndex] = useState<HomeSectionIndex>(0);
  const sectionsListRef = useRef(null);
  useLinkTargets(setSelectedIndex);
  useEmployeeLink(showError, hideError);
  useFreshBooking();
  return (
    <>
      <SectionsComponent {...{ selectedIndex, setSelectedIndex, sectionsListRef }} />
      {selectedIndex === 0 ? <BookingOptions sayOffline={() => {}} /> : null}
    </>
  );
}
const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="home" component={Home} />
    <Tab.Screen name="menu" component={Nothing} />
  </Tab.Navigator>
);

async function open() {
  renderIn(
    'en',
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="home-bottom-tabs" component={Tabs} />
        <Stack.Screen name="instant-consultants-screen" component={Nothing} />
        <Stack.Screen name="new-consultants-screen" component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByRole('tab', { name: 'Sessions', selected: true });
}

const go = (...to: unknown[]) =>
  act(async () => (navigationRef.navigate as (...to: unknown[]) => void)(...to));
const back = () => act(async () => navigationRef.goBack());
const bookingTag = () => store.getState().appointmentTag.appointmentTag;
const route = () => navigationRef.getCurrentRoute();
const follow = (target: DeepLinkingScreen) =>
  act(async () => void store.dispatch(setDeepLinkingScreen(target)));
const isChosen = (name: string) => expect(screen.getByRole('tab', { name, selected: true })).toBeTruthy();

test('links lead to what they name from any tab and section, each time that they are followed', async () => {
  await open();
  for (let time = 0; time < 2; time += 1) {
    await go('home-bottom-tabs', { screen: 'menu' });
    await follow('all_cources');
    expect(route()?.name).toBe('home');
    isChosen('Courses');

    await go('home-bottom-tabs', { screen: 'menu' });
    await follow('instance');
    expect(route()).toMatchObject({
      name: 'instant-consultants-screen',
      params: { isInstantOfferEligible: false },
    });
    await back();
    expect(route()?.name).toBe('home');

    // What another screen asks for is known to the first section only.
    const params = { showInstantConsultModal: true, isInstantOfferEligible: true };
    await go('home-bottom-tabs', { screen: 'home', params });
    await waitFor(() =>
      expect(route()).toMatchObject({
        name: 'instant-consultants-screen',
        params: { isInstantOfferEligible: true },
      }),
    );
    // Coming through the home doesn’t take from checkout what is being booked; coming back to it does.
    expect(bookingTag()).toBe('INSTANT');
    await back();
    expect(bookingTag()).toBeNull();
    await go('home-bottom-tabs', { screen: 'home', params: { isInstantOfferEligible: false } });
  }
  expect(store.getState().utils.deepLinkingScreen).toBe('');
});

const TOKEN_CHECK = 'v2.0/api/employee/token-verification';
const company = idOf('company', 'Nakhla Foods');
const followToken = (token: string) =>
  act(async () => void store.dispatch(setDeepLinkingBusinessEmployeeMagicToken(token)));
const token = () => store.getState().utils.businessEmployeeMagicToken;

describe('the link of a company', () => {
  beforeEach(() => showError.mockClear());

  test('makes the patient its employee, once', async () => {
    await open();
    await followToken(`employee-of-${company}`);
    await waitFor(() => expect(route()?.name).toBe('new-consultants-screen'));
    expect(route()?.params).toEqual({ isCompanyConsultants: true, companyId: company });
    expect(store.getState().auth.user?.user).toMatchObject({ company, halvioBusinessVerified: true });
    await back();
    expect(await service.requests(TOKEN_CHECK)).toHaveLength(1);
  });

  test('changes nothing when it is refused, and waits when there was no answer', async () => {
    await open();
    const before = store.getState().auth.user;
    await followToken('somebody-elses');
    await waitFor(() => expect(showError).toHaveBeenCalledWith('This code is wrong'));
    expect(token()).toBe('');

    await service.fail({ path: TOKEN_CHECK, status: 0, times: 1 });
    await followToken(`employee-of-${company}`);
    await waitFor(() => expect(showError).toHaveBeenCalledTimes(2));
    expect(store.getState().auth.user).toEqual(before);
    hideError.mockClear();
    await go('home-bottom-tabs', { screen: 'menu' });
    await go('home-bottom-tabs', { screen: 'home' });
    await waitFor(() => expect(route()?.name).toBe('new-consultants-screen'));
    expect(hideError).toHaveBeenCalled();
  });

  test('asks a guest to sign in first', async () => {
    store.dispatch({ type: 'auth-reset' });
    act(() => void store.dispatch(setNoLoginUser(true)));
    await open();
    await followToken(`employee-of-${company}`);
    expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
    expect(await service.requests(TOKEN_CHECK)).toHaveLength(0);
  });
});
