/*
 * Provides the moods and reasons to choose from, and a history of mood records for one patient.
 * The times of the records are worked out once, when the module loads, and the records are then
 * made from them by cycling through moods, reasons and notes. Nothing is random, so only the dates
 * differ between runs.
 */
import { picture } from '../pictures/picture';
import { defineData, idOf, text } from '../records';
import { PATIENT_ID } from './server';
import { subCategories } from './specialities';

export type StoredMood = {
  _id: string;
  patient: string;
  mood: string;
  /** Milliseconds. */
  date: number;
  reason?: string;
  description?: string;
};

/**
 * The rank steers the rest: below 0 a mood shows recommendations and waits 2 days, otherwise
 * neither. Each mood takes two neighbouring subcategories, so mood 1 gets those at 1 and 2. Ids
 * follow the position, so reordering moves them to other moods.
 */
const moods = [
  { name: text('رائع', 'Great'), rank: 1 },
  { name: text('جيد', 'Good'), rank: 1 },
  { name: text('عادي', 'All right'), rank: 0 },
  { name: text('حزين', 'Sad'), rank: -1 },
  { name: text('سيئ', 'Bad'), rank: -1 },
].map(({ name, rank }, at) => ({
  _id: idOf('mood', at),
  name,
  rank,
  image: { url: picture('mood', at).file, blur_hash: picture('mood', at).blurHash },
  subCategories: subCategories.slice(at, at + 2).map(({ _id }) => _id),
  showRecommendations: rank < 0,
  recommendationText: text(
    'قد يخفف عنك الحديث مع من يفهم. اخترنا لك ما يناسب يومك.',
    'Talking to somebody who understands may help. We have chosen what suits your day.',
  ),
  minDaysToAppear: rank < 0 ? 2 : 0,
}));

const reasons = [
  text('العمل', 'Work'),
  text('العائلة', 'Family'),
  text('الأصدقاء', 'Friends'),
  text('الصحة', 'Health'),
  text('النوم', 'Sleep'),
  text('الدراسة', 'Studies'),
  text('الطقس', 'The weather'),
  text('لا أعرف', 'I don’t know'),
].map((name, at) => ({
  _id: idOf('mood reason', at),
  name,
  image: picture('square', `reason${at}`).url,
  activeImage: picture('square', `reason${at}active`).url,
}));

/**
 * An undefined entry makes a record without a description.
 */
const notes = [undefined, 'يوم طويل، لكنه مضى.', undefined, 'مشيت مساءً وتحسّنت.'];

/** Records of yesterday, the day before and so on. There is none for today, and one for every earlier day. */
const LAST_WEEK = [1, 3, 0, 1, 2, 0];
/**
 * Together with the 6 days above this makes 44 days and 7 + 38 = 45 records.
 */
const FURTHER_DAYS = 38;
/** Includes noon, where "am" becomes "pm" and which is often written wrong. */
const TIMES = [
  [9, 30],
  [12, 5],
  [21, 45],
] as const;

/**
 * Stepping by calendar days keeps the clock time when daylight saving changes. A day below 1 runs
 * into the month before: on the 3rd, 5 days ago is day -2, the 28th of a month of 30 days.
 */
const timeOf = (daysAgo: number, [hour, minute]: readonly [number, number]) =>
  new Date(new Date().setHours(hour, minute, 0, 0)).setDate(new Date().getDate() - daysAgo);

/**
 * Index 0 means yesterday, hence the 1 added. Days run backwards, but times within a day run
 * forwards, so the list isn't strictly newest first.
 */
const times = [...LAST_WEEK, ...Array.from({ length: FURTHER_DAYS }, () => 1)].flatMap((count, day) =>
  TIMES.slice(0, count).map((time) => timeOf(day + 1, time)),
);

export default defineData(() => ({
  moods,
  reasons,
  records: times.map((date, at): StoredMood => {
    // Steps of 7 among 5 moods give 0, 2, 4, 1, 3, so all of them occur before any repeats.
    const description = notes[at % notes.length];
    return {
      _id: idOf('mood record', at),
      patient: PATIENT_ID,
      mood: moods[(at * 7) % 5]!._id,
      date,
      reason: reasons[at % reasons.length]!._id,
      ...(description ? { description } : undefined),
    };
  }),
  /** Days on which the recommendations were shown. */
  shown: new Set<string>(),
}));
