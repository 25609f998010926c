import { Linking } from 'react-native';

export const openAddress = (url: string): Promise<unknown> => Linking.openURL(url);

export const startLink = () => Linking.getInitialURL();

export function listenForLinks(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
