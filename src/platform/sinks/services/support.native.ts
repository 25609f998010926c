import Intercom, { Space } from '@intercom/intercom-react-native';
import { buildSetting } from '../../build-setting';
import { isIos } from '../../device';
import { type SinkImplementation } from '../registry';
import { hasBegun } from './begun.native';

/** The address for answers. One that was told before the log-in is nobody's, so it is told again. */
let address: string | undefined;

/** Whether the messenger knows them already, a visitor by no id. It must not open what a patient wrote who has left. */
async function knows(userId?: string) {
  const known = await Intercom.fetchLoggedInUserAttributes();
  if (known.userId && known.userId !== userId) await Intercom.logout();
  return known.userId === userId && Intercom.isUserLoggedIn();
}

/** The phone projects start it from the second time on. */
export async function begin() {
  if (await hasBegun('support')) return;
  const key = buildSetting(isIos ? 'SUPPORT_IOS_KEY' : 'SUPPORT_ANDROID_KEY');
  await Intercom.initialize(key, buildSetting('SUPPORT_APP_ID'));
}

/** Intercom. */
export const service: SinkImplementation<'supportMessaging'> = {
  logEvent: (name, metadata) => Intercom.logEvent(name, metadata),
  async loginUnidentifiedUser() {
    // An iPhone refuses a second log-in, and Android never answers it.
    if (!(await knows())) await Intercom.loginUnidentifiedUser();
  },
  loginUserWithUserAttributes: (user) => Intercom.loginUserWithUserAttributes(user),
  updateUser: (user) => Intercom.updateUser(user),
  sendToken(pushToken) {
    address = pushToken;
    return Intercom.sendTokenToIntercom(pushToken);
  },
  async prepare(user) {
    // It learns of patients on the page with the code, which a new one passes before there is an account.
    if (await knows(user.userId)) return;
    await Intercom.loginUserWithUserAttributes(user);
    if (address) Intercom.sendTokenToIntercom(address).catch(() => {});
  },
  present: () => Intercom.present(),
  presentSpace: (space) => Intercom.presentSpace(Space[space]),
  logout() {
    address = undefined;
    return Intercom.logout();
  },
};
