import { asFlag, asList, asNumber, asRecord, asText, type Fields } from '@/server/app-types';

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

export type NotificationRecord = Fields & { _id: string; is_seen: boolean };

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

export function readNotification(value: unknown): NotificationRecord {
  const notification = asRecord(value);
  return { ...notification, _id: asText(notification._id), is_seen: asFlag(notification.is_seen) };
}
