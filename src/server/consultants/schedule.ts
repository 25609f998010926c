import {
  convertScheduleToLocal,
  type LocalSchedule,
  type MinuteRange,
  type ScheduleDay,
  wordSchedule,
} from '@/foundation/schedule';
import { timeZone } from '@/foundation/time-zone';
import { asList, asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { mapped } from '@/server/failures';
import { queryKey, extendResult, keyOf, useServerQuery } from '@/server/query';
import { readDuration } from './consultant-record';

/** The lengths of session; with a consultant those that this consultant offers. */
export async function getDurationsApi(consultantId?: string) {
  const address = consultantId ? path`v2.0/api/duration?consultantId=${consultantId}` : 'v2.0/api/duration';
  return asList((await mapped(http.get<unknown>(address))).data, readDuration);
}

/** The id of the length with so many minutes, or nothing. */
export async function getDurationId(minutes: number | string) {
  const durations = asList((await http.get<unknown>('v2.0/api/duration')).data, readDuration);
  return durations.find(({ duration }) => duration === Number(minutes))?._id;
}

function readDay(value: unknown): ScheduleDay {
  const { date, ranges } = asRecord(value);
  return {
    date: asText(date),
    slots: asList(ranges, (entry) => {
      const { range, complementaryDate, complementaryRange } = asRecord(entry);
      return {
        range: range as MinuteRange,
        complementaryDate: complementaryDate as string | undefined,
        complementaryRange: complementaryRange as MinuteRange | undefined,
      };
    }),
  };
}

const DAY = 86_400_000;

/**
 * The server's days are those of UTC. So the first night of a month here, or its last evening west of
 * Greenwich, belongs to a server's day outside the month.
 */
function serverWindow(startDate?: string | null, endDate?: string | null) {
  const ahead = (bound: string) => -new Date(bound).getTimezoneOffset();
  const moved = (bound: string, days: number) =>
    new Date(Date.parse(bound) + days * DAY).toISOString().replace('.000Z', 'Z');
  return {
    startDate: startDate && ahead(startDate) > 0 ? moved(startDate, -1) : startDate,
    endDate: endDate && ahead(endDate) < 0 ? moved(endDate, 1) : endDate,
  };
}

/** The free slots in the time of this device, or nothing when there is none. */
export async function getSchedule(
  consultantId: string,
  durationId: string,
  endDate?: string | null,
  startDate?: string | null,
): Promise<LocalSchedule | undefined> {
  const { data } = await http.get<unknown>('v2.0/api/consultant-busy-schedules/available-dates', {
    params: { duration: durationId, consultant: consultantId, ...serverWindow(startDate, endDate) },
  });
  const schedule = convertScheduleToLocal(asList(asRecord(data).availableDates, readDay));
  return Object.keys(schedule).length ? schedule : undefined;
}

/** The id comes first: alone, it makes the key of all known free times of the consultant. */
export const consultantScheduleKey = (
  consultantId: string,
  durationId?: string | null,
  endDate?: string | null,
  startDate?: string | null,
  zone?: string,
) => queryKey(consultantId, durationId, endDate, startDate, zone);

/** Without free slots the query fails, with no days to show. */
export function useConsultantSchedule(
  durationId?: string | null,
  consultantId?: string | null,
  endDate?: string | null,
  startDate?: string | null,
) {
  const consultant = consultantId ?? '';
  const result = useServerQuery({
    // Times that were read in another time zone are those of another clock.
    queryKey: consultantScheduleKey(consultant, durationId, endDate, startDate, timeZone.get()),
    // If there are no slots, this gives nothing, which counts as a failure.
    queryFn: () => getSchedule(consultant, durationId ?? '', endDate, startDate) as Promise<LocalSchedule>,
    enabled: Boolean(durationId && consultant),
    retry: false,
    notifyOnChangeProps: 'all',
    select: wordSchedule,
  });
  return extendResult(result, {
    /** If the server has no slots left, earlier ones don't count any more. */
    get data() {
      return result.isError ? undefined : result.data;
    },
    get arrayData() {
      return result.isError ? [] : Object.keys(result.data ?? {});
    },
  });
}

const durationsKey = keyOf('durations');

export const useGetDurations = (enabled?: boolean) =>
  useServerQuery({
    queryKey: durationsKey(),
    queryFn: () => getDurationsApi(),
    enabled: enabled !== false,
  });

export const useGetDurationsByConsultantId = (consultantId?: string) =>
  useServerQuery({
    queryKey: durationsKey(consultantId || -1),
    queryFn: () => getDurationsApi(consultantId),
  });
