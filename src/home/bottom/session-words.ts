import dayjs, { type ConfigType } from 'dayjs';
import { sessionStart } from '@/foundation/store';
import { meridiem } from '@/foundation/store/format-appointment';
import { dayOf } from '@/foundation/store/session-start';
import { strings } from '@/foundation/strings';
import { capital, dayLabel, formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { isPreAuthorisation, lacksRequest, type SessionRecord } from '@/server/appointments';
import { isUntaken } from '@/shared/sessions/awaited';

/** "9:30 PM", and the day before it unless that is today. Without a known time there is none. */
export function startOfSession(session: SessionRecord, now: ConfigType) {
  const moment = sessionStart(session);
  // A reassurance session has no hour: the consultant answers throughout the day.
  if (moment === undefined || session.type === 'instant' || session.isVelmorAppointment) return undefined;
  const start = dayjs(moment);
  const time = `${formatDate(start, 'h:mm')} ${meridiem(start, strings.getLanguage() === 'ar')}`;
  if (start.isSame(now, 'day')) return { time };
  return { time, day: start.isSame(dayjs(now).add(1, 'day'), 'day') ? strings.tomorrow : dayLabel(start) };
}

/** The day of older records is known without their time. */
export function dayOfSession(session: SessionRecord) {
  const day = dayjs(sessionStart(session) ?? null);
  const known = day.isValid() ? day : dayOf(session.dateV3 ?? session.date);
  return known.isValid() ? dayLabel(known) : '';
}

export function sessionTitle(session: SessionRecord) {
  const { consultant } = session;
  if (consultant) return localText(consultant.nameV2) || consultant.name;
  return isUntaken(session) ? strings.looking_for_therapist : strings.AwaitingApprovalFromTheConsultant;
}

/** The insurer's answer, in the words of the list of sessions. */
function answerOfInsurer(session: SessionRecord) {
  if (lacksRequest(session)) return strings.insurerNotAsked;
  const answer = isPreAuthorisation(session) && session.insurancePreAuthRequestStatus;
  if (answer === 'pending') return strings.preAuthPending;
  return answer === 'rejected' && strings.rejected;
}

export function subtitleOf(session: SessionRecord) {
  const { consultant, isInPersonSession, familyMember } = session;
  const kind = consultant ? localText(consultant.typeId.name) : strings.instantAppointment;
  return [
    capital(kind),
    isInPersonSession && strings.inPerson,
    familyMember && strings.forFamilyMember,
    answerOfInsurer(session),
  ]
    .filter(Boolean)
    .join(' • ');
}
