import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';

type Routes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;

/** The root stack, with its own operations (push, replace, popTo) beside navigate and goBack. */
export const useRootNavigation = () => useNavigation<StackNavigationProp<Routes>>();

/** The parameters that the screen was opened with; an empty record when there are none. */
export function useRouteParams<Name extends keyof Routes>(): NonNullable<Routes[Name]> {
  return (useRoute<RouteProp<Routes, Name>>().params ?? {}) as NonNullable<Routes[Name]>;
}
