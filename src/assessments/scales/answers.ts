import { type AppAction, type RootState } from '@/foundation/store/root-reducer';
import { type Fields } from '@/server/app-types';
import { type Choice, type Question } from './contents';

/** Where the answers to a measure are kept while it is taken. */
export interface ScaleAnswers {
  slice: keyof RootState;
  /** What was stored for a question. */
  answerTo: (answers: Fields, question: Question) => unknown;
  give: (question: Question, choice: Choice) => AppAction;
  /** Fills the slice with answers that were kept elsewhere. */
  fill: (answers: Fields) => AppAction;
  reset: AppAction;
  /** For the measures that keep their score beside the answers. */
  noteTotal?: (total: number) => AppAction;
}

/** The names of actions are put together here, and the store's types know only whole ones. */
const action = (type: string, payload?: unknown) => ({ type, payload }) as AppAction;

/** Each question has a field and an action of its own. */
export const namedAnswers = (slice: keyof RootState, setter: string, reset: string): ScaleAnswers => ({
  slice,
  answerTo: (answers, { key }) => answers[key] ?? undefined,
  give: ({ key }, { value }) => action(setter + key, value),
  fill: (answers) => action(`${setter}all`, answers),
  reset: action(reset),
  noteTotal: (total) => action(`${setter}total`, total),
});

/** One map for all answers. A choice with a key of its own takes the place of the question's other choices. */
export const openAnswers = (slice: keyof RootState, name: string): ScaleAnswers => ({
  slice,
  answerTo: (answers, { key, choices }) =>
    choices.some((choice) => choice.key)
      ? choices.map((choice) => answers[choice.key ?? key]).find(Boolean)
      : answers[key],
  give: ({ key, choices }, choice) => {
    const others = choices.flatMap((other) => (other !== choice && other.key) || []);
    const payload = { key: choice.key ?? key, value: choice.value };
    return action(`set-${name}-value`, others.length ? { ...payload, keysToRemove: others } : payload);
  },
  fill: (answers) => action(`set-${name}-all`, answers),
  reset: action(`reset-${name}-data`),
});

/** A map for each part of the measure. */
export const factorAnswers = (slice: keyof RootState, name: string): ScaleAnswers => ({
  slice,
  answerTo: (answers, { key, factor = '' }) => (answers[factor] as Fields | undefined)?.[key],
  give: ({ key, factor }, { value }) => action(`set-${name}-value`, { [name]: factor, key, value }),
  fill: (answers) => action(`set-${name}-all`, answers),
  reset: action(`reset-${name}-data`),
});

/** Which of its choices answers the question so far. */
export function chosenOf({ answerTo }: ScaleAnswers, answers: Fields, question: Question) {
  const answer = answerTo(answers, question);
  return question.choices.find(({ key, value, codes }) =>
    key ? Boolean(answers[key]) : value === answer || codes?.includes(String(answer)),
  );
}
