import {
  AdjustEvents,
  AnalyticsLogEvent,
  segmentClient,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';
import { type AuthSession, store } from '@/foundation/store';
import { setIsFirstLogin } from '@/foundation/store/slices/utils';
import { supportMessaging } from '@/platform/sinks';
import { type NewProfile } from '@/server/account';
import { configureAxios } from '@/server/client';
import { enter } from '@/sign-in/pager/enter';
import { chooseHomeTour, type HomeTour } from './choose-home-tour';
import { reportChannels } from './report-channels';

/** The server has taken the profile: signs the new patient in and tells the outside services. */
export async function finishSignUp(tempUser: AuthSession, profile: NewProfile) {
  const { name, email, communicationChannel } = profile;
  const { id } = tempUser.user;
  webengage.user.login(id);
  supportMessaging.updateUser({ name });
  webengage.user.setFirstName(name);

  configureAxios(tempUser.access_token);
  const tour = await chooseHomeTour(id);
  reportTour(tour);
  if (tour === 'FLOW_A') store.dispatch(setIsFirstLogin(true));
  reportChannels(communicationChannel);

  enter({ ...tempUser, user: { ...tempUser.user, name, email, communicationChannel } });
  store.dispatch({ type: 'auth-email', payload: email });
  reportSignUp(id, profile);
}

function reportTour(type: HomeTour) {
  webengage.track('home_tour', { type });
  sessionRecorder.event('home_tour', { type });
  SetAnalyticsLogEvent(AnalyticsLogEvent.home_tour, { type });
}

function reportSignUp(id: string, { name, email, communicationChannel }: NewProfile) {
  // The box for news covers the address too.
  const mayWrite = communicationChannel.includes('SMS');
  segmentClient.identify(`patient:${id}`, { name, email: mayWrite ? email : null, user_id: id });
  segmentClient.track('Signed Up');

  const time = new Date().toISOString();
  const patient = { id, name, ...(email && { email }) };
  if (email) webengage.user.setEmail(email);
  webengage.track('Signed up', { ...patient, 'Date & Time': time });
  sessionRecorder.event('Signed up', { ...patient, 'Date_&_Time': time });
  SetAnalyticsLogEvent(AnalyticsLogEvent.Signed_Up, { ...patient, 'Date & Time': time });
  AdjustEvents.Signed_Up();
  SetAnalyticsLogEvent(AnalyticsLogEvent.userRegisterSuccess);
  SetAnalyticsLogEvent(AnalyticsLogEvent.completeProfile);
}
