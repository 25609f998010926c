import { sumOf } from '@/foundation/text';
import { type SessionPackage } from '@/server/consultants';
import { type BookedSession, calculatePackageDiscount, sessionCost } from './session-cost';

const sessions = (numberOfAppointments: number, discount?: number, additionalDiscount?: number) =>
  ({ numberOfAppointments, discount, additionalDiscount }) as SessionPackage;
const plan = { consultantTreatmentPlan: 'p' };

// Sheet and checkout round at different places: see the cases in booking/sheet, and keep both.
test.each<[number | string, number, SessionPackage, Partial<BookedSession>, number]>([
  ['350', 45, sessions(3, 15), {}, 669.37],
  ['250', 50, sessions(2, 10), {}, 374.99],
  ['300', 45, sessions(4, 12.5), {}, 787.5],
  ['300', 45, sessions(4, 10, 5), plan, 765],
  ['300', 45, sessions(4, 10, 5), { ...plan, isOfferExpired: true }, 810],
  ['300', 45, sessions(1, 10), {}, 225],
  [0, 45, sessions(1), {}, 0],
])(
  '%s an hour, %s minutes, %j with %j is %s before tax',
  (costValue, minutes, selectedPackage, rest, net) => {
    const duration = { _id: 'd', id: 'd', duration: minutes };
    const session = { costValue, selectedPackage, duration, ...rest };
    expect(sumOf(sessionCost(session)!, -calculatePackageDiscount(session))).toBe(net);
  },
);

test('an unknown price is no free session', () => {
  expect(
    sessionCost({ costValue: undefined, selectedPackage: sessions(1), duration: undefined }),
  ).toBeUndefined();
});
