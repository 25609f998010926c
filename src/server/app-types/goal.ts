import { asLocalText, asRecord, type LocalText, localText } from './read';

/** What a program or a course is to bring. */
export type Goal = { title: LocalText; subTitle: LocalText };

export function readGoal(value: unknown): Goal {
  const { title, subTitle } = asRecord(value);
  return { title: asLocalText(title), subTitle: asLocalText(subTitle) };
}

export const shownGoal = ({ title, subTitle }: Goal) => ({
  title: localText(title),
  subTitle: localText(subTitle),
});
