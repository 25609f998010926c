import { useEffect, useState } from 'react';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { type Fields } from '@/server/app-types';
import { type Scale } from './catalogue';

/** What the store holds of a measure now: a reply or a second tap may be newer than what is drawn. */
export const currentAnswers = ({ answers }: Scale) => store.getState()[answers.slice] as Fields;

/**
 * The answers to a measure while its screen is open. `left` holds those that come back after a reload, or
 * after a phone has ended the app. Measures ask about these weeks: with older answers the result wouldn't be true.
 */
export function useKeptAnswers(scale: Scale) {
  const name = `answers of ${scale.kind}`;
  const dispatch = useAppDispatch();
  const answers = useAppSelector((state) => state[scale.answers.slice]) as Fields;
  const [left] = useState(() => leftUnsaved<Fields>(name, A_DAY));
  useEffect(() => {
    if (left) dispatch(scale.answers.fill(left));
  }, [left, dispatch, scale]);
  useUnsaved(name, answers);
  return { answers, left };
}
