import { StackActions, useRoute } from '@react-navigation/native';
import { useRootNavigation } from '@/foundation/navigation/hooks';

/** Takes this very screen away, also when others lie above it. */
export function useRemoveScreen() {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  return () =>
    navigation.dispatch((stack) =>
      stack.routes.some((route) => route.key === key)
        ? { ...StackActions.pop(), source: key, target: stack.key }
        : { type: 'NOTHING' },
    );
}
