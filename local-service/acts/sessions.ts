import { fail } from '../answers';
import { liveStatus } from '../data/appointment-view';
import appointmentsData, { endOf, isOpen, statusOf, type Appointment } from '../data/appointments';
import { pictureOf } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import { portion } from '../data/prices';
import { BOOKABLE, slotsBetween, slotsOf, startOfDay } from '../data/schedules';
import { find, newId, text } from '../records';
import type { Service } from '../routing';
import { wallets } from './wallet';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/** Timers can't wait longer than 24 days. */
const LONGEST_WAIT = 20 * DAY;

/** In a reassurance session the patient can write all day, but only call in the first hours. */
const CALLS = 240 * MINUTE;

const TAKEN = text(
  'حُجز هذا الموعد قبل قليل. اختر وقتًا آخر.',
  'Somebody has just booked this time. Choose another one.',
);

type Time = { consultant: string; start: number; minutes: number };
export type NewSession = Pick<Appointment, 'patient' | 'type' | 'duration' | 'more'> & Partial<Appointment>;

/** What happens to sessions. The database reports it to everybody who is watching. */
export function sessions({ data, realtime, later }: Pick<Service, 'data' | 'realtime' | 'later'>) {
  const { appointments } = data(appointmentsData);
  const { booked, consultants } = data(consultantsData);

  /** Reports the number of unread messages, in open and in closed sessions. */
  function tellUnread(patient: string) {
    const unread = realtime.get(`PatientChatCount/${patient}`) as Record<string, number> | null;
    if (!unread) return;
    const all = { opened: 0, closed: 0 };
    for (const one of appointments.filter((session) => session.patient === patient)) {
      all[isOpen(one) ? 'opened' : 'closed'] += unread[one._id] ?? 0;
    }
    realtime.set(`AllPatientChatCount/${patient}`, all);
  }

  /** Reports the status of a session, now and when it changes with time. */
  function follow(appointment: Appointment) {
    realtime.update(`appointment-status/${appointment._id}`, liveStatus(appointment));
    if (appointment.more.isVelmorAppointment) tellReassurance(appointment);
    tellUnread(appointment.patient);
    if (!isOpen(appointment)) return;
    const now = Date.now();
    const next = [appointment.start ?? now, endOf(appointment)].find((moment) => moment > now);
    if (next && next - now < LONGEST_WAIT) later(next - now, () => follow(appointment));
  }

  function tellReassurance(appointment: Appointment) {
    const { _id, patient, consultant: id, start, created_at } = appointment;
    const consultant = find(consultants, id);
    const { profile_image, profile_image_hash } = pictureOf(consultant);
    realtime.set(`velmor-appointments/${patient}/${_id}`, {
      appointment: _id,
      consultant: id,
      consultantName: consultant.nameV2.ar,
      consultantNameV2: consultant.nameV2,
      consultantImage: profile_image,
      consultantImageHash: profile_image_hash,
      createdAt: created_at,
      expiresAt: endOf(appointment),
      callEndTime: start! + CALLS,
      status: statusOf(appointment),
    });
  }

  /** Takes a time out of the free ones. Returns a function that makes it free again. */
  function reserve(time: Time) {
    booked.push(time);
    return () => {
      if (booked.includes(time)) booked.splice(booked.indexOf(time), 1);
    };
  }

  /** Reads a time, given as a day of the server and a minute of it. A taken one ends the request with 409. */
  function freeTime(
    consultant: string,
    minutes: number,
    body: Record<string, unknown>,
    language: 'ar' | 'en',
  ) {
    const day = startOfDay(Date.parse(String(body.date)));
    const start = day + Number(body.slot) * MINUTE;
    if (Number.isNaN(start)) return fail(400, { error: 'date and slot must be given' });
    const isFree = slotsOf(consultant, day, minutes, booked).some((slot) => slot.start === start);
    return isFree ? { consultant, start, minutes } : fail(409, { message: TAKEN[language] });
  }

  function add(session: NewSession) {
    const appointment: Appointment = {
      _id: newId(),
      uniqueID: String(418_300 + appointments.length),
      created_at: Date.now(),
      ...session,
      more: { appointment_status: 'is-paid', ...session.more },
    };
    const { consultant, start, duration: minutes } = appointment;
    if (consultant && start) reserve({ consultant, start, minutes });
    appointments.push(appointment);
    follow(appointment);
    return appointment;
  }

  const free = ({ consultant, start }: Appointment) => {
    const place = booked.findIndex((time) => time.consultant === consultant && time.start === start);
    if (place >= 0) booked.splice(place, 1);
  };

  return {
    follow,
    tellUnread,
    reserve,
    freeTime,
    add,
    /** The same hour in the following weeks, or the nearest free time. */
    timesAfter({ consultant, start, minutes }: Time, count: number) {
      return Array.from({ length: count }, (_, week): Time => {
        const wanted = start + (week + 1) * 7 * DAY;
        const slots = [...slotsBetween(consultant, [wanted, Date.now() + BOOKABLE], minutes, booked)];
        return { consultant, start: slots[0]?.start ?? wanted, minutes };
      });
    },
    move(appointment: Appointment, { start }: Time) {
      free(appointment);
      appointment.start = start;
      reserve({ consultant: appointment.consultant!, start, minutes: appointment.duration });
      follow(appointment);
    },
    /** The patient has decided about another consultant. */
    endTransfer({ patient, _id }: Appointment) {
      const offers = realtime.get(`transferModel/${patient}`) as Record<string, { appointmentId: string }>;
      for (const [key, { appointmentId }] of Object.entries(offers ?? {})) {
        if (appointmentId === _id) realtime.set(`transferModel/${patient}/${key}/active`, false);
      }
    },
    /** Cancels a session, and pays back a part of the price. */
    cancel(appointment: Appointment, refundPercent: number, outcome: Appointment['outcome'] = 'cancelled') {
      const { patient, paid = 0, _id } = appointment;
      free(appointment);
      appointment.outcome = outcome;
      const amount = portion(paid, refundPercent, 100);
      if (amount) {
        const session = { appointment: _id, refundPercentage: refundPercent };
        wallets({ data }).deposit('refund', patient, amount, session);
        appointment.paid = 0;
      }
      follow(appointment);
    },
  };
}
