import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { type AppointmentRecord } from '@/foundation/store';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';

const Stack = createStackNavigator();
const elsewhere = ['home-bottom-tabs', 'share-with-community', 'payment-screen', 'booking-success-screen'];

/** Opens the first of the screens over home, in English; where else the patient can get to is empty. */
export function openScreens(screens: Record<string, ComponentType>, params?: object) {
  const routes = [{ name: 'home-bottom-tabs' }, { name: Object.keys(screens)[0]!, params }];
  renderIn(
    'en',
    <NavigationContainer ref={navigationRef} initialState={{ index: 1, routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {elsewhere.map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/** Opens a sheet over an empty screen. */
export function openSheet(
  draw: (state: SheetState<AppointmentRecord>) => ReactNode,
  appointment: AppointmentRecord,
) {
  function Host() {
    const state = useSheet<AppointmentRecord>();
    const open = useEffectEvent(() => state.open(appointment));
    useEffect(() => open(), []);
    return draw(state);
  }
  openScreens({ host: Host });
}

export const inFront = () => navigationRef.getCurrentRoute();

/** Presses as soon as it can be, and as often in a row as a hasty finger does. */
export const press = async (name: string, times = 1) => {
  const button = await waitFor(() => {
    // By role it takes seconds in a page with a calendar.
    const found = screen.getAllByLabelText(name, { selector: 'button, [role=button]' }).at(-1)!;
    expect(found.getAttribute('aria-disabled')).not.toBe('true');
    return found;
  });
  await act(async () => {
    for (let pressed = 0; pressed < times; pressed += 1) fireEvent.click(button);
  });
};
