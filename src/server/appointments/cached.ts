import { type InfiniteData, replaceEqualDeep } from '@tanstack/react-query';
import { type AppointmentRecord, store } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { asRecord } from '@/server/app-types';
import { queryClient } from '@/server/query';
import { type SessionRecord } from './appointment-record';
import {
  appointmentKey,
  appointmentsKey,
  closedAppointmentsKey,
  latestPendingAppointmentKey,
  ongoingAppointmentsKey,
  upcomingAppointmentsKey,
} from './keys';
import { getAppointmentById } from './requests';

const lists = [upcomingAppointmentsKey(), closedAppointmentsKey()];

/** A session that starts, ends or moves changes its place in every list. */
export function refreshAppointments() {
  const first = [ongoingAppointmentsKey(), appointmentsKey(), latestPendingAppointmentKey()];
  for (const queryKey of [...lists, ...first]) {
    void queryClient.invalidateQueries({ queryKey });
  }
}

/** Milliseconds in which nothing is read twice: a push reads an appointment, as does the screen it opens. */
const JUST_READ = 5000;

/** Whether the appointment was read a moment ago. */
export const isJustRead = (appointmentId: string) =>
  Date.now() - (queryClient.getQueryState(appointmentKey(appointmentId))?.dataUpdatedAt ?? 0) < JUST_READ;

/** Reads an appointment as it is now, for the screens that show it too. */
export async function readAnew(appointmentId: string): Promise<SessionRecord> {
  const record = await getAppointmentById(appointmentId);
  queryClient.setQueryData(appointmentKey(appointmentId), record);
  const shown = store.getState().currentAppointment.appointment;
  // Any change would draw the whole chat again, so the store only gets real ones.
  if (replaceEqualDeep(shown, { ...shown, ...record }) !== shown) {
    store.dispatch(updateCurrentAppointment(appointmentId, record));
  }
  return record;
}

type Pages = InfiniteData<{ data?: unknown[] }>;

/** Lets the cards know of a rating at once, without loading the lists again. */
export function keepRating(appointmentId: string, rate: NonNullable<AppointmentRecord['rate']>) {
  const rated = (value: unknown) => {
    const record = asRecord(value);
    return (record._id ?? record.id) === appointmentId ? { ...record, rate } : value;
  };
  for (const queryKey of lists) {
    queryClient.setQueriesData<Pages>(
      { queryKey },
      (entry) =>
        entry && { ...entry, pages: entry.pages.map((page) => ({ ...page, data: page.data?.map(rated) })) },
    );
  }
}
