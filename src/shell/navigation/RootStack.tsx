import {
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode } from 'react';
import { useCustomInsets } from '@/foundation/sizing';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { rootScreens } from './root-routes';
import { createScreenStack } from './screen-stack';
import { ScreenBoundary } from './ScreenBoundary';

const Stack = createScreenStack();
const screens = Object.entries(rootScreens) as [string, ComponentType][];

const opensTabs = ({ type, payload }: NavigationAction) =>
  type === 'NAVIGATE' && payload && 'name' in payload && payload.name === 'home-bottom-tabs';

/** There is one set of tabs, below everything else. Opening it goes back to it and adds no second one. */
const backToTabs = <Action extends NavigationAction>(
  stack: Router<StackNavigationState<ParamListBase>, Action>,
): Partial<typeof stack> => ({
  getStateForAction: (state, action, options) =>
    stack.getStateForAction(
      state,
      opensTabs(action) ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});

/** These screens animate themselves, with the screen below in view. */
const seeThroughScreens = ['stories-screen', 'highlights-screen', 'display-video'];
const seeThrough = {
  detachPreviousScreen: false,
  animation: 'none',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
} as const;

function WayBack() {
  const { top } = useCustomInsets();
  return <AppHeader hideBorder style={{ marginTop: top }} />;
}

export function RootStack() {
  return (
    <Stack.Navigator
      initialRouteName="home-bottom-tabs"
      UNSTABLE_router={backToTabs}
      screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}
      screenLayout={({ children }: { children: ReactNode }) => (
        <ScreenBoundary header={<WayBack />}>{children}</ScreenBoundary>
      )}
    >
      {screens.map(([name, component]) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={seeThroughScreens.includes(name) ? seeThrough : undefined}
        />
      ))}
    </Stack.Navigator>
  );
}
