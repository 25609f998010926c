import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Takes away the screen that calls it, and never one that has come up over it, such as a call. */
export function useLeave() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => navigation.dispatch((stack) => ({ ...StackActions.pop(), source: key, target: stack.key }));
}
