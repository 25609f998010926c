/*
 * Serves a patient's sessions: listing, moving, cancelling, rating and refunding them. Before the
 * routes are defined, the database gets its first values from the stored records. Routes that name
 * a session look for it among the patient's own, so somebody else's id gives the same 404 as an
 * unknown one. Handlers change the shared records in place, which later requests then see, and
 * leave cancelling, moving and transfers to `desk`. Checks that can refuse a request mostly stand
 * before the first change.
 */
import { consultantsAtWork } from '../acts/consultants-at-work';
import { conversations } from '../acts/conversations';
import { sessions } from '../acts/sessions';
import { wallets } from '../acts/wallet';
import { fail } from '../answers';
import { appointmentView } from '../data/appointment-view';
import appointmentsData, { isOpen, statusOf } from '../data/appointments';
import { pictureOf } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import treatmentPlansData from '../data/treatment-plans';
import { newReview } from '../data/reviews';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, idOf, localize, page, text } from '../records';
import { defineRoutes, type Request } from '../routing';

const METHODS = ['VIDEO', 'AUDIO', 'CHAT'];
/**
 * In milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

const OVER = text('انتهت هذه الجلسة', 'This session is over');
const REFUNDED = text('أعدنا مبلغ هذه الجلسة من قبل', 'This session has been refunded already');
const RATED = text('قيّمت هذه الجلسة من قبل', 'You have rated this session already');
const NO_WARRANTY = text('لم يعد الضمان ساريًا', 'The guarantee has run out');

export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { appointments, cancelReasons } = data(appointmentsData);
  const { treatmentPlans } = data(treatmentPlansData);
  const { consultants } = data(consultantsData);
  const desk = sessions(service);
  const { offers } = consultantsAtWork(service);

  // Puts the first values into the database.
  const named = (name: string) => find(appointments, idOf('appointment', name));
  // `idOf` gives the same id at every start, which is why a record can be found by its name here.
  // If the data no longer has a session of that name, `find` fails and the routes are not set up.
  const { _id: unread, patient: reader } = named('a week ago');
  realtime.set(`PatientChatCount/${reader}`, { [unread]: 3 });
  appointments.forEach(desk.follow);
  treatmentPlans.forEach(offers.plan);
  offers.held(named('held'));
  offers.transfer(named('with somebody new'));

  const own = ({ id: patient }: Patient) => appointments.filter((one) => one.patient === patient);
  // Reading `patient` already refuses a request without a signed-in patient, before the id is
  // looked at.
  const asked = ({ params, patient }: Request & { params: { id: string } }) => find(own(patient), params.id);

  /** With the messages that the patient hasn't read. */
  const show = (request: Request) => {
    // The view and the unread counts are fetched once for each request; the function returned
    // below is then used for each session of a list. A session without a count shows 0.
    const view = appointmentView(data, request);
    const unread = realtime.get(`PatientChatCount/${request.patient.id}`) as Record<string, number> | null;
    return (appointment: (typeof appointments)[number]) => ({
      ...view(appointment),
      unseenPatientChatCount: unread?.[appointment._id] ?? 0,
    });
  };

  // The status is "open", "closed", or a single one.
  on.get('api/appointments', { apiversion: 'v3' }, (request) => {
    const { query, patient } = request;
    // `||` also refuses a status that is given but empty.
    const status = query.get('status') || fail(400, { error: 'status must be given' });
    const found = own(patient).filter((appointment) => {
      // For "closed" the right side is false, so the sessions that are not open remain.
      if (status === 'open' || status === 'closed') return isOpen(appointment) === (status === 'open');
      return statusOf(appointment) === status;
    });
    // Coming sessions are sorted with the next one first, and past ones with the latest first.
    const direction = status === 'closed' ? -1 : 1;
    // A session without a start counts as Infinity: last among the coming ones, first among the
    // closed ones. Two of them give NaN, which sorting treats as equal, so they keep their order.
    // For closed starts 100 and 200 the result is -1 × (100 - 200) = 100, which puts 200 first.
    const sorted = found.toSorted((a, b) => direction * ((a.start ?? Infinity) - (b.start ?? Infinity)));
    // The page is cut before `show` runs, so views are built only for the sessions on it, while
    // `totalCount` still covers the whole list.
    const shown = page(sorted, query);
    return { ...shown, data: shown.data.map(show(request)) };
  });

  on.get('api/appointments/last-pending-appointment', (request) => {
    // An instant session that waits for a consultant has no start yet, and comes first.
    const pending = own(request.patient).filter(
      (appointment) => (appointment.start || !appointment.consultant) && statusOf(appointment) === 'pending',
    );
    // Here a missing start counts as 0 and not as Infinity, unlike in the list above. With nothing
    // pending, `next` is undefined and the result null.
    const [next] = pending.toSorted((a, b) => (a.start ?? 0) - (b.start ?? 0));
    return { result: next ? show(request)(next) : null };
  });

  on.get('api/appointments/:id', (request) => show(request)(asked(request)));

  on.patch('api/appointments/:id/accepted-methods', (request) => {
    const appointment = asked(request);
    const { acceptedMethod, messageId } = fields(request.body, {
      acceptedMethod: 'text',
      messageId: 'text?',
    });
    if (!METHODS.includes(acceptedMethod)) fail(400, { error: `No such method: ${acceptedMethod}` });
    // Both refusals come before the first change, so a refused request leaves the session and its
    // conversation as they were.
    if (!isOpen(appointment)) fail(400, { message: OVER[request.language] });
    // The chosen method replaces the whole list, so the session no longer offers the others.
    appointment.more.acceptedMethods = [acceptedMethod];
    conversations(service).tellMethod(appointment, acceptedMethod, messageId);
    return { acceptedMethods: [acceptedMethod] };
  });

  on.get('api/patients/:id/appointments-count', ({ params, query, patient }) => {
    if (params.id !== patient.id) fail(403, { message: 'Forbidden' });
    const consultant = query.get('consultant');
    // Without the parameter every session of the patient counts; with it, only those with that
    // consultant.
    const counted = own(patient).filter((one) => !query.has('consultant') || one.consultant === consultant);
    return { appointmentsCount: counted.length };
  });

  on.get('api/check-old-appointments', ({ query, patient }) => {
    if (query.get('patientId') !== patient.id) fail(403, { message: 'Forbidden' });
    // An unknown consultant gives 404 and not `false`.
    const { _id } = find(consultants, query.get('consultantId'));
    const met = own(patient).filter(({ consultant }) => consultant === _id);
    return { hasOldAppointments: met.some((appointment) => statusOf(appointment) === 'completed') };
  });

  on.get('v2.0/api/cancel-reason', ({ language }) => localize(cancelReasons, language));

  // The discount is for patients without an instant session in the last 30 days.
  on.get('v2.0/api/appointments/instant-appointments/discount-eligibility', ({ patient }) => ({
    isEligible: !own(patient).some(
      ({ type, start = 0 }) => type === 'instant' && start > Date.now() - 30 * DAY,
    ),
  }));

  on.get('v2.0/api/consultant-treatment-plans/last-suggested', (request) => {
    const { query, patient, language } = request;
    const plans = treatmentPlans.filter((plan) => plan.patient === patient.id);
    // Searched among the patient's own plans only, so the id of another patient's plan gives 404.
    const plan = find(plans, query.get('treatmentPlanId'));
    const consultant = find(consultants, plan.consultant);
    // Only these two fields and the picture leave the consultant's record, not the record as a
    // whole.
    const { _id, cost } = consultant;
    return {
      consultantTreatmentPlan: {
        ...localize(plan, language),
        consultant: { _id, cost, ...pictureOf(consultant) },
      },
    };
  });

  on.put('api/appointments/:id/cancel', (request) => {
    const appointment = asked(request);
    const { cancelReason } = fields(request.body, { cancelReason: 'id' });
    // The reason decides which share is paid back. An unknown one ends the request here, before
    // anything is cancelled.
    const { refundPercent } = find(cancelReasons, cancelReason);
    if (!isOpen(appointment)) fail(400, { message: OVER[request.language] });
    desk.cancel(appointment, refundPercent);
    desk.endTransfer(appointment);
    return { updatedAppointment: { _id: appointment._id, status: statusOf(appointment) } };
  });

  on.put('api/appointments/reschedule', ({ body, patient, language }) => {
    const appointment = find(own(patient), fields(body, { appointmentId: 'id' }).appointmentId);
    const { consultant, duration } = appointment;
    // A session that has no consultant yet can't be moved, since the free time is looked up for a
    // certain consultant.
    if (!consultant || statusOf(appointment) !== 'pending') return fail(400, { message: OVER[language] });
    // The new time is worked out before `move` is called, so if that fails, the session keeps its
    // old one.
    desk.move(appointment, desk.freeTime(consultant, duration, body, language));
    return { _id: appointment._id };
  });

  on.post('api/rates/rate-consultant', ({ body, patient, language }) => {
    const { appointment: id, ...given } = fields(body, {
      patient: 'id',
      consultant: 'id',
      appointment: 'id',
      rate: 'number',
      qualityContact: 'number',
      details: 'text',
    });
    const appointment = find(own(patient), id);
    // The stored rate is also the mark that the session was rated, so a second attempt ends here
    // and adds no other review.
    if (appointment.more.rate) fail(400, { err: { errors: [{ msg: RATED[language] }] } });
    appointment.more.rate = { rate: given.rate, details: given.details };
    // Put at the front, so the newest review is the first in the list.
    find(consultants, appointment.consultant).reviews.unshift(newReview(patient, given));
    return { rate: appointment.more.rate };
  });
  on.put('v2.0/api/survey/quality-surveys', ({ body, patient }) => {
    find(own(patient), fields(body, { appointment: 'id' }).appointment).more.surveyRate = true;
    return { surveyRate: true };
  });

  /** Pays the price back into the wallet, only once. */
  const refund = (appointment: (typeof appointments)[number], language: 'ar' | 'en') => {
    if (appointment.more.isRefunded) fail(409, { message: REFUNDED[language] });
    // Marked even if nothing was paid; then no deposit is made, but a second request still gets
    // the 409.
    appointment.more.isRefunded = true;
    const { paid = 0, _id, patient } = appointment;
    const session = { appointment: _id, refundPercentage: 100 };
    if (paid) wallets({ data }).deposit('refund', patient, paid, session);
    // From here on the session holds no money, so code that works out a share of `paid` gets 0.
    appointment.paid = 0;
  };

  // The patient refuses the consultant to whom the session was passed on.
  on.post('api/appointment/transferAppointment', ({ body, patient, language }) => {
    const wanted = fields(body, { appointmentId: 'id', refund: 'boolean' });
    const appointment = find(own(patient), wanted.appointmentId);
    // Must come before cancelling: if the price was paid back earlier, the 409 ends the request
    // and the session stays as it is.
    if (wanted.refund) refund(appointment, language);
    // The percentage is 0 because `refund` has already paid back the full price where that was
    // wanted.
    desk.cancel(appointment, 0);
    desk.endTransfer(appointment);
    return { _id: appointment._id, status: 'cancelled' };
  });

  // The guarantee is valid for a day after the first session.
  on.put('api/appointments/:id/warranty-refund', (request) => {
    const appointment = asked(request);
    const { start = 0, duration, more } = appointment;
    const isCovered = more.goldenWarranty && statusOf(appointment) === 'completed';
    // The day runs from the end of the session, and `duration` is in minutes. A session at 10:00
    // that takes 30 minutes is covered until 10:30 on the next day. One without a start counts
    // from 0, in 1970, and so is never covered.
    if (!isCovered || start + duration * 60_000 + DAY < Date.now()) {
      fail(400, { message: NO_WARRANTY[request.language] });
    }
    refund(appointment, request.language);
    return { isRefunded: true };
  });
});
