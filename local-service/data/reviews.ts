/*
 * Builds the reviews of a consultant: a drawn list of ready-made ones, and a single record from
 * what a patient writes. Both take the same shape, with each text under two languages and an empty
 * set of likes by patients, so callers can treat the two kinds alike.
 */
import { choices } from '../pictures/chance';
import { idOf, newId, type Text } from '../records';
import { REVIEWERS } from './consultant-names';
import { ADMIN_REPLY, REVIEWS } from './consultant-texts';
import type { Patient } from './server';

const DAY = 86_400_000;

/** A review is in the language of its writer. The other text is the translation. */
export type Review = {
  id: string;
  language: keyof Text;
  name: Text;
  details: Text;
  rate: number;
  created_at: number;
  /** Likes of people who aren't patients of this service. */
  likes: number;
  likedBy: Set<string>;
  adminReply?: { name: Text; text: Text; createdAt: number };
};

/**
 * Repeats act as weights in the draw: 5 fills twelve of the twenty places, 2 and 1 one each. A
 * value added here needs its own texts in REVIEWS.
 */
const STARS = [5, 5, 5, 5, 5, 5, 5, 4, 4, 4, 5, 5, 3, 4, 5, 5, 2, 5, 3, 1];

/** A patient's own. Reviews show the first name only. */
export function newReview(
  { name = '' }: Patient,
  { rate, details }: { rate: number; details: string },
): Review {
  // A missing name is '' by now, and splitting that still gives one part, so the result is '' and
  // not undefined.
  const shown = name.split(' ')[0]!;
  return {
    id: newId(),
    language: /[؀-ۿ]/.test(details) ? 'ar' : 'en',
    name: { ar: shown, en: shown },
    details: { ar: details, en: details },
    rate,
    created_at: Date.now(),
    likes: 0,
    likedBy: new Set(),
  };
}

/** Newest first. */
export function reviewsOf(consultant: string): Review[] {
  const { oneOf, between, isTrue } = choices(`reviews ${consultant}`);
  const count = isTrue(0.1) ? 0 : Math.round(between(2, 34));
  // In days. It grows before each review is dated, which alone makes the list newest first: ages
  // of 3, 10 and 12 days come out in that order.
  let age = between(0.5, 12);
  return Array.from({ length: count }, (_, at) => {
    const rate = oneOf(STARS);
    age += between(0.5, 21);
    const created_at = Math.round(Date.now() - age * DAY);
    const team = { ar: 'فريق هالفيو', en: 'Halvio team' };
    return {
      id: idOf(`review ${consultant}`, at),
      language: isTrue(0.85) ? 'ar' : 'en',
      name: oneOf(REVIEWERS),
      details: oneOf(REVIEWS[rate]!),
      rate,
      created_at,
      likes: Math.round(between(0, rate * 3)),
      likedBy: new Set<string>(),
      ...(rate <= 2 && { adminReply: { name: team, text: ADMIN_REPLY, createdAt: created_at + 2 * DAY } }),
    };
  });
}
