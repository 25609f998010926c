import { type ComponentType, useState } from 'react';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { type AppointmentRecord, formatAppointment, type FormattedAppointment } from '@/foundation/store';
import { useRtl } from '@/foundation/language';
import { type CalendarEntry } from '@/platform/calendar';
import { useAppointmentById } from '@/server/appointments';
import { sessionEntry } from '@/shared/calendar-entry/session-entry';
import { useCalendarEntry } from '@/shared/calendar-entry/use-calendar-entry';
import { type BookingSuccessParams } from '../routes';
import { kindOf, type SuccessKind } from './success-kind';

export interface BookingSuccessProps {
  appointment: FormattedAppointment<AppointmentRecord> | undefined;
  appointmentLoading: boolean;
  retryAppointment?: () => void;
  /** Missing where nothing belongs into a calendar. */
  addToCalendar?: () => void;
  canAddToCalendar: boolean;
  calendarModal: ReturnType<typeof useCalendarEntry>['calendarModal'];
  errorModal: ReturnType<typeof useCalendarEntry>['errorModal'];
}

/** Events meet at the time of this device. */
function eventEntry({ event }: BookingSuccessParams): CalendarEntry | undefined {
  const { eventDate, eventTime } = event ?? {};
  const start = new Date(`${eventDate?.startDate}T${eventTime?.startTime}`);
  const end = new Date(`${eventDate?.endDate}T${eventTime?.endTime}`);
  return event && Number(start) <= Number(end) ? { title: event.title, start, end } : undefined;
}

const WITH_TIME: SuccessKind[] = ['session', 'program', 'freeSession'];

/** Gives the success screen its appointment, and what writes it into the patient's calendar. */
export const AppointmentBookingSuccessHOC = (Screen: ComponentType<BookingSuccessProps>) =>
  function AppointmentBookingSuccessWithData() {
    const params = useRouteParams<'booking-success-screen'>();
    const rtl = useRtl();
    const kind = kindOf(params);
    const { data, dataUpdatedAt, isFetching, isPaused, refetch } = useAppointmentById(params.appointmentId);
    const [openedAt] = useState(Date.now);
    // A session that was moved is still known with its old time.
    const isCurrent = Boolean(data) && dataUpdatedAt >= openedAt;
    const isLoading = isFetching && !isPaused;

    const { addToCalendar, ...calendar } = useCalendarEntry();
    const entry = kind === 'event' ? eventEntry(params) : data && isCurrent && sessionEntry(data);
    const belongsThere = kind === 'event' ? Boolean(entry) : WITH_TIME.includes(kind);
    return (
      <Screen
        appointment={data && formatAppointment(data, rtl)}
        appointmentLoading={isLoading}
        retryAppointment={params.appointmentId && !isCurrent && !isLoading ? () => void refetch() : undefined}
        addToCalendar={belongsThere ? () => void (entry && addToCalendar(entry)) : undefined}
        canAddToCalendar={Boolean(entry)}
        {...calendar}
      />
    );
  };
