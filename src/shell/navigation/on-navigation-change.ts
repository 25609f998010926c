import { type NavigationState, type PartialState } from '@react-navigation/native';
import { SetAnalyticsCurrentScreen } from '@/foundation/analytics';
import { navigationRef, releaseWaitingNavigation } from '@/foundation/navigation';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { store } from '@/foundation/store';
import { transferAppointmentManagement } from '@/foundation/store/slices/transfer-appointment';

type State = NavigationState | PartialState<NavigationState> | undefined;

const focused = (state: State) => state?.routes[state.index ?? state.routes.length - 1];

/** The screen in front: the tab's name if the tabs are (undefined until they are drawn), else the route's. */
function currentScreen(state: State): { name?: string; onHomeTab: boolean } {
  const route = focused(state);
  const isTabs = route?.name === 'home-bottom-tabs';
  const tab = isTabs ? focused(route.state)?.name : undefined;
  return {
    name: isTabs ? tab : route?.name,
    onHomeTab: state?.routes.length === 1 && tab === TabsLabel.HOME,
  };
}

let isTold = false;

export function onNavigationChange(state: State) {
  isTold = true;
  const { name, onHomeTab } = currentScreen(state);
  if (name) SetAnalyticsCurrentScreen(name);
  store.dispatch(transferAppointmentManagement({ isHalvioHomeScreen: onHomeTab }));
  // The container only reports once that it is ready, but after a sign-out it has no screens again.
  if (navigationRef.isReady()) releaseWaitingNavigation();
}

/** The container doesn't report the screens that it begins with, so this does. */
export function onNavigationReady() {
  isTold = false;
  queueMicrotask(() => {
    if (!isTold) onNavigationChange(navigationRef.getRootState());
  });
}
