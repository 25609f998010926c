import {
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode } from 'react';
import { useRtl } from '@/foundation/language';
import { useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { rootScreens } from './root-routes';
import { createScreenStack } from './screen-stack';
import { ScreenBoundary } from './ScreenBoundary';

const Stack = createScreenStack();
const screens = Object.entries(rootScreens) as [string, ComponentType][];

const opensTabs = ({ type, payload }: NavigationAction) =>
  type === 'NAVIGATE' && payload && 'name' in payload && payload.name === 'home-bottom-tabs';

/**
 * There is one set of tabs, below everything else. Opening it goes back to it and adds no second one. The goals stay in
 * front: new patients are asked for them only once, and the link that brought them here may open a tab meanwhile.
 */
const backToTabs = <Action extends NavigationAction>(
  stack: Router<StackNavigationState<ParamListBase>, Action>,
): Partial<typeof stack> => ({
  getStateForAction(state, action, options) {
    if (!opensTabs(action)) return stack.getStateForAction(state, action, options);
    const back = { ...action, payload: { ...action.payload, pop: true } };
    const next = stack.getStateForAction(state, back, options);
    const inFront = state.routes[state.index];
    if (!next || inFront?.name !== 'patient-goals') return next;
    return { ...next, index: next.routes.length, routes: [...next.routes, inFront] } as typeof next;
  },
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
  // Where reading begins at the right, a screen comes from the left and goes back with a swipe from the right edge.
  const gestureDirection = useRtl() && isIos ? 'horizontal-inverted' : undefined;
  return (
    <Stack.Navigator
      initialRouteName="home-bottom-tabs"
      UNSTABLE_router={backToTabs}
      screenOptions={{ headerShown: false, cardStyle: { flex: 1 }, gestureDirection }}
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
