import { signedInPatient } from '@/foundation/here';
import { asRecord, asText } from '@/server/app-types';
import { isForAnother } from '@/server/notifications';

/** The events that the servers report. */
export type PushAction =
  | 'appointment_started'
  | 'appointment_ended'
  | 'appointment_transferred'
  | 'audio'
  | 'chat_access_request'
  | 'close_ticket'
  | 'event-chat-message'
  | 'event-ended'
  | 'event-started'
  | 'expired_wallet_transaction'
  | 'insurance_followup_status_update'
  | 'NEW_ANSWER'
  | 'new_call_to_patient'
  | 'NEW_COMMUNITY_POST_COMMENT'
  | 'NEW_CONSULT_AVAIL'
  | 'NEW_HELD_APPOINTMENT'
  | 'new_medical_prescription'
  | 'new_message_to_patient'
  | 'new_prescription'
  | 'NEW_TICKET_MESSAGE'
  | 'new-treatment-plan'
  | 'respond-status-upload'
  | 'survey-reminder'
  | 'ticket_in_progress'
  | 'ticket_request_data'
  | 'video';

export type PushSubject = 'consultant_profile' | 'program_details' | 'event_page' | 'custom_link';

const fields = [
  'action',
  'type',
  'subjectType',
  'subject',
  'appointmentId',
  /** An appointment that a consultant holds for the patient. */
  'appointment',
  'surveyAppointmentId',
  'messageId',
  'consultant',
  /** The name of the caller, in the patient's language. */
  'consultantName',
  'patient',
  'transactionId',
  'consultantId',
  'eventId',
  'post',
  'callLogId',
] as const;

/** The data of a push message. A notice that shows the message has the same fields. */
export type PushPayload = Partial<Record<(typeof fields)[number], string>> & {
  action?: PushAction;
  /** Messages of the support service have the event's name here. */
  type?: PushAction;
  subjectType?: PushSubject;
  /** Milliseconds since 1970. The system tells it, not the sender. */
  sentAt?: number;
};

export function isForPatient({ patient }: PushPayload) {
  const id = signedInPatient()?.id;
  return Boolean(id) && !isForAnother(patient, id!);
}

/** A field that is empty counts as missing. */
export function readPayload(data: unknown, sentAt?: number): PushPayload {
  const record = asRecord(data);
  const texts = Object.fromEntries(fields.map((name) => [name, asText(record[name]) || undefined]));
  return { ...texts, sentAt };
}
