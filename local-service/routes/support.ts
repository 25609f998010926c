/*
 * Answers a patient's requests about support tickets, frequent questions and notifications. When
 * the routes are defined, each ticket in the data is handed to the desk, and the number of unseen
 * notifications goes into the realtime database. Both ways to create a ticket check the fields
 * first and then meet in `open`, which stores the ticket and passes it to the desk. Tickets and
 * appointments named in a request are looked up only among the patient's own.
 */
import { staff } from '../acts/staff';
import { fail } from '../answers';
import appointmentsData from '../data/appointments';
import { PATIENT_ID } from '../data/server';
import supportData, { type Ticket } from '../data/support';
import { fields } from '../fields';
import { find, localize, newId, page } from '../records';
import { defineRoutes } from '../routing';

const KINDS = ['SUGGESTION', 'COMPLAIN', 'REQUEST', 'OTHER'];

export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { tickets, questions, notifications } = data(supportData);
  const { appointments } = data(appointmentsData);
  const desk = staff(service);
  tickets.forEach((ticket) => desk.layOut(ticket));

  const unseen = notifications.filter(({ patient, is_seen }) => patient === PATIENT_ID && !is_seen);
  realtime.set(`patient-notifications/${PATIENT_ID}`, { count: unseen.length });

  const open = (patient: string, type: string, reason: string, appointment?: string) => {
    // The number comes from the count before this ticket is added: with 3 tickets stored, the next
    // is 48204.
    const ticket: Ticket = {
      _id: newId(),
      patient,
      ticketNumber: 48_200 + tickets.length + 1,
      type,
      status: 'PENDING',
      reason,
      createdAt: new Date().toISOString(),
      appointment,
    };
    // The newest goes to the front, so the filtered lists begin with it.
    tickets.unshift(ticket);
    desk.receive(ticket);
    return ticket;
  };

  const ownTickets = (patient: string) => tickets.filter((ticket) => ticket.patient === patient);
  const ownAppointment = (patient: string, id: unknown) =>
    find(
      appointments.filter((one) => one.patient === patient),
      id,
    );

  on.get('v2.0/api/tickets', ({ patient, query }) => {
    const { data: shown, ...envelope } = page(ownTickets(patient.id), query);
    return { ...envelope, data: shown.map(({ written: _, ...ticket }) => ticket) };
  });

  on.patch('api/tickets/:id/reset', ({ params, patient }) => {
    find(ownTickets(patient.id), params.id).totalAdminMessages = 0;
  });

  on.patch('api/tickets/:id/notification', ({ params, patient }) =>
    desk.hear(find(ownTickets(patient.id), params.id)),
  );

  on.post('api/tickets', { apiticketversion: 'v2' }, ({ patient, body }) => {
    const { reason, type, appointment } = fields(body, {
      reason: 'text',
      type: 'text',
      appointment: 'id',
      consultant: 'id',
    });
    if (!KINDS.includes(type)) fail(400, { message: `No such type: ${type}` });
    // Called for the lookup among the patient's own appointments; the ticket keeps the id as it
    // was sent.
    ownAppointment(patient.id, appointment);
    return open(patient.id, type, reason, appointment);
  });

  on.post('v2.0/api/tickets/normal', ({ patient, body }) => {
    const { type } = fields(body, { type: 'text' });
    // A refund request isn't in KINDS, so this branch must come before that check.
    if (type === 'REFUND_REQUEST') {
      const { appointmentId } = fields(body, { appointmentId: 'id', refundRequestReason: 'list' });
      return open(patient.id, type, '', ownAppointment(patient.id, appointmentId)._id);
    }
    if (!KINDS.includes(type)) fail(400, { message: `No such type: ${type}` });
    return open(patient.id, type, fields(body, { reason: 'text' }).reason);
  });

  on.get('v2.0/api/faq/', ({ language }) => localize(questions, language));

  on.get('api/patients/notifications', ({ patient, query }) =>
    page(
      notifications.filter((notification) => notification.patient === patient.id),
      query,
    ),
  );
});
