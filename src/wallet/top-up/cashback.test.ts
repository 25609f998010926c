import { cashbackOf, getDurationLabel, offered } from './cashback';

const share = { type: 'PERCENTAGE', amount: 10, minEligibilityAmount: 100, maxEarningThreshold: 50 };
const sum = { type: 'FIXED', amount: 20, minEligibilityAmount: 100, maxEarningThreshold: 15 };

test.each([
  [share, 100, 10, '10%'],
  [share, 600, 50, '50 ريال'],
  [share, 99, undefined, undefined],
  [{ ...share, amount: 7.5 }, 155, 11.63, '7.5%'],
  [{ ...share, maxEarningThreshold: undefined }, 600, 60, '10%'],
  [sum, 100, 15, '15 ريال'],
  [{ ...sum, amount: 0 }, 100, undefined, undefined],
])('%j earns, for %d riyals, %s, and promises %s', (offer, amount, cashback, words) => {
  const current = { ...offer, lifetimeExpirationMS: 0 };
  expect(cashbackOf(amount, current)).toBe(cashback);
  if (words) expect(offered(amount, current)).toBe(words);
});

test.each([
  [59, '', ''],
  [5400, '1 hour& 30 minutes', 'ساعة واحدة و30 دقيقة'],
  [90_000, '1 day& 1 hour', 'يوم واحد وساعة واحدة'],
  [86_400 + 119.6, '1 day& 2 minutes', 'يوم واحد ودقيقتان'],
  [3 * 86_400 + 2 * 3600 + 180, '3 days& 2 hours& 3 minutes', '3 أيام وساعتان و3 دقائق'],
  [2_592_000, '30 days', '30 يوم'],
])('%d seconds in words', (seconds, english, arabic) => {
  expect([getDurationLabel(seconds, false), getDurationLabel(seconds, true)]).toEqual([english, arabic]);
});
