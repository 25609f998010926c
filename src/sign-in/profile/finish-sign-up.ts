import { report, webengage } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { navigate } from '@/foundation/navigation';
import { type AuthSession, store } from '@/foundation/store';
import { setIsFirstLogin } from '@/foundation/store/slices/utils';
import { supportMessaging } from '@/platform/sinks';
import { type NewProfile } from '@/server/account';
import { configureAxios } from '@/server/client';
import { enter } from '@/sign-in/pager/enter';
import { chooseHomeTour } from './choose-home-tour';
import { identifyPatient } from './identify-patient';

/** The server has taken the profile: signs the new patient in and tells the outside services. */
export async function finishSignUp(tempUser: AuthSession, profile: NewProfile) {
  const { name, email, communicationChannel } = profile;
  const { id } = tempUser.user;
  webengage.user.login(id);
  supportMessaging.updateUser({ name });
  webengage.user.setFirstName(name);

  configureAxios(tempUser.access_token);
  const tour = await chooseHomeTour(id);
  report(signInEvents.tourAssigned, { type: tour });
  if (tour === 'FLOW_A') store.dispatch(setIsFirstLogin(true));
  report(signInEvents.channelsChosen, { channels: communicationChannel });

  const isOnTheWay = Boolean(store.getState().utils.noUserLoginModalOpenCallBack);
  const user = { ...tempUser.user, name, email, communicationChannel };
  enter({ ...tempUser, user });
  store.dispatch({ type: 'auth-email', payload: email });
  // A guest who was about to book, for instance, goes on with that.
  if (!isOnTheWay) navigate('patient-goals');

  identifyPatient(user);
  if (email) webengage.user.setEmail(email);
  report(signInEvents.signedUp, { id, name, email });
}
