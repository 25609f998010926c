import { type InfiniteData } from '@tanstack/react-query';
import { type AppointmentRecord } from '@/foundation/store';
import { asRecord } from '@/server/app-types';
import { queryClient } from '@/server/query';
import {
  appointmentsKey,
  closedAppointmentsKey,
  latestPendingAppointmentKey,
  ongoingAppointmentsKey,
  upcomingAppointmentsKey,
} from './keys';

const lists = [upcomingAppointmentsKey(), closedAppointmentsKey()];

/** A session that starts, ends or moves changes its place in every list. */
export function refreshAppointments() {
  const first = [ongoingAppointmentsKey(), appointmentsKey(), latestPendingAppointmentKey()];
  for (const queryKey of [...lists, ...first]) {
    void queryClient.invalidateQueries({ queryKey });
  }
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
