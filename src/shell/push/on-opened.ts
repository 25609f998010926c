import { refreshAppointments } from '@/server/appointments';
import { navigate } from '@/foundation/navigation';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { isSafeLink, openLink } from '@/platform/links';
import { type RemoteMessage, type ReportedNotice } from '@/platform/notices';
import { supportMessaging } from '@/platform/sinks';
import {
  goToAppointmentDetails,
  goToChat,
  goToConsultantProfile,
  goToEventPage,
  goToInsuranceScheduleAppointment,
  goToProgramPage,
  openOtherChat,
  ringInApp,
} from './go-to';
import { isForPatient, type PushAction, type PushPayload, type PushSubject, readPayload } from './payload';
import { isCallInFront } from '@/calls/held-call';
import { refreshComments, refreshReports, refreshTickets, resetAnswers } from './refresh';
type Open = (payload: PushPayload) => unknown;
type Rule = { fits: (payload: PushPayload) => boolean; open: Open };

const action = (values: PushAction[], open: Open): Rule => ({
  fits: (payload) => Boolean(payload.action && values.includes(payload.action)),
  open,
});
const type = (values: PushAction[], open: Open): Rule => ({
  fits: (payload) => Boolean(payload.type && values.includes(payload.type)),
  open,
});
const subject = (value: PushSubject, open: Open): Rule => ({
  fits: ({ subjectType }) => subjectType === value,
  open,
});

const openTickets = () => {
  refreshTickets();
  navigate('tickets-screen');
};
const openChat: Open = ({ appointmentId }) => goToChat(appointmentId);

const consultant = subject('consultant_profile', (payload) => goToConsultantProfile(payload.subject));
const program = subject('program_details', (payload) => goToProgramPage(payload.subject));
const event = subject('event_page', (payload) => goToEventPage(payload.subject));
const link = subject('custom_link', ({ subject: url }) => url && isSafeLink(url) && openLink(url));

const insurance = action(['insurance_followup_status_update'], ({ appointmentId }) =>
  goToInsuranceScheduleAppointment(appointmentId),
);
const eventNews = action(['event-chat-message', 'event-started', 'event-ended'], ({ eventId }) =>
  goToEventPage(eventId),
);
const wallet = action(['expired_wallet_transaction'], ({ transactionId }) =>
  navigate('walletPage', { transaction: transactionId }),
);
const comment = action(['NEW_COMMUNITY_POST_COMMENT'], ({ post }) => {
  refreshComments(post);
  navigate('post-details-screen', { postId: post, sort: { sortBy: 'createdAt', sortType: -1 } });
});
const chatAccess = action(['chat_access_request'], () =>
  navigate('home-bottom-tabs', { screen: TabsLabel.HOME }),
);
const prescription = action(['new_prescription', 'new_medical_prescription'], ({ appointmentId }) =>
  goToAppointmentDetails(appointmentId),
);
const chatMessage = action(['new_message_to_patient'], ({ appointmentId }) => openOtherChat(appointmentId));

const calls: PushAction[] = ['audio', 'video', 'new_call_to_patient'];
const ticketActions: PushAction[] = ['close_ticket', 'ticket_in_progress', 'ticket_request_data'];
const ticketKinds: PushAction[] = [...ticketActions, 'NEW_TICKET_MESSAGE'];

/** If several rules match a message, the first one counts. */
const forPushes: Rule[] = [
  insurance,
  eventNews,
  link,
  event,
  program,
  wallet,
  consultant,
  action(['NEW_ANSWER'], ({ consultantId }) => {
    void goToConsultantProfile(consultantId);
    resetAnswers(consultantId);
  }),
  action(['NEW_CONSULT_AVAIL'], ({ consultantId }) => goToConsultantProfile(consultantId)),
  chatAccess,
  comment,
  prescription,
  action(ticketKinds, openTickets),
  chatMessage,
  action(['new-treatment-plan'], ({ appointmentId }) => openOtherChat(appointmentId)),
  action(['respond-status-upload'], () => {
    refreshReports();
    navigate('medical-reports');
  }),
  action(['NEW_HELD_APPOINTMENT'], ({ appointment }) => openOtherChat(appointment)),
  action(['appointment_started', 'appointment_ended'], openChat),
  action(calls, ringInApp),
  type(ticketKinds, openTickets),
];

const forNotices: Rule[] = [
  chatMessage,
  insurance,
  action(ticketActions, openTickets),
  type(['NEW_TICKET_MESSAGE'], openTickets),
  action(['appointment_started', 'appointment_ended'], (payload) => {
    refreshAppointments();
    return openChat(payload);
  }),
  wallet,
  action(['survey-reminder'], ({ surveyAppointmentId }) => openOtherChat(surveyAppointmentId)),
  prescription,
  consultant,
  program,
  event,
  link,
  chatAccess,
  comment,
  eventNews,
];

function open(data: unknown, rules: Rule[], sentAt?: number) {
  const payload = readPayload(data, sentAt);
  if (!isForPatient(payload)) return;
  if (isCallInFront() && !(payload.action && calls.includes(payload.action))) return;
  const rule = rules.find(({ fits }) => fits(payload));
  // The messenger's own pushes fit no rule. A tap on one opens the messenger, which then has to stay.
  if (!rule) return;
  supportMessaging.hide();
  rule.open(payload);
}

/** A push that the patient opened while the app was behind, or that started it. */
export const onOpenNoti = ({ data, sentAt }: RemoteMessage) => open(data, forPushes, sentAt);

/** A notice of the app's own that the patient opened. */
export const onNotif = ({ data }: ReportedNotice) => open(data, forNotices);
