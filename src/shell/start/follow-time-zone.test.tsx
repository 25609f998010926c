import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { locked } from '@/foundation/locked';
import { navigationRef } from '@/foundation/navigation';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { useTimeZone } from '@/foundation/time-zone';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { renderIn } from '@/ui-kit/testing';
import { followTimeZone, kept } from './follow-time-zone';

const DAY = 86_400_000;
let place = 180;

/** A phone's engine: it looks the time zone up only for a day that it doesn't remember, and goes by it afterwards. */
function startEngine() {
  let found = place;
  const remembered: number[] = [];
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const day = this.getTime() / DAY;
    const at = remembered.findIndex((known) => Math.abs(known - day) < 19);
    remembered.push(...(at < 0 ? [day] : remembered.splice(at, 1)));
    if (remembered.length > 32) remembered.shift();
    const answer = -found;
    if (at < 0) found = place;
    return answer;
  });
}

const Offset = () => <>{`UTC+${-new Date(2026, 0, 5).getTimezoneOffset()}`}</>;

function Form() {
  const [text, setText] = useState(() => leftUnsaved<string>('form') ?? '');
  useUnsaved('form', text);
  return <input value={text} onChange={({ target }) => setText(target.value)} />;
}

function BankPage() {
  useCountedWindow();
  return null;
}

const Tab = createBottomTabNavigator();
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="home" component={Offset} />
    <Tab.Screen name="appointments" component={Offset} />
  </Tab.Navigator>
);

const Stack = createStackNavigator();
const App = () => (
  <NavigationContainer key={useTimeZone()} ref={navigationRef} initialState={kept.place}>
    <Stack.Navigator screenOptions={{ animation: 'none' }}>
      <Stack.Screen name="home-bottom-tabs" component={Tabs} />
      <Stack.Screen name="form" component={Form} />
      <Stack.Screen name="incoming-call-screen" component={Offset} />
      <Stack.Screen name="bank-page" component={BankPage} />
      <Stack.Screen name="payment-screen" component={Offset} />
      <Stack.Screen name="booking-success-screen" component={Offset} />
    </Stack.Navigator>
  </NavigationContainer>
);

const go = (name: string, params?: object) =>
  act(async () => (navigationRef.navigate as (to: string, params?: object) => void)(name, params));
const look = () => act(async () => document.dispatchEvent(new Event('visibilitychange')));
const state = () =>
  JSON.stringify(navigationRef.getRootState()?.routes.map(({ name, state }) => [name, state?.index]));
const shown = (offset: number) => screen.queryAllByText(`UTC+${offset}`).length;

test('after a flight the patient goes on where they were, with the times of the place, once no call rings and no sheet is open', async () => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  startEngine();
  // The app also looks at each full minute, which would otherwise come between two steps now and then.
  jest.spyOn(Date, 'now').mockReturnValue(DAY);
  const stop = followTimeZone();
  renderIn('en', <App />);
  await look();
  await go('home-bottom-tabs', { screen: 'appointments' });
  await go('home-bottom-tabs', { screen: 'home' });
  await act(async () => navigationRef.dispatch({ type: 'JUMP_TO', payload: { name: 'appointments' } }));
  await go('form');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'I sleep badly' } });
  await go('incoming-call-screen');

  place = 0;
  await look();
  expect([shown(180), shown(0)]).toEqual([3, 0]);
  await act(async () => navigationRef.goBack());
  await go('bank-page');
  await look();
  expect([shown(180), shown(0)]).toEqual([2, 0]);
  await act(async () => navigationRef.goBack());
  // What was paid there would be sold once more.
  await go('payment-screen');
  await go('booking-success-screen');
  await look();
  expect(shown(180)).toBe(2);
  await act(async () => navigationRef.dispatch(StackActions.pop(2)));
  const before = state();
  await act(() => locked('save', look));
  expect(shown(180)).toBe(2);
  await look();
  expect([shown(180), shown(0)]).toEqual([0, 1]);
  expect([state(), before]).toEqual([before, '[["home-bottom-tabs",1],["form",null]]']);
  expect(screen.getByDisplayValue('I sleep badly')).toBeTruthy();

  // The page of a booking names its time, and the form below would book once more.
  await go('booking-success-screen');
  place = 60;
  await look();
  expect([shown(60), state()]).toEqual([1, '[["home-bottom-tabs",1]]']);
  stop();
});
