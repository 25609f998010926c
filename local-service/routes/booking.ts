/*
 * Turns a patient's request for sessions into a purchase and, once it is paid, into appointments.
 * The paid ways of booking check the body, work out a cost and hand buySessions a `book` callback
 * that holds the effects of payment. Until that callback runs, offers stay open, the free
 * allowance is not used up and a session being transferred stays in place. Bookings without a
 * price skip the purchase and go straight to the desk. All handlers work on the appointment list
 * and booking desk of the same service.
 */
import { consultantsAtWork } from '../acts/consultants-at-work';
import { insurer } from '../acts/insurer';
import { purchases, type Purchase } from '../acts/purchases';
import { sessions } from '../acts/sessions';
import { fail } from '../answers';
import appointmentsData, { type Appointment } from '../data/appointments';
import { freeSession, memberPercent, percentOff, sessionCost } from '../data/checkout';
import companiesData from '../data/companies';
import consultantsData from '../data/consultants';
import insuranceData, { MOST_PAID_BY_PATIENT } from '../data/insurance';
import matching from '../data/matching';
import paymentsData from '../data/payments';
import { portion, rounded } from '../data/prices';
import programsData from '../data/programs';
import serverData, { type Patient } from '../data/server';
import { fields } from '../fields';
import { find, newId, text } from '../records';
import { defineRoutes, type Request } from '../routing';

const SESSION = text('جلسة نفسية', 'Session');
const PAID = text('هذه الجلسة مدفوعة أو انتهت مهلتها', 'This session is paid, or its time has run out');
const NOT_FREE = text('لا يقدّم هذا المختص جلسة مجانية', 'This specialist offers no free session');
/** The discount in percent on an instant session, after a test that suggests one. */
const INSTANT_OFFER = 15;

/** All purchases of sessions. Other purchases are in `checkout.ts`. */
export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { appointments } = data(appointmentsData);
  const { consultants, packages } = data(consultantsData);
  const { durations } = data(matching);
  const { endUnpaidBookings } = data(paymentsData);
  const desk = sessions(service);
  const buy = purchases(service);
  const { awaitConsultant } = consultantsAtWork(service);
  const { ask } = insurer(service);

  // Looking up an id in this list instead of in all appointments keeps each route to the sessions
  // of the patient who asks.
  const own = ({ id }: Patient) => appointments.filter(({ patient }) => patient === id);

  /** The time that a booking asks for. It may be reserved for an earlier try of the same patient. */
  function timeFor({ patient, body, language }: Request, consultant: string, minutes: number) {
    // This has to come before the search for a free time, or a time still held by the patient's
    // own unfinished purchase would count as taken.
    endUnpaidBookings(patient.id);
    return desk.freeTime(consultant, minutes, body, language);
  }

  // What a way of booking hands to buySessions. `book` receives the amount paid for one session,
  // not the total. The kind, title and payment callback are left out because buySessions sets them
  // itself.
  type Booking = {
    sessions: Pick<Appointment, '_id'>[];
    book: (paid: number) => void;
    programSubscriptionId?: string;
  } & Omit<Purchase, 'kind' | 'title' | 'onPaid'>;

  /** Sells sessions. They are in the patient's list as soon as they are paid. */
  function buySessions(request: Request, { sessions: bought, book, ...purchase }: Booking) {
    const { patient } = request;
    // The first session stands for the whole purchase, on the invoice and as the patient's first
    // paid appointment. The list must not be empty, since destructuring a missing first element
    // throws.
    const [{ _id }] = bought as [Pick<Appointment, '_id'>];
    // The subscription id is taken out here because it belongs in the answer to the app, not in
    // the purchase.
    const { programSubscriptionId, ...rest } = purchase;
    const paid = buy(request, {
      ...rest,
      kind: 'booking',
      title: SESSION,
      invoice: { appointment: _id },
      // Splits the total evenly, so 300 paid for three sessions records 100 on each. The first
      // paid appointment is set only while it is still empty, so later purchases leave it alone.
      onPaid(total) {
        book(rounded(total / bought.length));
        patient.firstPaidAppointment ??= _id;
      },
    });
    const status = { appointment_status: paid.isPaid ? 'is-paid' : 'un-paid' };
    // The shape depends on the number of sessions: a package of four answers with a list of four
    // ids, while a single session answers with an object that has its id under two keys and its
    // payment status.
    const appointment = bought.length > 1 ? bought.map((one) => one._id) : { _id, id: _id, ...status };
    return { ...paid, appointment, ...(programSubscriptionId && { programSubscriptionId }) };
  }

  // Collects the extra fields stored with a session. Optional ones are left out entirely when they
  // are empty, so a stored key means that a value was given.
  const detailsOf = ({ familyMember, tag, organizationId, goldenWarranty, ...body }: Request['body']) => ({
    tag: tag ?? 'NORMAL_SCHEDULED',
    ...(familyMember ? { familyMember } : {}),
    ...(organizationId ? { organizationId } : {}),
    ...(goldenWarranty ? { goldenWarranty } : {}),
    // There is no status yet, since the patient still has to ask the insurer.
    ...(body.coveredByInsurance ? { coveredByInsurance: true, isInsuranceFollowUp: false } : {}),
  });

  /** Removes a consultant's offers once the patient has accepted them. */
  function endOffers(
    { id }: Patient,
    { consultantTreatmentPlan, consultantRecommendation }: Request['body'],
  ) {
    // A treatment plan is removed by its own id, so the patient's other plans stay. A
    // recommendation clears the patient's whole node.
    if (consultantTreatmentPlan) {
      realtime.set(`treatment-plans/${id}/${String(consultantTreatmentPlan)}`, null);
    }
    if (consultantRecommendation) realtime.set(`additional-appointments/${id}`, null);
  }

  // Books one session or a package at chosen times. With `former`, the booking costs nothing and
  // takes the place of that session.
  function bookScheduled(request: Request, former?: Appointment) {
    const { body, patient } = request;
    const wanted = fields(body, {
      consultantId: 'id',
      duration: 'number',
      durationId: 'id',
      category: 'text',
      packageId: 'id?',
    });
    const consultant = find(consultants, wanted.consultantId);
    // The length comes from the listed duration that durationId names, not from the number in the
    // body.
    const { duration: minutes } = find(durations, wanted.durationId);
    const time = timeFor(request, consultant._id, minutes);
    // Without a matching package, the booking goes on as one session with no package discount.
    const bundle = wanted.packageId ? packages.find(({ id }) => id === wanted.packageId) : undefined;
    const count = bundle?.numberOfAppointments ?? 1;
    const isOffer = Boolean(body.consultantTreatmentPlan || body.consultantRecommendation);
    // The additional discount needs both a package and an offer from the consultant. A patient who
    // picks the same package unasked gets only its ordinary discount.
    const additional = bundle && isOffer ? bundle.additionalDiscount : 0;
    const discount = bundle?.discount ?? 0;

    const { organizationId, coveredByInsurance, goldenWarranty } = body;
    // A free session is considered only for a single session that nothing else has priced or
    // arranged. A package of four, a transfer or an insured session never reaches freeSession.
    const isOtherwiseFixed = former || isOffer || organizationId || coveredByInsurance || goldenWarranty;
    const free = count === 1 && !isOtherwiseFixed ? freeSession(data, patient, consultant) : undefined;
    const price = { consultant, minutes, count, discount, additional, organizationId, coveredByInsurance };
    const times = [time, ...desk.timesAfter(time, count - 1)];
    // The ids are made before the sale because the invoice and the answer need them, while the
    // sessions themselves are added only on payment.
    const planned = times.map(({ start }) => ({ _id: newId(), start }));
    return buySessions(request, {
      sessions: planned,
      cost: free || former ? { cost: 0 } : sessionCost(data, patient, price),
      hold: () => desk.reserve(time),
      book(paid) {
        // Counted on payment, so a purchase that is never completed does not use up a free
        // session.
        if (free) free.freeAppointmentsCount += 1;
        // The old session is given up only at this point, so the patient keeps it if the new
        // booking does not go through.
        if (former) {
          desk.cancel(former, 0, 'transferred');
          desk.endTransfer(former);
        }
        endOffers(patient, body);
        for (const session of planned) {
          const more = { ...detailsOf(body), ...(bundle && { isPackage: true }) };
          const who = { patient: patient.id, consultant: consultant._id };
          desk.add({ ...session, ...who, type: 'scheduled', duration: minutes, paid, more });
        }
      },
    });
  }

  // Sells a program together with its first session. Both ids are made up front: the session's for
  // the invoice, the subscription's for the answer.
  function bookProgram(request: Request) {
    const { body, patient } = request;
    const wanted = fields(body, { programId: 'id', consultantId: 'id', durationId: 'id' });
    const { programs, subscriptions } = data(programsData);
    const program = find(programs, wanted.programId);
    const consultant = find(consultants, wanted.consultantId)._id;
    const { duration: minutes } = find(durations, wanted.durationId);
    const time = timeFor(request, consultant, minutes);
    const _id = newId();
    const programSubscriptionId = newId();
    return buySessions(request, {
      sessions: [{ _id }],
      programSubscriptionId,
      cost: percentOff(program.price, memberPercent(data, patient)),
      hold: () => desk.reserve(time),
      book(paid) {
        endOffers(patient, body);
        const who = { patient: patient.id, consultant };
        const more = detailsOf(body);
        desk.add({ _id, ...who, start: time.start, type: 'scheduled', duration: minutes, paid, more });
        // The subscription starts with the session just booked as its only one. programPrice keeps
        // the list price, so it can differ from the amount paid by a member with a discount.
        subscriptions.unshift({
          _id: programSubscriptionId,
          ...who,
          program: program._id,
          programPrice: program.price,
          sessions: [[_id]],
          done: new Set(),
          answers: [],
        });
      },
    });
  }

  /** Books a free session, or one that a company pays for, at once, since nothing has to be paid. */
  function bookDirectly(request: Request) {
    const { body, patient, language } = request;
    const wanted = fields(body, { consultantId: 'id', durationId: 'id', companyId: 'id?' });
    const consultant = find(consultants, wanted.consultantId);
    const { companyId } = wanted;
    // One of two grounds is needed: a company from the list, or a consultant who offers free
    // sessions. Otherwise the request ends with 403 before a time is looked for.
    if (companyId) find(data(companiesData).companies, companyId);
    else if (!consultant.offersFreeSession) fail(403, { err: { errors: NOT_FREE[language] } });
    const { duration } = find(durations, wanted.durationId);
    const { start } = timeFor(request, consultant._id, duration);
    const { _id } = desk.add({
      patient: patient.id,
      consultant: consultant._id,
      type: 'scheduled',
      start,
      duration,
      paid: 0,
      more: { ...detailsOf(body), ...(companyId && { companyId }) },
    });
    return { appointment: _id };
  }

  // Sells a session that starts without a chosen time, so nothing is reserved. An insured one has
  // a fixed form, 30 minutes by video, and the rest take length and methods from the body.
  function bookInstant(request: Request) {
    const { body, patient } = request;
    const isInsured = Boolean(body.insuranceMedicalService);
    const wanted = isInsured
      ? { duration: 30, acceptedMethods: ['VIDEO'] }
      : fields(body, { duration: 'number', durationId: 'id', acceptedMethods: 'list', instantType: 'text' });
    // An insured patient pays a percentage of the service's fee, up to a cap: a fee of 200 with a
    // share of 20 percent gives 40, or the cap if that is lower. Others pay by the hour, so 120 an
    // hour for 30 minutes gives 60.
    const price = () => {
      if (isInsured) {
        const policy = find(data(insuranceData).policies, body.cchi);
        const { price: fee } = find(data(insuranceData).services, body.insuranceMedicalService);
        const share = portion(fee, policy.insurancePlan.patientShare, 100);
        return { cost: Math.min(MOST_PAID_BY_PATIENT, share) };
      }
      const { instantAppointmentsTypes } = data(serverData).appSettings;
      const service = instantAppointmentsTypes.find(({ tag }) => tag === body.instantType);
      const { price: hourly } = service ?? fail(400, { error: 'No such service' });
      const cost = portion(hourly, wanted.duration, 60);
      // The two discounts do not add up. The offer after a test counts only when the member
      // percentage is 0, and then takes 9 off a cost of 60.
      return percentOff(
        cost,
        memberPercent(data, patient) || (body.instantTestsDiscount ? INSTANT_OFFER : 0),
      );
    };
    const _id = newId();
    return buySessions(request, {
      sessions: [{ _id }],
      cost: price(),
      book(paid) {
        const { duration, acceptedMethods } = wanted;
        const { instantType, consultantGender } = body;
        // The tag is set before the body is spread, so a tag in the body replaces INSTANT.
        const more = {
          ...detailsOf({ tag: 'INSTANT', ...body }),
          acceptedMethods,
          instantType,
          consultantGender,
        };
        const session = desk.add({ _id, patient: patient.id, type: 'instant', duration, paid, more });
        // The session must exist before the insurer is asked about it. Object() turns missing
        // insurance data into an empty object.
        if (isInsured) ask(session, Object(body.insuranceData) as Request['body'], request.language);
        awaitConsultant(session);
      },
    });
  }

  // The order of these tests decides mixed requests. A body with both companyId and programId is
  // booked directly, and its program is not looked at.
  on.post('api/appointments-v3', (request) => {
    const { type } = fields(request.body, { type: 'text' });
    if (type === 'instant') return bookInstant(request);
    if (request.body.isFreeScheduled || request.body.companyId) return bookDirectly(request);
    return request.body.programId ? bookProgram(request) : bookScheduled(request);
  });

  // The session is paid already, and only changes its consultant.
  on.post('api/appointments-v3/transfer', (request) => {
    const { patient, body } = request;
    const former = find(own(patient), fields(body, { appointmentId: 'id' }).appointmentId);
    return bookScheduled(request, former);
  });

  // The consultant is holding this time for the patient.
  on.post('api/appointments-v3/delegations/:id/accept', (request) => {
    const { patient, params } = request;
    const held = find(own(patient), params.id);
    // Only a session that is still unpaid and has no outcome can be accepted, so a second accept
    // after payment ends with 409.
    if (held.more.appointment_status !== 'un-paid' || held.outcome)
      fail(409, { message: PAID[request.language] });
    const consultant = find(consultants, held.consultant);
    // The session is already in the list, so payment updates that record instead of adding
    // another, and there is no time to reserve.
    return buySessions(request, {
      sessions: [held],
      cost: sessionCost(data, patient, { consultant, minutes: held.duration, count: 1, discount: 0 }),
      book(paid) {
        held.paid = paid;
        held.more.appointment_status = 'is-paid';
        realtime.set(`delegated-appointments/${patient.id}/${held._id}`, null);
      },
    });
  });

  on.post('api/appointments-v3/insurance/follow-up/pay', (request) => {
    const { patient, body } = request;
    const { appointmentId } = fields(body, { appointmentId: 'id', durationId: 'id' });
    const followUp = find(own(patient), appointmentId);
    const { insuranceRequestItem } = followUp.more as {
      insuranceRequestItem?: { medicalService: { patientShare: number; taxPercent: number } };
    };
    // For a share of 115 with 15 percent tax, the cost handed on below is 115 × 100 / 115 = 100.
    const { patientShare, taxPercent } =
      insuranceRequestItem?.medicalService ?? fail(400, { message: 'No approved follow-up' });
    const time = timeFor(request, followUp.consultant!, followUp.duration);
    return buySessions(request, {
      sessions: [followUp],
      // The share includes the tax, which checkout adds again.
      cost: { cost: portion(patientShare, 100, 100 + taxPercent) },
      hold: () => desk.reserve(time),
      book(paid) {
        followUp.paid = paid;
        followUp.more.appointment_status = 'is-paid';
        // Without this item the check above refuses another payment for the same follow-up.
        delete followUp.more.insuranceRequestItem;
        desk.move(followUp, time);
      },
    });
  });

  // The null keeps the key in the JSON answer, where an undefined value would be dropped.
  on.get('api/first-paid-appointment', ({ patient }) => ({
    firstPaidAppointment: patient.firstPaidAppointment ?? null,
  }));
});
