import { fail } from '../answers';
import { here } from '../addresses';
import supportData, { type Ticket } from '../data/support';
import { keyAt } from '../realtime/database';
import { TICKETS } from '../realtime/rules';
import { find, idOf, text } from '../records';
import type { Service } from '../routing';
import { notices } from './notices';

/** How long the staff take for each step, in milliseconds. */
const TAKE_UP = 5000;
const ASK = 10_000;
const ANSWER = 4000;
const COMPLETE = 9000;

const QUESTION = 'أهلًا بك. هل تخبرنا بتفاصيل أكثر، أو ترسل صورة توضّح ذلك؟';
const THANKS = 'شكرًا لك، وصلنا ما نحتاج إليه.';
const DONE = 'أنهينا طلبك. شكرًا لصبرك.';

type ToTicket = {
  userId: string;
  /** Without one, the patient's newest. */
  ticketId?: string;
  message?: string;
};

/** The service's staff, who work on what patients have asked of them. */
export function staff(service: Service) {
  const { data, realtime, later, live } = service;
  const { tickets } = data(supportData);
  const tell = notices(service);

  const messagesOf = ({ _id }: Ticket) => `${TICKETS}/${_id}/messages`;

  const byStaff = (message: string, moment = Date.now()) => ({
    type: 'text',
    message,
    from: idOf('staff'),
    isAdmin: true,
    senderName: 'فريق هالفيو',
    senderImage: here('server/assets/staff.png'),
    samePreviousSender: false,
    timestamp: new Date(moment).toISOString(),
  });

  function write(ticket: Ticket, message: string) {
    ticket.totalAdminMessages = (ticket.totalAdminMessages ?? 0) + 1;
    return realtime.push(messagesOf(ticket), byStaff(message));
  }

  function takeUp(ticket: Ticket) {
    ticket.status = 'IN_PROGRESS';
    tell(
      ticket.patient,
      { action: 'ticket_in_progress' },
      text('بدأنا العمل على طلبك', 'We are working on your request'),
    );
  }

  function ask(ticket: Ticket, message = QUESTION) {
    ticket.status = 'REQUEST_DATA';
    write(ticket, message);
    const words = text('نحتاج إلى معلومات منك', 'We need something from you');
    tell(ticket.patient, { action: 'ticket_request_data' }, words);
  }

  function answer(ticket: Ticket, message = THANKS) {
    write(ticket, message);
    const words = text('وصلك رد على طلبك', 'There is an answer to your request');
    tell(ticket.patient, { type: 'NEW_TICKET_MESSAGE' }, words);
  }

  function complete(ticket: Ticket, comment = DONE) {
    Object.assign(ticket, { status: 'COMPLETED', comment });
    tell(ticket.patient, { action: 'close_ticket' }, text('أنهينا طلبك', 'Your request is done'));
  }

  const ticketOf = ({ userId, ticketId }: ToTicket) => {
    const own = tickets.filter(({ patient }) => patient === userId);
    return ticketId
      ? find(own, ticketId)
      : (own[0] ?? fail(404, { error: 'This patient has asked for nothing' }));
  };
  const act = (step: (ticket: Ticket, message?: string) => void) => (who: ToTicket) => {
    const ticket = ticketOf(who);
    step(ticket, who.message);
    return { ticketId: ticket._id };
  };

  return {
    /** Puts the messages from before the start into the database. */
    layOut(ticket: Ticket) {
      const { written = [], patient, createdAt } = ticket;
      written.forEach(({ from, message }, at) => {
        const moment = Date.parse(createdAt) + (at + 1) * 3_600_000;
        const record = byStaff(message, moment);
        const { isAdmin: _, senderImage: __, ...own } = { ...record, from: patient, senderName: '' };
        const key = keyAt(moment, String(at).padStart(12, '0'));
        realtime.set(`${messagesOf(ticket)}/${key}`, from === 'staff' ? record : own);
      });
    },
    /** Lets the staff see a new ticket. In tests, the test does that. */
    receive(ticket: Ticket) {
      if (!live) return;
      later(TAKE_UP, () => takeUp(ticket));
      later(ASK, () => ask(ticket));
    },
    /** The patient has written. */
    hear(ticket: Ticket) {
      if (!live || ticket.status !== 'REQUEST_DATA') return;
      later(ANSWER, () => ticket.status === 'REQUEST_DATA' && answer(ticket));
      later(COMPLETE, () => ticket.status === 'REQUEST_DATA' && complete(ticket));
    },
    acts: {
      takeUpTicket: act(takeUp),
      /** The staff need something from the patient, who can write to them from then on. */
      askAboutTicket: act(ask),
      answerTicket: act(answer),
      completeTicket: act(complete),
    },
  };
}
