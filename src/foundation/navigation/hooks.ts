import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';

type Routes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;

/** The root stack, with its own operations (push, replace, popTo) beside navigate and goBack. */
export const useRootNavigation = () => useNavigation<StackNavigationProp<Routes>>();

/**
 * Puts another screen in the place of this one, for whatever comes late: `replace` takes the screen in front, which may
 * be a call by then.
 */
export function useReplaceThis() {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  return <Name extends keyof Routes>(name: Name, params: Routes[Name]) =>
    navigation.dispatch({
      ...StackActions.replace(name, params),
      source: key,
      target: navigation.getState().key,
    });
}

/** The parameters that the screen was opened with; an empty record when there are none. */
export function useRouteParams<Name extends keyof Routes>(): NonNullable<Routes[Name]> {
  return (useRoute<RouteProp<Routes, Name>>().params ?? {}) as NonNullable<Routes[Name]>;
}
