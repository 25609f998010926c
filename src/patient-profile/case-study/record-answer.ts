import { type AnswerKind, type CaseStudyRelative } from './types';

const isRelative = (value: unknown): value is CaseStudyRelative =>
  typeof value === 'object' && value !== null;

function changedRelatives(list: CaseStudyRelative[], value: unknown) {
  if (!isRelative(value)) return list.filter(({ id }) => id !== value);
  const isKnown = list.some(({ id }) => id === value.id);
  return isKnown ? list.map((entry) => (entry.id === value.id ? value : entry)) : [...list, value];
}

/** What an answer becomes: a relative joins the list or, given by its id, leaves it; one of several is turned over. */
export function recordedAnswer(current: unknown, value: unknown, kind: AnswerKind): unknown {
  const list: unknown[] = Array.isArray(current) ? current : [];
  if (kind === 'new-member') return changedRelatives(list as CaseStudyRelative[], value);
  if (kind !== 'mcq') return value;
  return list.includes(value) ? list.filter((entry) => entry !== value) : [...list, value];
}
