import type { Data } from '../records';
import { statusOf, type Appointment } from './appointments';
import { consultantView } from './consultant-view';
import consultantsData from './consultants';
import { startOfDay } from './schedules';
import type { Reader } from './server';

const MINUTE = 60_000;

/** What an appointment says of its consultant: texts are in the language of the request. */
function partyOf(data: Data, reader: Reader, id: string) {
  const consultant = data(consultantsData).consultants.find(({ _id }) => _id === id);
  if (!consultant) return null;
  const view = consultantView(data, reader)(consultant);
  const { profile_image, profile_image_hash, typeId, workCountries, acceptedDuration, acceptedMethod } = view;
  const { name, cost, speciality } = view;
  return {
    _id: id,
    id,
    name,
    nameV2: name,
    profile_image,
    profile_image_hash,
    typeId,
    workCountries,
    acceptedDuration,
    acceptedMethod,
    cost,
    speciality,
  };
}

/** The times of a session as the records name them: a day in UTC and minutes of it. */
function timesOf({ start, duration }: Appointment) {
  if (start === undefined) return {};
  const day = startOfDay(start);
  const minute = (start - day) / MINUTE;
  return {
    dateV3: new Date(day).toISOString(),
    start_time: minute,
    startSlot: minute,
    endSlot: minute + duration,
    end_time: start + duration * MINUTE,
  };
}

/**
 * An appointment as the app's requests give it:
 *
 *   const show = appointmentView(data, request);
 *   return page(appointments.map(show), query);
 */
export const appointmentView = (data: Data, reader: Reader) => (appointment: Appointment) => {
  const { _id, uniqueID, type, duration, created_at, consultant, recommendation, more } = appointment;
  const times = timesOf(appointment);
  const status = statusOf(appointment);
  return {
    _id,
    id: _id,
    uniqueID,
    type,
    status,
    isV3: true,
    ...times,
    duration,
    created_at: new Date(created_at).toISOString(),
    ...(status === 'completed' && { completed_at: new Date(times.end_time!).toISOString() }),
    consultant: consultant ? partyOf(data, reader, consultant) : null,
    ...(recommendation && { perscription: { perscription: recommendation[reader.language] } }),
    ...more,
  };
};
