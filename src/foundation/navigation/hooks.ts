import {
  NavigationRouteContext,
  type RouteProp,
  StackActions,
  useFocusEffect,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import {
  type DependencyList,
  startTransition,
  use,
  useCallback,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import { AppState } from 'react-native';

type Routes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;

/** Tells the screen that draws this from all others; nothing for what is drawn outside of screens. */
export const useScreenKey = () => use(NavigationRouteContext)?.key;

/** The root stack, with its own operations (push, replace, popTo) beside navigate and goBack. */
export const useRootNavigation = () => useNavigation<StackNavigationProp<Routes>>();

/**
 * Puts another screen in the place of this one, for whatever comes late: `replace` takes the screen in front, which may
 * be a call by then.
 */
export function useReplaceThis() {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  return <Name extends keyof Routes>(name: Name, params: Routes[Name]) => {
    const { key: target, routes } = navigation.getState();
    // The second of two quick taps comes when this screen has gone already.
    if (!routes.some((route) => route.key === key)) return;
    navigation.dispatch({ ...StackActions.replace(name, params), source: key, target });
  };
}

/** Takes this very screen away, also when others lie above it. */
export function useRemoveScreen() {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  return () => {
    const { key: target, routes } = navigation.getState();
    // It may come after the patient has left.
    if (!routes.some((route) => route.key === key)) return;
    navigation.dispatch({ ...StackActions.pop(), source: key, target });
  };
}

/**
 * There is no way back while a request runs: the patient would never see how it ended. Everything else may open and
 * take the screen's place.
 */
export function useHoldBack(isRunning: boolean) {
  const navigation = useRootNavigation();
  usePreventRemove(isRunning, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP', 'POP_TO', 'POP_TO_TOP'].includes(action.type)) navigation.dispatch(action);
  });
}

/** An iPhone's swipe from the edge leaves all pages of a screen at once, and takes along what was entered on them. */
export function useNoSwipeBack(isHeld: boolean) {
  const navigation = useRootNavigation();
  useEffect(
    () => navigation.setOptions({ gestureEnabled: isHeld ? false : undefined }),
    [navigation, isHeld],
  );
}

/** The parameters that the screen was opened with; an empty record when there are none. */
export function useRouteParams<Name extends keyof Routes>(): NonNullable<Routes[Name]> {
  return (useRoute<RouteProp<Routes, Name>>().params ?? {}) as NonNullable<Routes[Name]>;
}

/**
 * Begins something whenever this screen comes to the front, and again when a dependency changes while it is
 * there. What `begin` returns ends it. Unlike `useIsFocused` it draws nothing again.
 */
export function useWhenInFront(begin: () => void | (() => void), dependencies: DependencyList = []) {
  const run = useEffectEvent(begin);
  // oxlint-disable-next-line react/rules-of-hooks, react/exhaustive-deps, react/use-memo -- an effect; the caller says what it depends on
  useFocusEffect(useCallback(() => run() ?? undefined, dependencies));
}

/** Milliseconds in which the next screen is there, on most phones. */
const HAND_OVER = 500;

/**
 * Whether this screen is in front, for what may go on for a moment when it no longer is. With `useIsFocused`
 * everything that asks would be drawn again while the tap that leads away still waits for its answer.
 */
export function useIsInFront(): boolean {
  const navigation = useNavigation();
  const [isInFront, setIsInFront] = useState(() => navigation.isFocused());
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = () => startTransition(() => setIsInFront(navigation.isFocused()));
    const stops = [
      navigation.addListener('focus', look),
      navigation.addListener('blur', () => {
        clearTimeout(timer);
        timer = setTimeout(look, HAND_OVER);
      }),
    ];
    look();
    return () => {
      clearTimeout(timer);
      stops.forEach((stop) => stop());
    };
  }, [navigation]);
  return isInFront;
}

/**
 * Calls back whenever this screen is looked at again: it has come to the front, or the app has with it.
 * Following the focus itself would draw the screen again with every tap that leads away.
 */
export function useLookAgain(look: () => void) {
  const navigation = useNavigation();
  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    const stop = navigation.addListener('focus', () => lookAgain());
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'active' && navigation.isFocused()) lookAgain();
    });
    return () => {
      stop();
      app.remove();
    };
  }, [navigation]);
}

interface Asked {
  isError: boolean;
  refetch: () => unknown;
}

/** Some seconds of trouble must not cost a screen one of its rows for as long as the app runs. */
export const useAskAgain = ({ isError, refetch }: Asked) =>
  useLookAgain(() => {
    if (isError) void refetch();
  });

/** Tabs are routes named like the entries, so that one list serves every tab of a screen: it reads its own entry. */
export const useEntryOfRoute = <Entries extends object>(entries: Entries) =>
  entries[useRoute().name as keyof Entries];
