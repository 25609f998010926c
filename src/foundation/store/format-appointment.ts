import dayjs, { type Dayjs } from 'dayjs';
import { strings } from '@/foundation/strings';
import '@/foundation/text/arabic-dates';
import {
  type AppointmentLabels,
  type AppointmentRecord,
  type FormattedAppointment,
} from './appointment-types';
import { dayOf, sessionStart } from './session-start';

/** AM or PM in the language. */
export const meridiem = (time: Dayjs, rtl: boolean) => time.locale(rtl ? 'ar' : 'en').format('A');

const dayAndMonth = (day: Dayjs, rtl: boolean) => day.locale(rtl ? 'ar' : 'en').format('DD MMM');

/** Older records hold a clock text such as "09:30 PM", or milliseconds. */
function readTime(time: AppointmentRecord['start_time']) {
  return Number(time) > 24 ? dayjs(Number(time)) : dayjs(String(time), 'hh:mm A');
}

function dateAndTime(appointment: AppointmentRecord, rtl: boolean) {
  if (appointment.type === 'instant') return strings.instant;
  if (appointment.isV3) {
    const start = dayjs(sessionStart(appointment) ?? null);
    if (!start.isValid()) return '';
    return `${dayAndMonth(start, rtl)}  ${start.format('h:mm')} ${meridiem(start, rtl)}`;
  }
  const day = dayOf(appointment.date);
  const time = readTime(appointment.start_time);
  if (!day.isValid() || !time.isValid()) return '';
  return `${dayAndMonth(day, rtl)} ${time.format('h:mm')}${meridiem(time, rtl)}`;
}

function status({ status: value, isFollowUp }: AppointmentRecord) {
  switch (value) {
    case 'on-going':
      return strings.AppointmentOngoing;
    case 'pending':
      return strings.AppointmentUpcoming;
    case 'completed':
      return isFollowUp ? strings.AppointmentFollowUp : strings.AppointmentEnded;
    case 'cancelled':
      return strings.AppointmentCancelled;
    case 'transferred':
      return strings.AppointmentTransferred;
    default:
      return value ?? '';
  }
}

const isOver = ({ status: value = '' }: AppointmentRecord) =>
  ['completed', 'transferred', 'cancelled'].includes(value);

function subtitle(appointment: AppointmentRecord, rtl: boolean) {
  if (appointment.isVelmorAppointment) return strings.thisAppointmentInVelmor;
  if (isOver(appointment)) return strings.theAppointmentIsOver;
  if (appointment.status !== 'on-going') return strings.waitingForBegin;
  const end = dayjs(appointment.end_time ?? null);
  if (!end.isValid()) return strings.AppointmentOngoing;
  return `${strings.yourAppointmentWillEndAt} ${end.format('hh:mm')} ${meridiem(end, rtl).toLowerCase()}`;
}

function subtitleColor(appointment: AppointmentRecord) {
  if (isOver(appointment)) return 'RedBase';
  return appointment.status === 'on-going' ? 'GreenBase' : 'OrangeBase';
}

function category({ category: value }: AppointmentRecord) {
  if (value === 'Psychological') return strings.psychologicalSession;
  return value === 'Family Consultant' ? strings.familySession : '';
}

/** The appointment with the texts that screens show for it. Digits are Western in both languages. */
export function formatAppointment<Appointment extends AppointmentRecord>(
  appointment: Appointment,
  rtl: boolean,
): FormattedAppointment<Appointment> {
  const labels: AppointmentLabels = {
    dataAndTimeLabel: dateAndTime(appointment, rtl),
    durationLabel: appointment.duration ? `${appointment.duration} ${strings.minute}${rtl ? '' : 's'} ` : '',
    categoryLabel: category(appointment),
    packageLabel: appointment.isPackage ? strings.yes : strings.no,
    statusLabel: status(appointment),
    statusSubtitle: subtitle(appointment, rtl),
    statusSubtitleColor: subtitleColor(appointment),
  };
  return { ...appointment, ...labels };
}
