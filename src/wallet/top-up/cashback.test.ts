import { cashbackOf } from './cashback';

const share = { type: 'PERCENTAGE', amount: 10, minEligibilityAmount: 100, maxEarningThreshold: 50 };
const sum = { type: 'FIXED', amount: 20, minEligibilityAmount: 100, maxEarningThreshold: 15 };

test.each([
  [share, 100, 10],
  [share, 600, 50],
  [share, 99, undefined],
  [{ ...share, amount: 7.5 }, 155, 11.63],
  [{ ...share, maxEarningThreshold: undefined }, 600, 60],
  [sum, 100, 15],
  [{ ...sum, amount: 0 }, 100, undefined],
])('%j earns, for %d riyals, %s', (offer, amount, cashback) => {
  expect(cashbackOf(amount, { ...offer, lifetimeExpirationMS: 0 })).toBe(cashback);
});
