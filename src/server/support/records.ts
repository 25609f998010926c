import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';

export type TicketRecord = {
  _id: string;
  ticketNumber: string;
  /** "SUGGESTION", "COMPLAIN", "REQUEST", "OTHER" or "REFUND_REQUEST". */
  type: string;
  /** "PENDING", "IN_PROGRESS", "REQUEST_DATA" or "COMPLETED". */
  status: string;
  reason: string;
  comment: string;
  createdAt: string;
  /** Messages of the staff that the patient has not read. */
  totalAdminMessages: number;
};

export type FaqQuestion = {
  title: string;
  answer: string;
  containsRefundRequest: boolean;
  allowCancel: boolean;
};

export type NotificationRecord = {
  _id: string;
  is_seen: boolean;
  text: LocalText;
  /** When it came; empty where the server doesn't say. */
  date: string;
  content: { title: string; body: string };
};

type TicketKind = 'SUGGESTION' | 'COMPLAIN' | 'REQUEST' | 'OTHER';
export type AppointmentTicket = { reason: string; type: TicketKind; appointment: string; consultant: string };
type RefundTicket = {
  reason: '';
  type: 'REFUND_REQUEST';
  appointmentId: string;
  viaTivra: false;
  tryAnotherConsultant: boolean;
  willUseHalvioAgain: boolean;
  suggestion: string;
  refundRequestReason: string[];
  customRefundRequestReason?: string;
};
export type NormalTicket = { reason: string; type: TicketKind } | RefundTicket;

export function readTicket(value: unknown): TicketRecord {
  const ticket = asRecord(value);
  return {
    _id: asText(ticket._id),
    ticketNumber: asText(ticket.ticketNumber),
    type: asText(ticket.type),
    status: asText(ticket.status),
    reason: asText(ticket.reason),
    comment: asText(ticket.comment),
    createdAt: asText(ticket.createdAt),
    totalAdminMessages: asNumber(ticket.totalAdminMessages),
  };
}

export const readQuestions = (value: unknown): FaqQuestion[] =>
  asList(value, (entry) => {
    const { title, answer, containsRefundRequest, allowCancel } = asRecord(entry);
    return {
      title: asText(title),
      answer: asText(answer),
      containsRefundRequest: asFlag(containsRefundRequest),
      allowCancel: asFlag(allowCancel),
    };
  });

/** The texts are in the record itself, or in its `message`. */
const messageOf = (content: Fields) => asLocalText(content.message ?? content);

function noticeText({ notificationType, content, patient_content, consultant_content }: Fields): LocalText {
  if (notificationType === 'event' || notificationType === 'broadcast') {
    return asLocalText(asText(asRecord(content).title));
  }
  return messageOf(asRecord(patient_content ?? consultant_content));
}

export function readNotification(value: unknown): NotificationRecord {
  const notification = asRecord(value);
  const { title, body } = asRecord(notification.content);
  return {
    _id: asText(notification._id),
    is_seen: asFlag(notification.is_seen),
    text: noticeText(notification),
    date: asText(notification.created_at ?? notification.updatedAt),
    content: { title: asText(title), body: asText(body) },
  };
}
