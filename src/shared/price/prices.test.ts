import { offerPrice } from '@/appointments/offers/plan-offer';
import { type PagedConsultant, readConsultant } from '@/server/consultants';
import { asCardItem } from '@/shared/consultant-card/card-item';
import { priceOf as cardPrice } from '@/shared/consultant-card/PriceLine';
import { type PaymentScreenParams } from '@/shared/purchase';
import { calculateCost, insuredShare, shareWithoutTax } from './session-price';
import { firstTotal } from './totals';

type Case = {
  /** The price of 60 minutes. */
  cost: number | string;
  minutes: number;
  /** The number of sessions, and the discounts of the package and of a treatment plan in percent. */
  package?: [count: number, discount: number, additionalDiscount?: number];
  memberPercent?: number;
  isOfferExpired?: boolean;
  canOffer50PercentDiscount?: boolean;
};

/** The price on each screen that shows one, without tax. */
function pricesOf({ cost, minutes, memberPercent = 0, canOffer50PercentDiscount = false, ...session }: Case) {
  const [numberOfAppointments, discount, additionalDiscount] = session.package ?? [1, 0];
  const selectedPackage = { id: 'p', countLabel: '', numberOfAppointments, discount, additionalDiscount };
  const duration = { _id: 'd', id: 'd', duration: minutes };
  const isOfferExpired = Boolean(session.isOfferExpired);
  const isHalvioPlusSubscribed = memberPercent > 0;
  const buyer = { isHalvioPlusSubscribed, amount: memberPercent, canOffer50PercentDiscount };

  const record = readConsultant({ _id: 'c', cost, canOffer50PercentDiscount }) as PagedConsultant;
  const item = asCardItem(record, 'en', { amount: memberPercent, hasFreeSession: false });
  const plan = { _id: 'p', consultant: { _id: 'c', cost }, appointmentsDuration: minutes };
  const purchase = {
    consultant: { id: 'c', costValue: cost, canOffer50PercentDiscount },
    duration,
    selectedPackage,
    isOfferExpired,
    consultantTreatmentPlan: 'p',
  } as PaymentScreenParams;
  return {
    // Cards only show the price of one half hour.
    ...(minutes === 30 && !session.package && { card: Number(cardPrice(item).amount) }),
    sheet: calculateCost({
      ...buyer,
      cost,
      selectedPackage,
      duration,
      isFromTreatmeentPlan: true,
      isOfferExpired,
      halvioPlusSubscriptionPresentage: memberPercent,
    }),
    offer: offerPrice(selectedPackage, plan, buyer, isOfferExpired).price,
    checkout: firstTotal(purchase, { memberPercent, isTaxExempt: true }),
  };
}

test.each<[string, Case, number, checkout?: number]>([
  ['half an hour', { cost: 155, minutes: 30 }, 77.5],
  ['half an hour of a member', { cost: 155, minutes: 30, memberPercent: 15 }, 65.88],
  [
    'where members pay half like everybody',
    { cost: 155, minutes: 30, memberPercent: 15, canOffer50PercentDiscount: true },
    77.5,
  ],
  ['a price that is a text', { cost: '250', minutes: 50 }, 208.33],
  ['a session that the membership pays for', { cost: 0, minutes: 45 }, 0],
  ['a package', { cost: 300, minutes: 30, package: [4, 10] }, 540],
  ['a package with half a percent', { cost: 300, minutes: 45, package: [4, 12.5] }, 787.5],
  ['the offer of a plan', { cost: 300, minutes: 45, package: [4, 10, 5] }, 765],
  ['the same after its end', { cost: 300, minutes: 45, package: [4, 10, 5], isOfferExpired: true }, 810],
  [
    'a member with more than the package',
    { cost: 300, minutes: 45, package: [4, 10, 5], memberPercent: 20 },
    720,
  ],
  [
    'a member with less than the package',
    { cost: 300, minutes: 45, package: [4, 10, 5], memberPercent: 5 },
    810,
  ],
  ['no package for one session', { cost: 300, minutes: 45, package: [1, 0, 5] }, 225],
  ['a package of odd sums', { cost: 250, minutes: 50, package: [2, 10] }, 374.99],
  // Here they differ: like the server, checkout takes the package's discount off the unrounded price.
  ['a package that ends on half a halala', { cost: 350, minutes: 45, package: [3, 15] }, 669.38, 669.37],
])('card, sheet, offer and checkout name the same price: %s', (_name, session, price, checkout = price) => {
  const { card = price, ...prices } = pricesOf(session);
  expect({ card, ...prices }).toEqual({ card: price, sheet: price, offer: price, checkout });
});

test('there is no price until everything is chosen', () => {
  const unknown = { cost: undefined, selectedPackage: undefined, duration: undefined };
  expect(calculateCost(unknown)).toBe('');
});

test('in the sheet an employee pays the employer’s price, whatever the membership', () => {
  const duration = { _id: 'd', id: 'd', duration: 45 };
  const selectedPackage = { id: 'p', countLabel: '', numberOfAppointments: 1 };
  const member = { isHalvioPlusSubscribed: true, halvioPlusSubscriptionPresentage: 20 };
  expect(calculateCost({ cost: 300, selectedPackage, duration, organizationId: 'o', ...member })).toBe(225);
});

test('an insured patient pays a share up to a limit, and the tax is taken out of it', () => {
  const shareUpTo = (maxAmountPaidByPatient: number) =>
    insuredShare(75, { patientShare: 20, maxAmountPaidByPatient });
  expect([shareUpTo(75), shareUpTo(10)]).toEqual([15, 10]);
  expect([115, 57.5, 100].map((share) => shareWithoutTax(share, 15))).toEqual([100, 50, 86.96]);
});
