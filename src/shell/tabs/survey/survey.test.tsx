import { NavigationContainer } from '@react-navigation/native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigate, navigationRef } from '@/foundation/navigation';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { store } from '@/foundation/store';
import { resetSnackBarStatus, setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { PatientSurvey } from './PatientSurvey';

const service = signedInService();
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
const Empty = () => null;

const Tabs = () => (
  <>
    <Tab.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
      {['home', 'appointments', 'community', 'programs', 'menu'].map((name) => (
        <Tab.Screen key={name} name={name} component={Empty} />
      ))}
    </Tab.Navigator>
    <PatientSurvey />
  </>
);

async function openTabs({ appointments = [] as object[], showPatientSurvey = true } = {}) {
  const settings = { showPatientSurvey, patientSurveyTitle: { ar: 'كيف حالك؟', en: 'How are you?' } };
  await service.fail({ path: 'api/app-settings', status: 200, body: settings });
  const page = { data: appointments, page: 1, pageCount: 1 };
  await service.fail({ path: 'api/appointments', status: 200, body: page });
  renderIn(
    'ar',
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="home-bottom-tabs" component={Tabs} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const bar = () => screen.queryByText('كيف حالك؟');
const openTab = (name: TabLabel) => act(() => navigate('home-bottom-tabs', { screen: name }));
const settle = () => act(() => new Promise((done) => setTimeout(done, 200)));

beforeEach(() => {
  store.dispatch(resetSnackBarStatus());
  // The home tab and the card of a running session would report this, but aren't drawn here.
  const nothing = { firstPromoCode: false, haveOngoingAppointment: false, havePatientProfileSnackBar: false };
  store.dispatch(setSnackBarStatus(nothing));
});

test('the survey is offered on the home and menu tabs, until home has something else to show', async () => {
  await openTabs();
  await waitFor(() => expect(bar()).toBeTruthy());
  for (const [name, isShown] of [
    ['appointments', false],
    ['menu', true],
    ['programs', false],
    ['community', false],
    ['home', true],
  ] as const) {
    openTab(name);
    await waitFor(() => expect([name, Boolean(bar())]).toEqual([name, isShown]));
  }
  act(() => void store.dispatch(setSnackBarStatus({ showHomeBottomBanner: true })));
  await waitFor(() => expect(bar()).toBeNull());
});

test.each([
  ['while an appointment is open', { appointments: [{ _id: 'a1', status: 'pending' }] }],
  ['when the server has none', { showPatientSurvey: false }],
])('no survey %s', async (_when, given) => {
  await openTabs(given);
  await settle();
  expect(bar()).toBeNull();
});

test('a survey that was closed counts as answered and stays away', async () => {
  await openTabs();
  await waitFor(() => expect(bar()).toBeTruthy());
  fireEvent.click(screen.getByLabelText(strings.close));
  await waitFor(() => expect(store.getState().auth.user?.user.answeredPatientSurvey).toBe(true));
  openTab('menu');
  await settle();
  expect(bar()).toBeNull();
});
