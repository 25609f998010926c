import { type CardContents, chooseCard, type HomeCard } from './choose-card';

const order: HomeCard[] = [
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
];
const contents = (value: (card: HomeCard) => unknown) =>
  Object.fromEntries(order.map((card) => [card, value(card)])) as CardContents;

test('the most pressing card stands alone, and the next one follows when it goes', () => {
  const there = new Set(order);
  const shown = order.map((card) => {
    const chosen = chooseCard(
      contents((one) => there.has(one)),
      false,
    );
    there.delete(card);
    return chosen;
  });
  expect(shown).toEqual(order);
  expect(
    chooseCard(
      contents(() => null),
      true,
    ),
  ).toBeUndefined();
});

test.each([
  ['a plan that may still come keeps the next session back for a moment', 'sessions', true, undefined],
  ['… and no longer', 'sessions', false, 'next'],
  ['what would come after it keeps nothing back', 'promo', true, 'next'],
] as const)('%s', (_case, asked, canWait, chosen) => {
  const known = contents((card) => (card === asked ? undefined : card === 'next'));
  expect(chooseCard(known, canWait)).toBe(chosen);
});
