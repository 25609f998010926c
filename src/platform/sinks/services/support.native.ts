import Intercom, { Space } from '@intercom/intercom-react-native';
import { buildSetting } from '../../build-setting';
import { isIos } from '../../device';
import { openStore } from '../../storage';
import { type SinkImplementation } from '../registry';
import { hasBegun } from './begun.native';

/** The address for answers. If it was sent before the log-in it belongs to nobody, so it is sent again. */
let address: string | undefined;

/** Android gives each visitor an id. By it they are known again, or every press for help would begin anew. */
const visitor = openStore('halvio-support-visitor');

/**
 * Whether the messenger already knows this patient, or this visitor. Anybody else whom it still knows is logged
 * out, or their conversation would open.
 */
async function knows(userId = visitor.getString('id')) {
  const known = await Intercom.fetchLoggedInUserAttributes();
  if (known.userId && known.userId !== userId) await Intercom.logout();
  return known.userId === userId && Intercom.isUserLoggedIn();
}

/** The phone projects start the messenger themselves from the second start of the app on. */
export async function begin() {
  if (await hasBegun('support')) return;
  const key = buildSetting(isIos ? 'SUPPORT_IOS_KEY' : 'SUPPORT_ANDROID_KEY');
  await Intercom.initialize(key, buildSetting('SUPPORT_APP_ID'));
}

/** Intercom. */
export const service: SinkImplementation<'supportMessaging'> = {
  logEvent: (name, metadata) => Intercom.logEvent(name, metadata),
  async loginUnidentifiedUser() {
    // An iPhone refuses a second log-in, and Android never answers one.
    if (await knows()) return;
    await Intercom.loginUnidentifiedUser();
    const { userId } = await Intercom.fetchLoggedInUserAttributes();
    if (userId) visitor.set('id', userId);
  },
  loginUserWithUserAttributes: (user) => Intercom.loginUserWithUserAttributes(user),
  updateUser: (user) => Intercom.updateUser(user),
  sendToken(pushToken) {
    address = pushToken;
    return Intercom.sendTokenToIntercom(pushToken);
  },
  async prepare(user) {
    // The app names patients to the messenger on the page of the code, when new ones had no account yet.
    if (await knows(user.userId)) return;
    await Intercom.loginUserWithUserAttributes(user);
    if (address) Intercom.sendTokenToIntercom(address).catch(() => {});
  },
  present: () => Intercom.present(),
  presentSpace: (space) => Intercom.presentSpace(Space[space]),
  hide: () => Intercom.hideIntercom(),
  logout() {
    address = undefined;
    return Intercom.logout();
  },
};
