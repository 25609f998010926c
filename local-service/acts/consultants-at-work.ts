import { fail } from '../answers';
import appointmentsData, { isOpen, statusOf, type Appointment } from '../data/appointments';
import consultantsData from '../data/consultants';
import { singleTests } from '../data/laboratory-tests';
import medicalData, { type LaboratoryOrder } from '../data/medical';
import programsData from '../data/programs';
import { BOOKABLE, slotsBetween } from '../data/schedules';
import { DOCTOR, FAMILY_COUNSELLOR, PSYCHOLOGIST } from '../data/specialities';
import treatmentPlansData, { planAfter, type TreatmentPlan } from '../data/treatment-plans';
import { find, newId, text, type Text } from '../records';
import type { Service } from '../routing';
import { notices } from './notices';
import { sessions } from './sessions';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** Milliseconds after which a consultant takes an instant session. */
const TAKES_AFTER = 8000;

/** The consultants' types for instant services that aren't a psychologist's. */
const TYPES: Record<string, string> = {
  generalPhysician: DOCTOR,
  DOCTOR,
  'FAMILY-WITH-SPECIALIST': FAMILY_COUNSELLOR,
};

type Steered = {
  /** The session that this is about. If missing, the patient's session that fits best. */
  appointmentId?: string;
  userId: string;
};

/** What consultants do by themselves, or when a test tells them to. */
export function consultantsAtWork(service: Service) {
  const { data, realtime, later, live } = service;
  const { appointments } = data(appointmentsData);
  const { consultants, booked } = data(consultantsData);
  const { treatmentPlans } = data(treatmentPlansData);
  const { orders } = data(medicalData);
  const desk = sessions(service);
  const tell = notices(service);

  type Pick = (own: Appointment[]) => Appointment | undefined;
  const sessionOf = ({ appointmentId, userId }: Steered, pick: Pick) => {
    const own = appointments.filter(({ patient }) => patient === userId);
    if (appointmentId) return find(own, appointmentId);
    const inTime = own.toSorted((a, b) => (a.start ?? Infinity) - (b.start ?? Infinity));
    return pick(inTime) ?? fail(404, { error: 'This patient has no such session' });
  };
  const lastMet = (who: Steered) =>
    sessionOf(who, (own) => own.findLast((one) => ['on-going', 'completed'].includes(statusOf(one))));
  const atWork = consultants.filter(({ isFullyBooked, businessType }) => !isFullyBooked && !businessType);
  const colleagueOf = (id: string | undefined) => atWork.find(({ _id }) => _id !== id)!;

  /** A consultant of the type and gender that the patient has asked for. */
  function chosenFor({ more }: Appointment) {
    const typeId = TYPES[String(more.instantType)] ?? PSYCHOLOGIST;
    const able = atWork.filter((consultant) => consultant.typeId === typeId);
    return able.find(({ gender }) => gender === more.consultantGender) ?? able[0]!;
  }

  const isWaiting = (one: Appointment) => one.type === 'instant' && !one.consultant && isOpen(one);

  function take(appointment: Appointment) {
    if (!isWaiting(appointment)) fail(409, { error: 'Nobody waits in this session any more' });
    const { _id, patient } = appointment;
    appointment.consultant = chosenFor(appointment)._id;
    appointment.start = Date.now();
    desk.follow(appointment);
    realtime.set(`patient/${patient}/lastInstant`, { id: _id });
    const words = text('مختصك في انتظارك الآن.', 'Your specialist is waiting for you now.');
    tell(patient, { action: 'appointment_started', appointmentId: _id }, words);
    return { appointmentId: _id, consultantId: appointment.consultant };
  }

  // Patients' offers stay in the database for as long as they are valid.
  const offers = {
    plan: ({ _id, patient, createdAt, endDate, programId }: TreatmentPlan) =>
      realtime.set(`treatment-plans/${patient}/${_id}`, { createdAt, endDate, programId }),
    held({ _id, patient, consultant }: Appointment) {
      const expiresAt = Date.now() + DAY;
      realtime.set(`delegated-appointments/${patient}/${_id}`, { consultant, appointment: _id, expiresAt });
    },
    transfer({ _id, patient, consultant }: Appointment) {
      realtime.push(`transferModel/${patient}`, {
        active: true,
        transferDate: Date.now(),
        appointmentId: _id,
        consultant: { id: colleagueOf(consultant)._id },
        oldConsultant: consultant,
      });
    },
    order: ({ _id, patient }: LaboratoryOrder, consultantName: Text) =>
      realtime.set(`delegated-ziridu-order/${patient}/${_id}`, { order: _id, consultantName }),
  };

  const acts = {
    /** Takes an instant session. */
    take: (who: Steered) => take(sessionOf(who, (own) => own.findLast(isWaiting))),
    /** Nobody takes an instant session: it lapses, and is paid back. */
    nobody(who: Steered) {
      const appointment = sessionOf(who, (own) => own.findLast(isWaiting));
      desk.cancel(appointment, 100, 'expired');
      return { appointmentId: appointment._id };
    },
    /** Begins a session before its time. */
    begin(who: Steered) {
      const appointment = sessionOf(who, (own) =>
        own.find((one) => one.consultant && statusOf(one) === 'pending'),
      );
      appointment.start = Date.now();
      desk.follow(appointment);
      const words = text('بدأت جلستك.', 'Your session has begun.');
      tell(who.userId, { action: 'appointment_started', appointmentId: appointment._id }, words);
      return { appointmentId: appointment._id };
    },
    /** Ends the running session. */
    end(who: Steered) {
      const appointment = sessionOf(who, (own) => own.find((one) => statusOf(one) === 'on-going'));
      appointment.endedAt = Date.now();
      appointment.more.durationPercentage = 95;
      desk.follow(appointment);
      const words = text('انتهت جلستك.', 'Your session is over.');
      tell(who.userId, { action: 'appointment_ended', appointmentId: appointment._id }, words);
      return { appointmentId: appointment._id };
    },
    /** Recommends four sessions. */
    plan(who: Steered) {
      const plan = planAfter(lastMet(who), { _id: newId() });
      treatmentPlans.push(plan);
      offers.plan(plan);
      return { treatmentPlanId: plan._id };
    },
    /** Recommends one of the programs. */
    recommendProgram(who: Steered) {
      const programId = data(programsData).programs[0]!._id;
      const plan = planAfter(lastMet(who), { _id: newId(), programId });
      treatmentPlans.push(plan);
      offers.plan(plan);
      return { treatmentPlanId: plan._id, programId };
    },
    /** Offers more sessions at a lower price for two days. */
    offerMore(who: Steered) {
      const { consultant } = lastMet(who);
      const offerEndDate = new Date(Date.now() + 2 * DAY).toISOString();
      realtime.set(`additional-appointments/${who.userId}`, { consultant, offerEndDate });
      return { consultantId: consultant };
    },
    /** Holds the next free time for whom the last session was for. The patient confirms it by paying. */
    hold(who: Steered) {
      const { consultant, duration, more: last } = lastMet(who);
      const from = Date.now() + DAY;
      const slot = slotsBetween(consultant!, [from, from + BOOKABLE], duration, booked).next().value;
      const start = slot?.start ?? fail(409, { error: 'This consultant has no free time' });
      const more = {
        appointment_status: 'un-paid',
        heldByConsultant: true,
        tag: 'NORMAL_SCHEDULED',
        ...(last.familyMember ? { familyMember: last.familyMember } : {}),
      };
      const patient = who.userId;
      const held = desk.add({ patient, consultant, start, duration, type: 'scheduled', more });
      offers.held(held);
      const words = text('حجز لك مختصك موعدًا. أكّده بالدفع.', 'Your specialist holds a time for you.');
      tell(patient, { action: 'NEW_HELD_APPOINTMENT', appointment: held._id }, words);
      return { appointmentId: held._id };
    },
    /** Asks the patient to have laboratory tests. */
    orderTests(who: Steered) {
      const met = lastMet(who);
      const order: LaboratoryOrder = {
        _id: newId(),
        patient: who.userId,
        orderNumber: String(90_100 + orders.length),
        status: 'pending',
        createdAt: Date.now(),
        tests: singleTests,
        appointments: [met._id],
        isPaid: false,
      };
      orders.unshift(order);
      offers.order(order, find(consultants, met.consultant).nameV2);
      return { orderId: order._id };
    },
    /** Passes a session on to a colleague: a running one at once, a coming one if the patient agrees. */
    move(who: Steered) {
      const appointment = sessionOf(who, (own) => own.find((one) => one.consultant && isOpen(one)));
      const { _id: appointmentId, patient, type } = appointment;
      if (type === 'instant') {
        appointment.consultant = colleagueOf(appointment.consultant)._id;
        realtime.set(`instant-transfers/${patient}/${appointmentId}`, { consultant: appointment.consultant });
      } else offers.transfer(appointment);
      return { appointmentId };
    },
  };

  return {
    acts,
    offers,
    /** Lets a consultant take a new instant session after some seconds. In tests, the test does that. */
    awaitConsultant(appointment: Appointment) {
      if (live) later(TAKES_AFTER, () => void (isWaiting(appointment) && take(appointment)));
    },
  };
}
