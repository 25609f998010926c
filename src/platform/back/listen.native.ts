import { BackHandler } from 'react-native';

export function listen(handler: () => boolean | null | undefined) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
