import { NavigationContainer, usePreventRemove } from '@react-navigation/native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { navigate, navigationRef, releaseWaitingNavigation } from '@/foundation/navigation';
import { onNavigationChange } from '@/shell/navigation/on-navigation-change';
import { cleanAddress, useBrowserHistory } from './browser-history';

const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
const Empty = () => null;

let mayLeave: boolean;
function Form() {
  usePreventRemove(!mayLeave, () => {});
  return null;
}

const Tabs = () => (
  <Tab.Navigator backBehavior="initialRoute" tabBar={() => null}>
    <Tab.Screen name="home" component={Empty} />
    <Tab.Screen name="menu" component={Empty} />
  </Tab.Navigator>
);

function App({ signedIn = true }) {
  useBrowserHistory();
  return (
    <NavigationContainer
      ref={navigationRef}
      onReady={releaseWaitingNavigation}
      onStateChange={onNavigationChange}
    >
      {signedIn ? (
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="home-bottom-tabs" component={Tabs} />
          <Stack.Screen name="program-details" component={Empty} />
          <Stack.Screen name="payment-screen" component={Form} />
        </Stack.Navigator>
      ) : null}
    </NavigationContainer>
  );
}

const open = (name: string, params?: object) =>
  act(() => (navigationRef.navigate as (route: string, given?: object) => void)(name, params));
const present = () => navigationRef.getCurrentRoute()?.name;

/** The browser answers a little later, and the app may answer the browser. */
async function press(move: () => void) {
  act(move);
  for (let answers = 0; answers < 3; answers += 1) {
    await act(() => new Promise<void>((done) => setTimeout(done, 20)));
  }
}
const back = () => press(() => history.back());
const step = () => (history.state as { step: number }).step;

beforeAll(() => {
  // The stack measures its frame with an observer that jsdom lacks.
  globalThis.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
});
beforeEach(() => {
  mayLeave = true;
});

test('back leaves one screen after the other, then the tab; forward brings nothing back', async () => {
  render(<App />);
  open('home-bottom-tabs', { screen: 'menu' });
  open('program-details');
  await back();
  expect(present()).toBe('menu');
  await press(() => history.forward());
  expect([present(), step()]).toEqual(['menu', 1]);
  await back();
  expect([present(), step()]).toEqual(['home', 0]);
});

test('screens that the app closes itself, even all at once, leave no entry behind', async () => {
  const { rerender } = render(<App />);
  open('program-details');
  open('payment-screen');
  act(() => navigationRef.goBack());
  open('payment-screen');
  await press(() => {});
  expect([present(), step()]).toEqual(['payment-screen', 2]);
  await press(() => rerender(<App signedIn={false} />));
  expect(step()).toBe(0);
  await press(() => rerender(<App />));
  expect([present(), step()]).toEqual(['home', 0]);
});

test('a screen that can’t be left stays, and so does its entry', async () => {
  render(<App />);
  mayLeave = false;
  open('payment-screen');
  await back();
  expect([present(), step()]).toEqual(['payment-screen', 1]);
  await back();
  expect([present(), step()]).toEqual(['payment-screen', 1]);
});

test('what should open before a sign-in opens after it, at the second sign-in too', async () => {
  const { rerender } = render(<App signedIn={false} />);
  for (const _signIn of ['first', 'second']) {
    navigate('program-details', { programId: 'p1' });
    await press(() => rerender(<App />));
    expect(present()).toBe('program-details');
    await press(() => rerender(<App signedIn={false} />));
  }
});

test('a link is in the address until it has opened, and isn’t there on the way back', async () => {
  history.replaceState(null, '', '/ar/programs/p1');
  render(<App />);
  await press(() => navigationRef.navigate('program-details', {}));
  expect([location.pathname, step()]).toEqual(['/ar/programs/p1', 1]);
  cleanAddress();
  expect(location.pathname).toBe('/');
  await back();
  expect([location.pathname, step()]).toEqual(['/', 0]);
});
