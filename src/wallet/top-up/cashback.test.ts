import { readCashbackOffer } from '@/server/wallet';
import { cashbackOf } from './cashback';

test.each([
  [{ type: 'PERCENTAGE', amount: 10, minEligibilityAmount: 100, maxEarningThreshold: 50 }, 100, 10],
  [{ type: 'PERCENTAGE', amount: 10, minEligibilityAmount: 100, maxEarningThreshold: 50 }, 600, 50],
  [{ type: 'PERCENTAGE', amount: 10, minEligibilityAmount: 100, maxEarningThreshold: 50 }, 99, undefined],
  [{ type: 'PERCENTAGE', amount: 7.5 }, 155, 11.63],
  [{ type: 'FIXED', amount: 20, minEligibilityAmount: 100, maxEarningThreshold: 15 }, 100, 15],
  [{ type: 'FIXED', amount: 20 }, 100, 20],
  [{ type: 'FIXED', amount: 0, minEligibilityAmount: 100 }, 100, undefined],
])('%j earns, for %d riyals, %s', (offer, amount, cashback) => {
  expect(cashbackOf(amount, readCashbackOffer(offer))).toBe(cashback);
});
