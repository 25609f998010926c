import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { type LanguageCode } from '@/foundation/strings';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';
import { type RootRoutes, rootScreens } from './navigation/root-routes';

const Stack = createStackNavigator();
const Empty = () => null;
const emptyScreens = Object.fromEntries(Object.keys(rootScreens).map((name) => [name, Empty]));

/**
 * Opens a screen of the app over its home:
 *
 *   await openScreen('appointment-details', { appointmentId });
 *
 * All other routes are there and empty, so `inFront()` tells where the patient is led.
 */
export async function openScreen<Name extends keyof RootRoutes>(
  name: Name,
  params?: RootRoutes[Name],
  language?: LanguageCode,
) {
  const { fetch } = rootScreens[name] as { fetch?: () => Promise<{ default: ComponentType }> };
  const Screen = fetch ? (await fetch()).default : rootScreens[name];
  return openScreens({ [name]: Screen }, params, language);
}

/** Like `openScreen`, with screens of the test's own, such as a part in an empty page. Opens the first. */
export function openScreens(
  screens: Record<string, ComponentType>,
  params?: object,
  language: LanguageCode = 'en',
) {
  const routes = [{ name: 'home-bottom-tabs' }, { name: Object.keys(screens)[0]!, params }];
  return renderIn(
    language,
    <NavigationContainer ref={navigationRef} initialState={{ index: 1, routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {Object.entries<ComponentType>({ ...emptyScreens, ...screens }).map(([name, Screen]) => (
          <Stack.Screen key={name} name={name}>
            {(opened) => <Screen {...(opened as object)} />}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

/** Opens a sheet over an empty screen. */
export function openSheet<Value>(draw: (state: SheetState<Value>) => ReactNode, value: Value) {
  function Host() {
    const state = useSheet<Value>();
    const open = useEffectEvent(() => state.open(value));
    useEffect(() => open(), []);
    return draw(state);
  }
  return openScreens({ host: Host });
}

export const inFront = () => navigationRef.getCurrentRoute();

/** Presses a button as soon as it is enabled, several times in a row if wanted. */
export const press = async (name: string, times = 1) => {
  const button = await waitFor(() => {
    // Found by its label. By role it takes seconds on a page with a calendar.
    const found = screen.getAllByLabelText(name, { selector: 'button, [role=button]' }).at(-1)!;
    expect(found.getAttribute('aria-disabled')).not.toBe('true');
    return found;
  });
  await act(async () => {
    for (let pressed = 0; pressed < times; pressed += 1) fireEvent.click(button);
  });
};
