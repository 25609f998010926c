import { BackHandler } from 'react-native';

export function listen(press: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', press);
  return () => subscription.remove();
}
