/*
 * Makes up opinions about a subject, takes in new ones from patients, and sorts items by price,
 * rating or subscribers. Made-up and real opinions have the same shape, so counting and sorting
 * treat them alike.
 */
import { fail } from '../answers';
import { fields } from '../fields';
import { choices } from '../pictures/chance';
import { idOf, newId, text, type Text } from '../records';
import { REVIEWERS } from './consultant-names';
import type { Patient } from './server';

/** What somebody says about a program, an event or a course, in the language in which they wrote it. */
export type Opinion = {
  _id: string;
  patient: { name: string };
  rate: number;
  comment: string;
  createdAt: string;
  adminReply?: { name: Text; text: string; createdAt: string };
};

const DAY = 86_400_000;
const TEAM = text('فريق هالفيو', 'Halvio team');
/**
 * Repeats act as weights: of 14 entries 9 are fives, 3 are fours, and there is one three and one
 * two.
 */
const STARS = [5, 5, 5, 4, 5, 5, 4, 5, 3, 5, 4, 5, 5, 2];

/**
 * Needs a list for every number in STARS, since the one for the drawn rate is used without a
 * check.
 */
const COMMENTS: Record<number, string[]> = {
  5: [
    'كنت أظن أن الأمر لا يُحل، ثم وجدت خطوات بسيطة أرجع إليها كل يوم.',
    'محتوى هادئ ومرتب، ولا يثقل عليك بالمصطلحات.',
    'Short, clear and kind. I went through it twice.',
    'أكثر ما أعجبني أن الأمثلة تشبه حياتنا.',
    'شعرت لأول مرة أني لست وحدي.',
  ],
  4: [
    'مفيد جدًا، وتمنيت لو كان فيه تمارين أكثر.',
    'Good examples. The second half is the best part.',
    'أحتاج إلى إعادته مرة أخرى حتى يثبت.',
  ],
  3: ['البداية عامة قليلًا، ثم يصبح أوضح.', 'جيد، لكنه أقصر مما توقعت.'],
  2: ['توقعت مساحة أكبر للأسئلة.'],
};
const REPLY = 'شكرًا لملاحظتك. أضفنا وقتًا للأسئلة، ويسعدنا أن تجرّب من جديد.';

/** Newest first. The same subject always gets the same ones. */
export function opinionsOf(subject: string, most: number): Opinion[] {
  const { oneOf, between } = choices(`opinions ${subject}`);
  // In days. It grows by at least half a day per opinion, which is what puts the newest first.
  let age = between(0.5, 6);
  // Between half of the most and all of it: 10 gives 5 to 10 opinions.
  return Array.from({ length: Math.round(between(most / 2, most)) }, (_, at) => {
    const rate = oneOf(STARS);
    age += between(0.5, 14);
    // Counted from now, so the dates move on while the opinions stay the same. A reply comes 0.4
    // days after its opinion, still in the past because the first opinion is at least a day old.
    const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();
    return {
      _id: idOf(`opinion ${subject}`, at),
      patient: { name: oneOf(REVIEWERS).ar },
      rate,
      comment: oneOf(COMMENTS[rate]!),
      createdAt: daysAgo(age),
      ...(rate < 3 && { adminReply: { name: TEAM, text: REPLY, createdAt: daysAgo(age - 0.4) } }),
    };
  });
}

export const withStars = (opinions: Opinion[], stars: number) =>
  opinions.filter(({ rate }) => rate === stars).length;

/** Reads a patient's own opinion from a request. */
export function opinionFrom(body: Record<string, unknown>, { name = '' }: Patient): Opinion {
  const { rate, comment } = fields(body, { rate: 'number', comment: 'text' });
  // Whole numbers only: 4.5 is refused just as 0 and 6 are.
  if (![1, 2, 3, 4, 5].includes(rate)) fail(400, { err: { errors: [{ msg: 'rate must be 1 to 5' }] } });
  return { _id: newId(), patient: { name }, rate, comment, createdAt: new Date().toISOString() };
}

type Sorted = { opinions: Opinion[]; price: number; subscribers: number };

/** Sorts programs and courses as the patient has chosen. Without a choice they stay as they are. */
export function inOrder<Item extends Sorted>(items: Item[], query: URLSearchParams): Item[] {
  // Dividing by 1 when there are no opinions gives 0 instead of NaN, so unrated items sort last.
  const mean = ({ opinions }: Sorted) =>
    opinions.reduce((sum, { rate }) => sum + rate, 0) / (opinions.length || 1);
  const price = query.get('sortByPrice');
  // Price goes before the other choices, and any value but "ASC" means dearest first. Sorting
  // makes a copy, so the caller's list keeps its order.
  if (price) return items.toSorted((a, b) => (price === 'ASC' ? a.price - b.price : b.price - a.price));
  if (query.get('sortByRate') === 'true') return items.toSorted((a, b) => mean(b) - mean(a));
  if (query.get('sortBySubscriptions') === 'true') {
    return items.toSorted((a, b) => b.subscribers - a.subscribers);
  }
  // This is the caller's own array, not a copy, so changing the result would change the source.
  return items;
}
