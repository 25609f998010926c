import { find, text, type Data } from '../records';
import { endOf, statusOf, type Appointment } from './appointments';
import { consultantView } from './consultant-view';
import consultantsData, { type Consultant } from './consultants';
import programsData from './programs';
import { startOfDay } from './schedules';
import type { Reader } from './server';

const MINUTE = 60_000;

/** What an appointment says of its consultant: texts are in the language of the request. */
function partyOf(data: Data, reader: Reader, consultant: Consultant) {
  const id = consultant._id;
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
function timesOf(appointment: Appointment) {
  const { start, duration } = appointment;
  if (start === undefined) return {};
  const day = startOfDay(start);
  const minute = (start - day) / MINUTE;
  return {
    dateV3: new Date(day).toISOString(),
    start_time: minute,
    startSlot: minute,
    endSlot: minute + duration,
    end_time: endOf(appointment),
  };
}

const TALK = text(
  'اكتب هنا ما لاحظته بين الجلستين، ولو كان سطرًا واحدًا.',
  'Write down here what you noticed between two sessions, a single line is enough.',
);

/** The program that a session belongs to, if any. */
function programOf(data: Data, id: string) {
  const { programs, subscriptions } = data(programsData);
  const subscription = subscriptions.find(({ sessions }) => sessions.flat().includes(id));
  if (!subscription) return {};
  const { _id, name } = find(programs, subscription.program);
  return { program: { _id, name, chatOpeningText: TALK }, progSubscription: subscription._id };
}

/** What the app hears about a session that it watches. */
export const liveStatus = (appointment: Appointment) => {
  const status = statusOf(appointment);
  const end = appointment.start && endOf(appointment);
  return {
    status,
    isFollowUp: Boolean(appointment.more.isFollowUp),
    end_time: end,
    ...(status === 'completed' && { completed_at: end }),
  };
};

/**
 * An appointment as the app's requests give it:
 *
 *   const show = appointmentView(data, request);
 *   return page(appointments.map(show), query);
 */
export const appointmentView = (data: Data, reader: Reader) => (appointment: Appointment) => {
  const { _id, uniqueID, type, duration, created_at, consultant, recommendation, more } = appointment;
  const party = data(consultantsData).consultants.find((one) => one._id === consultant);
  return {
    _id,
    id: _id,
    uniqueID,
    type,
    isV3: true,
    ...timesOf(appointment),
    duration,
    category: party?.speciality ?? 'Psychological',
    created_at: new Date(created_at).toISOString(),
    ...liveStatus(appointment),
    consultant: party ? partyOf(data, reader, party) : null,
    ...programOf(data, _id),
    ...(recommendation && { perscription: { perscription: recommendation[reader.language] } }),
    ...more,
  };
};
