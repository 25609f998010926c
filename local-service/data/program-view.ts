/*
 * Shapes programs and subscriptions into what a reader receives. Both views take the data and the
 * reader first and return a function for one record, which can be handed to map. The subscription
 * view joins the plan of the program with the patient's own appointments and finished exercises,
 * and contains the program view of the same program.
 */
import { find, text, type Data } from '../records';
import appointmentsData, { statusOf } from './appointments';
import { pictureOf } from './consultant-view';
import consultantsData from './consultants';
import favouritesData, { isMarked } from './favourites';
import programsData, { type Program, type ProgramSubscription } from './programs';
import { startOfDay } from './schedules';
import type { Reader } from './server';

const MINUTE = 60_000;
/**
 * For file names and hashes, which are the same in both languages but are expected as a text.
 */
const inBoth = (word: string) => text(word, word);

/** A program as lists give it: with every text in both languages. */
export const programView =
  (data: Data, { visitor }: Reader) =>
  (program: Program) => {
    const { _id, name, price, oldPrice, duration, mileStone, hasTivraContent, subscribers } = program;
    const { file, blurHash } = program.picture();
    return {
      _id,
      name,
      price,
      oldPrice,
      duration,
      mileStone,
      hasTivraContent,
      distinctSubscribersCount: subscribers,
      image: { url: inBoth(file), blur_hash: inBoth(blurHash) },
      ...(program.hasFilm && { video: { url: inBoth(`program-${_id}.mp4`) } }),
      isFav: isMarked(data(favouritesData), visitor, 'program', _id),
    };
  };

/** A program that a patient has joined, and what they have done of it. */
export const subscriptionView = (data: Data, reader: Reader) => (subscription: ProgramSubscription) => {
  const { _id, programPrice, rate, sessions, done, consultant } = subscription;
  const { appointments } = data(appointmentsData);
  const program = find(data(programsData).programs, subscription.program);
  const leader = find(data(consultantsData).consultants, consultant);

  // Plan and bookings are matched by the position of the stage. A subscription may list fewer
  // stages than its program, even none, and the rest then show no appointments.
  const mileStone = program.mileStone.map(({ appointmentsCount: _count, ...stage }, at) => ({
    ...stage,
    appointments: (sessions[at] ?? []).map((id) => {
      const appointment = find(appointments, id);
      const { uniqueID, start } = appointment;
      // Splits the start into a day and the minutes since it began: 14.5 hours after startOfDay
      // gives 870. Without a start, both fields are left out.
      const day = start && startOfDay(start);
      return {
        appointmentId: id,
        uniqueID,
        status: statusOf(appointment),
        ...(day && { date: new Date(day).toISOString(), time: (start - day) / MINUTE }),
      };
    }),
    quizzes: stage.quizzes.map((quiz) => ({ quiz, completed: done.has(quiz._id) })),
    audio: stage.audio.map((audio) => {
      const listened = done.has(audio._id);
      return { ...audio, listened, completed: listened };
    }),
  }));
  const booked = mileStone.flatMap((stage) => stage.appointments);
  // The total comes from the plan, not from the bookings: stages of 2, 2 and 1 give 5, even if
  // only four are booked.
  return {
    _id,
    programPrice,
    rate,
    program: programView(data, reader)(program),
    consultant: { _id: consultant, nameV2: leader.nameV2, ...pictureOf(leader) },
    mileStone,
    totalAppointmentsCount: program.mileStone.reduce((sum, stage) => sum + stage.appointmentsCount, 0),
    finishedAppointmentsCount: booked.filter(({ status }) => status === 'completed').length,
  };
};
