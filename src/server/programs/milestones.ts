/*
 * Turns the stages of a program into what a screen shows: count labels, a date label, and copies
 * of the stages in one language. The count labels add up over the stages and give null for a count
 * of zero. `modifyMilestones` passes each stage through `inLanguage`, which picks the texts of one
 * language and works out the progress. A missing list is treated as an empty one.
 */
import { type LanguageCode, strings } from '@/foundation/strings';
import { type CountForms, countLabel, formatDate, momentOf } from '@/foundation/text';
import { type MilestoneRecord } from './milestone-record';

type Stages<Stage> = readonly Stage[] | null | undefined;

const worded = (count: number, forms: CountForms) => (count > 0 ? countLabel(count, forms) : null);
/**
 * Stages with 2 and 3 sessions give 5. A missing list gives 0, which `worded` turns into null.
 */
const sumOf = <Stage>(stages: readonly Stage[] | null | undefined, countOf: (stage: Stage) => number) =>
  (stages ?? []).reduce((sum, stage) => sum + countOf(stage), 0);

/** "3 stages", or nothing if there are none. The next three are like this. */
export const getMilestonesLabel = (stages: readonly unknown[] | null | undefined) =>
  worded(stages?.length ?? 0, {
    one: strings.oneMileStone,
    two: strings.twoMilestones,
    few: strings.milestones,
    many: strings.milestones2,
  });

export const getSessionsLabel = (stages: Stages<{ appointmentsCount: number }>) =>
  worded(
    sumOf(stages, ({ appointmentsCount }) => appointmentsCount),
    {
      one: strings.oneSession,
      two: strings.twoSessions,
      few: strings.sessions,
      many: strings.sessions2,
    },
  );

export const getQuizzesLabel = (stages: Stages<{ quizzes: readonly unknown[] }>) =>
  worded(
    sumOf(stages, ({ quizzes }) => quizzes.length),
    {
      one: strings.oneExercise,
      two: strings.twoExercises,
      few: strings.exercises,
      many: strings.exercises2,
    },
  );

export const getMeditationsLabel = (stages: Stages<{ audio: readonly unknown[] }>) =>
  worded(
    sumOf(stages, ({ audio }) => audio.length),
    {
      one: strings.oneMeditationSession,
      two: strings.towMeditationSession,
      few: strings.meditationSessions,
      many: strings.meditationSessions2,
    },
  );

/** "07 Mar 2024 - 02:30 pm", or nothing for a session that has no day yet. */
export function getDateLabel(date: string | number, minutes: number, lang?: LanguageCode) {
  const day = momentOf(date);
  // Minutes are turned into milliseconds first: 870 become 52,200,000, which is 02:30 pm if the
  // day starts at midnight.
  return day === undefined ? '' : formatDate(day + minutes * 60_000, 'DD MMM YYYY - hh:mm a', lang);
}

function inLanguage(stage: MilestoneRecord, lang: LanguageCode) {
  // Sessions tell their state in `status`. The flag made from it lets them be counted together
  // with quizzes and recordings, which bring their own `completed`.
  const appointments = stage.appointments.map((session) => ({
    ...session,
    dateLabel: getDateLabel(session.date, session.time, lang),
    completed: session.status === 'completed',
  }));
  const quizzes = stage.quizzes.map((entry) => ({
    ...entry,
    quiz: { ...entry.quiz, name: entry.quiz.name[lang] },
  }));
  const audio = stage.audio.map((entry) => ({
    ...entry,
    name: entry.name[lang],
    track: { ...entry.track, title: entry.track.title[lang] },
  }));
  const items = [...appointments, ...quizzes, ...audio];
  const done = items.filter(({ completed }) => completed).length;
  // With 2 of 3 items done, 66.67 is rounded to 67 and gives 0.67. A stage without items gets 0,
  // since 0 / 0 would be NaN.
  return {
    ...stage,
    name: stage.name[lang],
    appointments,
    quizzes,
    audio,
    /** From 0 to 1, in hundredths. */
    progress: items.length ? Math.round((done * 100) / items.length) / 100 : 0,
  };
}

/** A stage as screens show it: in one language, with what the patient has done of it. */
export type ShownMilestone = ReturnType<typeof inLanguage>;

/**
 * The default language is read at each call, so a change of language shows in the next result.
 */
export const modifyMilestones = (
  stages: readonly MilestoneRecord[] | null | undefined,
  lang: LanguageCode = strings.getLanguage(),
): ShownMilestone[] => (stages ?? []).map((stage) => inLanguage(stage, lang));
