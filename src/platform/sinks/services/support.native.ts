import Intercom, { Space } from '@intercom/intercom-react-native';
import { type SinkImplementation } from '../registry';

/** Intercom. The phone projects start it: an answer can be tapped while the app is closed. */
export const service: SinkImplementation<'supportMessaging'> = {
  logEvent: (name, metadata) => Intercom.logEvent(name, metadata),
  async loginUnidentifiedUser() {
    await Intercom.loginUnidentifiedUser();
  },
  loginUserWithUserAttributes: (user) => Intercom.loginUserWithUserAttributes(user),
  updateUser: (user) => Intercom.updateUser(user),
  sendToken: (pushToken) => Intercom.sendTokenToIntercom(pushToken),
  async prepare(user) {
    // It learns of patients on the page with the code, which a new one passes before there is an account.
    if (user && !(await Intercom.isUserLoggedIn())) await Intercom.loginUserWithUserAttributes(user);
  },
  present: () => Intercom.present(),
  presentSpace: (space) => Intercom.presentSpace(Space[space]),
  logout: () => Intercom.logout(),
};
