/** What can stand at the lower edge of home, the most pressing first. */
const cards = [
  'running',
  'vain',
  'laboratory',
  'held',
  'program',
  'sessions',
  'more',
  'group',
  'profile',
  'next',
  'promo',
  'survey',
] as const;

export type HomeCard = (typeof cards)[number];

/** What each card would show. Nothing to show is `null` or `false`; `undefined` is an answer still to come. */
export type CardContents = Record<HomeCard, unknown>;

/**
 * The one card that is shown. As long as the patient `canWait`, no card comes up that a more pressing one may replace
 * a moment later.
 */
export function chooseCard(contents: CardContents, canWait: boolean): HomeCard | undefined {
  const first = cards.find((card) => contents[card] || (canWait && contents[card] === undefined));
  return first && contents[first] ? first : undefined;
}
