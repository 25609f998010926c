import { buildSetting } from '../build-setting';
import { isIos } from '../device';

const library = () => import('@react-native-firebase/messaging');

/** The servers send all pushes through Firebase. It knows Android's own address, but not an iPhone's. */
const needsOwn = () => isIos && Boolean(buildSetting('HAS_FIREBASE'));

/** The address at which the servers reach this phone, found from the one that its system gave. */
export async function serverToken(systemToken: string): Promise<string> {
  if (!needsOwn()) return systemToken;
  const { getMessaging, getToken, setAPNSToken } = await library();
  const messaging = getMessaging();
  await setAPNSToken(messaging, systemToken);
  return getToken(messaging);
}

export async function forgetServerToken() {
  if (!needsOwn()) return;
  const { deleteToken, getMessaging } = await library();
  await deleteToken(getMessaging());
}
