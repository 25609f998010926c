import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type ColorName, LIGHT_COLORS } from '@/foundation/theme';
import { isPreAuthorisation } from '@/server/appointments';

export interface StatusOf {
  status?: string;
  isFollowUp?: boolean;
  isMedicalReport?: boolean;
  /** Its record holds the insurer's answer. */
  appointment?: AppointmentRecord;
}

type StatusLook = {
  text: string;
  background?: ColorName;
  color?: ColorName;
  /** The colour of the information mark before the text. */
  mark?: ColorName;
  /** What a tap explains. */
  tells?: 'approval' | 'followUp';
};

function textOf(status: string, isFollowUp: boolean) {
  const texts: Record<string, string> = {
    'on-going': strings.AppointmentOngoing,
    pending: strings.AppointmentUpcoming,
    completed: isFollowUp ? strings.AppointmentFollowUp : strings.AppointmentEnded,
    cancelled: strings.AppointmentCancelled,
    transferred: strings.AppointmentTransferred,
    expired: strings.expired2,
  };
  return texts[status] ?? status;
}

/** Colours are named after the status. One that the app doesn't know has none. */
const colorOf = (status: string, part: 'BackGroundColor' | 'Color') => {
  const name = `${status}_${part}`;
  return name in LIGHT_COLORS ? (name as ColorName) : undefined;
};

/** What a status says and how it looks. The insurer's answer comes before everything else. */
export function statusLook({ status = '', isFollowUp, isMedicalReport, appointment }: StatusOf): StatusLook {
  const tells = isFollowUp ? ('followUp' as const) : undefined;
  const request = appointment && isPreAuthorisation(appointment) && appointment.insurancePreAuthRequestStatus;
  if (request === 'pending') {
    const blue = 'BlueBase' as const;
    return { text: strings.preAuthPending, background: 'Blue03', color: blue, mark: blue, tells: 'approval' };
  }
  if (request === 'rejected') {
    return { text: strings.rejected, background: 'Red02', color: 'RedBase', mark: 'RedBase', tells };
  }
  const text = textOf(status, Boolean(isFollowUp));
  if (isFollowUp) {
    return { text, background: 'darkGrayBackground', color: 'white', mark: 'WhiteBase', tells };
  }
  if (status === 'expired') return { text, background: 'darkGrayBackground', color: 'white' };
  const isReport = isMedicalReport && status === 'completed';
  return {
    text,
    background: isReport ? 'BlueBase' : colorOf(status, 'BackGroundColor'),
    color: colorOf(status, 'Color'),
  };
}
