import { type AppointmentRecord, type FormattedAppointment } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { type BookingSuccessParams } from '../routes';
type Shown = FormattedAppointment<AppointmentRecord> | undefined;

/** `isLater`: the value is the server's, which may still be on its way. */
export type Detail = { label: string; value: string | number | undefined; isLater?: boolean };

/** The heading and the rows that say what was booked. Nothing for purchases that have a block of their own. */
export function detailsOf(kind: SuccessKind, params: BookingSuccessParams, appointment: Shown) {
  const number: Detail = { label: strings.appointmentId, value: appointment?.uniqueID, isLater: true };
  const length: Detail = {
    label: strings.appointmentDuration2,
    value: appointment?.durationLabel.trim(),
    isLater: true,
  };
  const time: Detail = { label: strings.date_AND_Time, value: params.appointmentTime };
  const person: Detail = { label: strings.forFamilyMember, value: params.forWhom };
  const { course, event } = params;
  const isDoctor = params.consultantType === 'doctor';
  const isPsychological = params.counselingType === 'Psychological';

  const details: Partial<Record<SuccessKind, [heading: string, rows: Detail[]]>> = {
    course: [
      strings.courseDetails,
      [
        { label: strings.courseName, value: course?.title },
        { label: strings.courseVideosCount, value: course?.videoCounts },
      ],
    ],
    freeSession: [strings.appointmentDetails, [number, length, time]],
    event: [
      strings.MeetingDetails,
      [
        { label: strings.event, value: event?.title },
        { label: strings.dateAndTime, value: event?.dateLabel },
      ],
    ],
    instant: [
      strings.appointmentDetails,
      [
        number,
        length,
        { label: strings.consultantType, value: isDoctor ? strings.aDoctor : strings.specailist },
        {
          label: strings.counselingType2,
          value: isPsychological ? strings.psychologicalCounseling : strings.familyCounseling,
        },
      ],
    ],
    program: [
      strings.programDetails,
      [
        number,
        { label: strings.theProgram, value: params.programName },
        { label: strings.theMilestones, value: params.mileStonesLabel },
        { label: strings.firstSession, value: params.dateLabel },
        person,
      ],
    ],
    session: [
      strings.appointmentDetails,
      [number, { label: strings.bookedSessions, value: params.appointmentsCount }, length, time, person],
    ],
  };
  const found = details[kind];
  if (!found) return undefined;
  const [heading, rows] = found;
  return { heading, rows: rows.filter(({ value, isLater }) => value || isLater) };
}

/** What was paid just now; 0 when it was nothing, as with instalments. */
export function amountPaid({ price, ziriduData }: BookingSuccessParams) {
  if (price !== undefined || !ziriduData) return price ?? 0;
  return ziriduData.package?.price || sumOf(...(ziriduData.tests ?? []).map((test) => test.originalCost));
}

/** What was completed. It decides which details and which next steps the success screen shows. */
export type SuccessKind =
  | 'laboratory'
  | 'refund'
  | 'prescription'
  | 'course'
  | 'freeSession'
  | 'event'
  | 'instant'
  | 'program'
  | 'session';

export function kindOf(params: BookingSuccessParams): SuccessKind {
  if (params.ziriduData) return 'laboratory';
  if (params.isRefundRequest) return 'refund';
  if (params.isPrescription) return 'prescription';
  if (params.course) return 'course';
  if (params.isFreeScheduled) return 'freeSession';
  if (params.event) return 'event';
  if (params.isInstant) return 'instant';
  return params.programName ? 'program' : 'session';
}
