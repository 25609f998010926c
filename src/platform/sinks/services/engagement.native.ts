import WebEngage from 'react-native-webengage';
import { isIos } from '../../device';
import { type SinkImplementation } from '../registry';
import { type PushClick } from '../types';

type Tapped = PushClick & { deeplink?: string; userData?: PushClick };

/**
 * On Android the service opens `deeplink` by itself, so it is left out here, or it would open twice. On
 * iPhones the app has to open it.
 */
function clickOf({ deeplink, userData, ...campaign }: Tapped): PushClick {
  return isIos ? { ...userData, deepLink: userData?.deepLink ?? deeplink } : campaign;
}

const client = new WebEngage();
const { user } = client;

let heard: ((data: PushClick) => void) | undefined;

/** WebEngage. Only the phone projects can start it. */
export const service: SinkImplementation<'engagement'> = {
  track: (name, properties) => client.track(name, properties),
  login: (userId) => user.login(userId),
  logout: () => user.logout(),
  setFirstName: (name) => user.setFirstName(name),
  setEmail: (email) => user.setEmail(email),
  setHashedEmail: (hash) => user.setHashedEmail(hash),
  setHashedPhone: (hash) => user.setHashedPhone(hash),
  setDevicePushOptIn: (optedIn) => user.setDevicePushOptIn(optedIn),
  onPushClick(listener) {
    heard = listener;
    client.push.onClick((data: Tapped) => listener(clickOf(data)));
    // The service knows one listener only. Android begins a new window before the old one ends.
    return () => {
      if (heard === listener) client.push.onClick(() => {});
    };
  },
};
