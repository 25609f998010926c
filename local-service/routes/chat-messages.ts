/*
 * Serves the group chats of events and takes requests for a treatment plan. A group message is
 * stored first and answers are awaited afterwards. A plan request is itself a message in the chat
 * with the consultant, and that message later shows that the patient has already asked.
 */
import { consultantsAtWork } from '../acts/consultants-at-work';
import { conversations, historyPage } from '../acts/conversations';
import { groups } from '../acts/groups';
import { fail } from '../answers';
import appointmentsData from '../data/appointments';
import eventsData from '../data/events';
import { find, text } from '../records';
import { defineRoutes } from '../routing';
import { sentContent } from './chat';

/** Milliseconds that a consultant needs to write a plan. */
const PLANS_AFTER = 8000;

const ASKED = text('طلبت خطة لهذه الجلسة من قبل', 'You have asked for a plan for this session already');

export default defineRoutes((on, service) => {
  const { data, realtime, later, live } = service;
  const { events } = data(eventsData);
  const { appointments } = data(appointmentsData);
  const chats = groups(service);
  const asked = (query: URLSearchParams) => find(events, query.get('eventId'));

  on.get('api/events/chats/recent', ({ query, patient }) =>
    historyPage(chats.readable(patient, asked(query)), query),
  );
  on.post('api/events/chat', ({ query, body, patient }) => {
    const event = asked(query);
    chats.admit(patient, event);
    // sentContent runs before add, so a body that it refuses leaves no message behind.
    chats.add(event, patient, sentContent(body));
    chats.awaitAnswers(event);
    return {};
  });
  on.put('api/events/chat/reset', ({ query, patient }) => {
    realtime.set(`totalEventChatCount/${asked(query)._id}/${patient.id}`, null);
    return {};
  });

  on.post('api/treatment-plan/requests', ({ query, patient }) => {
    const { messagesOf, chatOf, add, acts } = conversations(service);
    const appointment = find(
      appointments.filter((one) => one.patient === patient.id),
      query.get('appointmentId'),
    );
    const { _id } = appointment;
    // The appointment is compared too, so a request made for another session in the same chat does
    // not block this one.
    const stands = Object.values(messagesOf(chatOf(appointment))).some(
      (message) => message.type === 'TREATMENT-PLAN' && message.appointment === _id,
    );
    if (stands) fail(409, { error: ASKED });
    add(appointment, patient.id, { type: 'TREATMENT-PLAN' });
    realtime.set(`appointment-plans/${_id}`, { requestedAt: Date.now() });
    const who = { userId: patient.id, appointmentId: _id };
    // Only a live service answers by itself. Otherwise the request is stored and no plan is
    // scheduled here.
    if (live) {
      // The plan is made before the message of the new plan is written, so it is there when the
      // patient reads about it.
      later(PLANS_AFTER, () => {
        consultantsAtWork(service).acts.plan(who);
        acts.write({ ...who, kind: 'NEW_TREATMENT-PLAN' });
      });
    }
    return {};
  });
});
