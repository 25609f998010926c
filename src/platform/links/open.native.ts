import { Linking } from 'react-native';
import { buildSetting } from '../build-setting';
import ownLinks from './own-links.json';

const origin = `${buildSetting('LINK_ORIGIN')}/`;
const beginnings = ownLinks.map((beginning) => `${origin}ar/${beginning}/`);

/** If the app hands its own links to an iPhone, they open in the browser, where nobody is signed in. */
const withinApp = (url: string) =>
  beginnings.some((beginning) => url.startsWith(beginning)) ? url.replace(origin, 'halvioapp://') : url;

export const openAddress = (url: string): Promise<unknown> => Linking.openURL(withinApp(url));

export const startLink = () => Linking.getInitialURL();

export function listenForLinks(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
