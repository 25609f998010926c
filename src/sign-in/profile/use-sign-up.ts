import { report, webengage } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { navigateOver } from '@/foundation/navigation';
import { type AuthSession, store } from '@/foundation/store';
import { setIsFirstLogin } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { keepUnsaved } from '@/foundation/unsaved';
import { supportMessaging } from '@/platform/sinks';
import { newUuid } from '@/platform/uuid';
import { type NewProfile, useCompleteProfile } from '@/server/account';
import { asRecord } from '@/server/app-types';
import { configureAxios } from '@/server/client';
import { errorText, replyOf } from '@/server/failures';
import { getCustomUniqueId } from '@/server/session';
import { enter } from '@/sign-in/pager/enter';
import { useBusy } from '@/sign-in/pager/use-busy';
import { chooseHomeTour } from './choose-home-tour';
import { identifyPatient } from './identify-patient';

/** Some devices need a moment until they know their id. */
async function deviceId() {
  for (let attempt = 0; attempt < 10; attempt += 1) {
    const id = await getCustomUniqueId();
    if (id) return id;
  }
  return newUuid();
}

/** Sends the profile of a new patient, and signs them in when the server has accepted it. */
export function useSignUp(tempUser: AuthSession | undefined, showError: (message: string) => void) {
  const { mutate } = useCompleteProfile();
  const { isBusy, begin, end } = useBusy();

  const fail = (failure: Error, { name, email }: NewProfile) => {
    end();
    const reply = replyOf(failure);
    report(signInEvents.profileRefused, { name, email, message: asRecord(reply?.data).err });
    showError(reply?.status === 409 ? errorText(failure) : strings.someThingWentWrong);
  };

  const signUp = async (profile: NewProfile) => {
    if (!tempUser || !begin()) return;
    const BODY = profile.promocode ? { ...profile, deviceId: await deviceId() } : profile;
    // The number is verified, but the session only begins with the profile.
    const config = { headers: { Authorization: `Basic ${tempUser.access_token}` } };
    mutate(
      { BODY, config },
      {
        onSuccess: () => void finishSignUp(tempUser, profile),
        onError: (failure) => fail(failure, profile),
      },
    );
  };
  return { signUp, isBusy };
}

/** Called when the server has accepted the profile. Signs the patient in, and tells the outside services. */
async function finishSignUp(tempUser: AuthSession, profile: NewProfile) {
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
  // A guest who wanted to book, for instance, continues with that.
  if (!isOnTheWay) {
    // The page may be loaded again before the screen of the goals is there.
    keepUnsaved('patient-goals', []);
    navigateOver('patient-goals');
  }

  identifyPatient(user);
  if (email) webengage.user.setEmail(email);
  report(signInEvents.signedUp, { id, name, email });
}
