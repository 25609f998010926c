import { useEffectEvent, useLayoutEffect } from 'react';
import { type Fields } from '@/server/app-types';
import { sentRelative } from '@/server/patient';
import { useDraft } from '@/shared/drafts';
import { type CaseStudyRelative } from '../case-study/types';

/** What was answered in a questionnaire and isn't saved yet. */
type Draft = {
  answers: Fields;
  /** What was stored for each answer when the patient gave it. */
  from?: Fields;
  /** What went out last, whether or not the server's reply came. */
  sent?: Fields;
  /** The page on which the patient was last. */
  page?: string;
  /** A relative who is being entered and isn't in the answers yet. */
  relative?: CaseStudyRelative;
};

const nothing: Draft = {
  answers: {},
  from: undefined,
  sent: undefined,
  page: undefined,
  relative: undefined,
};

const isRelative = (value: unknown) => typeof value === 'object' && value !== null;

/** For comparing: relatives get new ids with each save, and names of relations change with the language. */
const plain = (value: unknown) =>
  JSON.stringify(
    Array.isArray(value) ? value.map((one) => (isRelative(one) ? sentRelative(one) : one)) : value,
  );

const isSame = (one: unknown, other: unknown) => plain(one ?? '') === plain(other ?? '');

/** Leaves out answers that were stored since, on another device for instance: the stored ones hold. */
const newest = ({ answers, from, sent }: Draft, stored: Fields): Fields =>
  Object.fromEntries(
    Object.entries(answers).filter(
      ([key]) =>
        !from || isSame(from[key], stored[key]) || (sent && key in sent && isSame(sent[key], stored[key])),
    ),
  );

/**
 * The draft of one questionnaire about one person. `stored` is what was known of them when it opened. `given`
 * also knows the answers that came since the last drawing.
 */
export function useAnswers(name: string, stored: Fields) {
  const [draft, change, current] = useDraft(name, nothing);
  const given = () => newest(current(), stored);
  const drop = () => change(nothing);

  // The patient left while the answers were being sent. Once they are stored, the draft can go.
  const beginAnew = useEffectEvent(() => {
    const isStored = Object.entries(given()).every(([key, answer]) => isSame(answer, stored[key]));
    if (current().sent && isStored) drop();
  });
  useLayoutEffect(() => beginAnew(), []);

  return {
    ...draft,
    answers: newest(draft, stored),
    given,
    note(added: Fields) {
      const answers = { ...given(), ...added };
      change({ answers, from: Object.fromEntries(Object.keys(answers).map((key) => [key, stored[key]])) });
    },
    notePage: (page: string) => change({ page }),
    noteRelative: (relative?: CaseStudyRelative) => change({ relative }),
    /** For a save: gives a function that lays the draft over the answers that are stored by then. */
    send() {
      change({ sent: given() });
      const sent = current();
      return (present: Fields) => newest(sent, present);
    },
    drop,
  };
}
