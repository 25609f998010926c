import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Calls back whenever the home is looked at again: it has come to the front, or the app has with it. Following the focus
 * itself would draw anew with every tap that leads away.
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

/** Some seconds of trouble must not cost the home a row for as long as the app runs. */
export const useAskAgain = ({ isError, refetch }: Asked) =>
  useLookAgain(() => {
    if (isError) void refetch();
  });
