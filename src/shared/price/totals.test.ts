import { type PaymentScreenParams, recognise } from '@/shared/purchase';
import { type PriceParts, type Totals, totalsOf } from './totals';

const nothingChosen: PriceParts = {
  memberPercent: 0,
  isTaxExempt: false,
  isInsuranceUsed: true,
  codeValue: 0,
  referralBalance: 0,
  isWalletUsed: false,
  cashbackBalance: 0,
};

type Consultant = NonNullable<Extract<PaymentScreenParams, { selectedPackage: object }>['consultant']>;

const session = (
  costValue: Consultant['costValue'],
  minutes: number,
  numberOfAppointments = 1,
  discount = 0,
  more: object = {},
  consultant: Partial<Consultant> = {},
) =>
  ({
    consultant: { id: 'c', costValue, ...consultant },
    duration: { _id: 'd', id: 'd', duration: minutes },
    selectedPackage: { id: 'p', numberOfAppointments, discount, additionalDiscount: 5 },
    ...more,
  }) as unknown as PaymentScreenParams;

const params = (purchase: object) => purchase as PaymentScreenParams;
const instant = (more: object = {}) => params({ isInstant: true, price: '100.00', duration: 30, ...more });
const tests = (ziriduData: object) => params({ isZiridu: true, ziriduData });
const course = params({ price: 200, course: { _id: 'c' } });
const plan = { consultantTreatmentPlan: 'p' };
const company = { organizationId: 'o' };

const cases: Record<string, [PaymentScreenParams, Partial<PriceParts>, Partial<Totals>]> = {
  'a package': [session(200, 45, 4, 10), {}, { cost: 600, discount: 60, vat: 81, total: 621 }],
  'one session has no package discount': [session(200, 45, 1, 10), {}, { cost: 150, discount: 0 }],
  'the offer of a treatment plan': [session(200, 60, 4, 10, plan), {}, { discount: 120 }],
  'that offer after its end': [
    session(200, 60, 4, 10, { ...plan, isOfferExpired: true }),
    {},
    { discount: 80 },
  ],
  'an employer pays its part of one session, however many there are': [
    session(200, 60, 4, 0, company, { employeeCostValue: '150' }),
    { memberPercent: 20 },
    { cost: 800, discount: 50, isHalvioPlusDiscount: false },
  ],
  // The booking sheet has shown 223.13.
  'a member pays what the booking sheet has shown': [
    session(350, 45),
    { memberPercent: 15 },
    { cost: 262.5, discount: 39.37, isHalvioPlusDiscount: true },
  ],
  'a member gets the larger discount, not both': [
    session(200, 60, 4, 25),
    { memberPercent: 20 },
    { discount: 200, isHalvioPlusDiscount: false },
  ],
  'no member price with half-price consultants': [
    session(200, 60, 1, 0, {}, { canOffer50PercentDiscount: true }),
    { memberPercent: 20 },
    { discount: 0, isHalvioPlusDiscount: false },
  ],
  'a session that the membership pays for': [session(0, 45), { memberPercent: 15 }, { cost: 0, total: 0 }],
  'a session that moves to another consultant': [
    session(200, 60, 1, 0, { transferredAppointment: 'a' }),
    {},
    { cost: 0, total: 0 },
  ],
  'the share of an insured session': [
    session(200, 60, 1, 0, { insuranceData: { insuranceCost: 35.5 } }),
    { memberPercent: 20 },
    { cost: 35.5, discount: 0, vat: 5.33, total: 40.83 },
  ],
  'the same session without the insurance': [
    session(200, 60, 1, 0, { insuranceData: { insuranceCost: 35.5 } }),
    { isInsuranceUsed: false },
    { cost: 200 },
  ],

  'an unknown price is no free session': [session(undefined, 60), {}, { cost: undefined }],
  'nor is an unknown length': [
    session(200, 60, 1, 0, { duration: undefined }),
    { memberPercent: 20 },
    { cost: undefined },
  ],
  'nor a share that nobody knows yet': [
    session(200, 60, 1, 0, { insuranceData: { coveredByInsurance: true } }),
    {},
    { cost: undefined },
  ],
  'nor a consultant without a price for employees': [session(200, 60, 1, 0, company), {}, { discount: 0 }],
  'but employees may pay nothing': [
    session(200, 60, 1, 0, company, { employeeCostValue: '0' }),
    {},
    { discount: 200, total: 0 },
  ],
  'nor an order without tests': [tests({ tests: [] }), {}, { cost: undefined }],

  'tests in a package': [
    tests({ package: { _id: 'p', price: 300 }, tests: [{ originalCost: 120 }, { originalCost: 80 }] }),
    {},
    { cost: 300 },
  ],
  'single tests': [tests({ tests: [{ originalCost: 120 }, { originalCost: 80.1 }] }), {}, { cost: 200.1 }],
  'the offer for an instant session': [instant({ instantTestsDiscount: true }), {}, { discount: 15 }],
  'membership goes before that offer': [
    instant({ instantTestsDiscount: true }),
    { memberPercent: 20 },
    { cost: 100, discount: 20, isHalvioPlusDiscount: true },
  ],
  'a program for a member': [
    params({ program: { price: 500 } }),
    { memberPercent: 15 },
    { discount: 75, vat: 63.75 },
  ],
  'a course has one price for all': [course, { memberPercent: 15 }, { discount: 0, total: 230 }],

  'a verified citizen pays no tax': [session(200, 60), { isTaxExempt: true }, { vat: 0, total: 200 }],
  'but everybody does on a course': [course, { isTaxExempt: true }, { vat: 30 }],
  'no tax on cashback that the wallet pays with': [
    session(200, 60),
    { isWalletUsed: true, cashbackBalance: 50 },
    { vat: 22.5, total: 222.5 },
  ],
  'nor less than none': [
    session(200, 60),
    { isWalletUsed: true, cashbackBalance: 500 },
    { vat: 0, total: 200 },
  ],

  'a code that is worth more than the purchase': [
    session(20, 60),
    { codeValue: 30 },
    { discount: 20, vat: 0, total: 0 },
  ],
  'cashback fills what the code leaves': [
    session(40, 60),
    { codeValue: 10, referralBalance: 50 },
    { discount: 40, redeemed: 30, total: 0 },
  ],
};

test.each(Object.entries(cases))('%s', (_name, [purchase, parts, expected]) => {
  const totals = totalsOf(recognise(purchase), { ...nothingChosen, ...parts });
  expect(totals).toMatchObject(expected);
  if (totals.cost !== undefined) {
    expect(totals.total).toBeCloseTo(totals.cost - totals.discount + totals.vat, 6);
  }
});
