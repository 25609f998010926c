import { Linking } from 'react-native';
import { buildSetting } from '../build-setting';
import ownLinks from './own-links.json';

const origin = `${buildSetting('LINK_ORIGIN')}/`;
const beginnings = ownLinks.map((beginning) => `${origin}ar/${beginning}/`);

/** An iPhone opens the service's own links in its browser when the app hands them over, and nobody is signed in there. */
const withinApp = (url: string) =>
  beginnings.some((beginning) => url.startsWith(beginning)) ? url.replace(origin, 'halvioapp://') : url;

export const openAddress = (url: string): Promise<unknown> => Linking.openURL(withinApp(url));

export const startLink = () => Linking.getInitialURL();

export function listenForLinks(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
