import { type SessionPackage } from '@/server/consultants';
import { calculateCost, type SheetPrice } from './calculate-cost';

const sessions = (numberOfAppointments: number, discount?: number, additionalDiscount?: number) =>
  ({ numberOfAppointments, discount, additionalDiscount }) as SessionPackage;
const member = (percent: number) => ({
  isHalvioPlusSubscribed: true,
  halvioPlusSubscriptionPresentage: percent,
});
const plan = { isFromTreatmeentPlan: true };

// Sheet and checkout round at different places: see the cases in checkout/cost, and keep both.
test.each<[number | string, number, SessionPackage, Partial<SheetPrice>, number]>([
  ['300', 45, sessions(1), {}, 225],
  ['300', 30, sessions(4, 10), {}, 540],
  ['300', 45, sessions(1), member(20), 180],
  ['300', 45, sessions(4, 10), member(20), 720],
  ['300', 45, sessions(4, 10, 5), plan, 765],
  ['300', 45, sessions(4, 10, 5), { ...plan, isOfferExpired: true }, 810],
  ['300', 45, sessions(4, 10, 5), { ...plan, ...member(5) }, 810],
  ['300', 60, sessions(2, 50), { ...member(20), canOffer50PercentDiscount: true }, 300],
  ['300', 45, sessions(1), { ...member(20), organizationId: 'o' }, 225],
  ['250', 50, sessions(1), {}, 208.33],
  ['350', 45, sessions(3, 15), {}, 669.38],
  ['300', 45, sessions(4, 12.5), {}, 787.5],
  ['0', 45, sessions(1), {}, 0],
])('%s an hour, %s minutes, %j with %j is %s in the sheet', (cost, minutes, selectedPackage, rest, price) => {
  const duration = { _id: 'd', id: 'd', duration: minutes };
  expect(calculateCost({ cost, selectedPackage, duration, ...rest })).toBe(price);
});

test('there is no price while something is still to be chosen', () => {
  expect(calculateCost({ cost: '300', selectedPackage: sessions(1), duration: undefined })).toBe('');
});
