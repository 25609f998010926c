import { signedInService } from '@/server/testing';
import { type PaymentScreenParams, recognise } from '@/shared/purchase';
import { sendPurchase, type Press } from './request-of';

const service = signedInService();
afterEach(() => jest.restoreAllMocks());

const slot = {
  dateValue: '2027-03-10T00:00:00.000Z',
  fromValue: 60,
  toValue: 105,
  complementaryDate: '2027-03-09',
};
const session = {
  consultant: { id: 'c', speciality: 'Psychological' },
  duration: { _id: 'd', duration: 45 },
  selectedPackage: { id: 'single', numberOfAppointments: 1 },
  slot,
};
const instant = { isInstant: true, price: '100.00', duration: 30, durationId: 'd', tag: 'FAMILY' };
const customeDate = { name: 'Sara', phone: '0500000000', nationalId: '1000000000', nationalIdVerified: true };
const order = { customeDate, branch: { _id: 'b' }, tests: [], package: { _id: 'p', price: 300 } };
const event = { event: { id: 'e', title: 'Sleep' }, price: 50 };
const cover = { insuranceCost: 30, coveredByInsurance: true, cchi: 'policy', adult: true };
const clinic = { mainClinic: 'main', subClinic: '' };

const press = (purchase: object, more: Partial<Press> = {}): Press => ({
  bought: recognise(purchase as PaymentScreenParams),
  totals: { cost: 100, discount: 0, vat: 15, total: 115, redeemed: 0, isHalvioPlusDiscount: false },
  method: 'card',
  chosenMethod: 'card',
  isWalletUsed: false,
  balance: 40,
  coupon: '',
  isInsuranceUsed: true,
  familyMember: '',
  initialAppointmentTag: null,
  clinic: { mainClinic: '', subClinic: '' },
  ...more,
});
const redeeming = { totals: { ...press(instant).totals, redeemed: 20 } };

type Sent = { path?: string; apiversion?: string; body: object; without?: string[] };

const cases: Record<string, [Press, Sent]> = {
  // 01:00 in Riyadh is the day before on the server.
  'one session, by card': [
    press(session, { clinic, initialAppointmentTag: 'FLOW_A', coupon: 'CALM50' }),
    {
      body: {
        type: 'scheduled',
        duration: 45,
        durationId: 'd',
        consultantId: 'c',
        category: 'Psychological',
        date: '2027-03-09T00:00:00.000Z',
        slot: 1320,
        complementaryDate: '2027-03-09',
        paymentMethod: 'card',
        promocode: 'CALM50',
        familyMember: '',
        mainClinic: 'main',
      },
      without: ['packageId', 'tag', 'subClinic', 'redeemPromoCodeCashback', 'coveredByInsurance'],
    },
  ],
  'a package for a son, from a plan and a sub-clinic': [
    press(
      {
        ...session,
        selectedPackage: { id: 'four', numberOfAppointments: 4 },
        consultantTreatmentPlan: 'plan',
        isGoldenWarranty: true,
      },
      {
        ...redeeming,
        familyMember: 'son',
        initialAppointmentTag: 'SELF_DEV',
        clinic: { ...clinic, subClinic: 'sub' },
      },
    ),
    {
      body: {
        packageId: 'four',
        familyMember: 'son',
        tag: 'SELF_DEV',
        subClinic: 'sub',
        consultantTreatmentPlan: 'plan',
        goldenWarranty: true,
        redeemPromoCodeCashback: true,
      },
      without: ['mainClinic', 'consultantRecommendation'],
    },
  ],
  'a session that moves to another consultant': [
    press(
      {
        ...session,
        transferredAppointment: 'former',
        consultantTreatmentPlan: 'additional-appointments',
      },
      { clinic, initialAppointmentTag: 'SELF_DEV' },
    ),
    {
      path: 'api/appointments-v3/transfer',
      body: { appointmentId: 'former', consultantRecommendation: true },
      without: ['tag', 'mainClinic', 'consultantTreatmentPlan'],
    },
  ],
  'a session that a consultant holds': [
    press({ ...session, appointmentId: 'held' }),
    {
      path: 'api/appointments-v3/delegations/held/accept',
      body: { consultantId: 'c' },
      without: ['appointmentId'],
    },
  ],
  'a session that the insurer covers': [
    press({ ...session, insuranceData: cover }),
    { body: { coveredByInsurance: true, cchi: 'policy', adult: true } },
  ],
  'the same one without the insurance': [
    press({ ...session, insuranceData: cover }, { isInsuranceUsed: false }),
    { body: {}, without: ['coveredByInsurance', 'cchi', 'adult'] },
  ],
  'the session of a program': [
    press(
      {
        program: { id: 'p', duration: 45, durationId: 'd', price: 500 },
        consultant: session.consultant,
        slot,
        programTreatmentPlanId: 'plan',
      },
      { initialAppointmentTag: 'FLOW_A' },
    ),
    {
      body: { isV3: true, programId: 'p', slot: 1320, tag: 'FLOW_A', consultantTreatmentPlan: 'plan' },
      without: ['promocode'],
    },
  ],
  'an instant session with Apple Pay for the rest': [
    press(instant, { method: 'wallet', isWalletUsed: true, initialAppointmentTag: 'FLOW_B' }),
    {
      body: {
        type: 'instant',
        isNewInstant: true,
        consultantGender: '',
        instantType: 'FAMILY',
        tag: 'FLOW_B',
        paymentMethod: 'halvioWallet',
        completePayment: 'wallet',
        applePaymentToken: { data: 'token' },
      },
      without: ['instantTestsDiscount', 'instantAppointmentText'],
    },
  ],
  'an instant session that the insurer covers': [
    press(
      { isInsuranceInstant: true, insuranceMedicalService: 's', insuranceData: { age: 30 }, cchi: 'policy' },
      { familyMember: 'son' },
    ),
    {
      body: {
        type: 'instant',
        category: 'Psychological',
        coveredByInsurance: true,
        insuranceMedicalService: 's',
        insuranceData: { age: 30 },
        cchi: 'policy',
      },
      without: ['familyMember'],
    },
  ],
  'the share of a follow-up': [
    press({ isInsuranceAppointment: true, slot, durationId: 'd', appointmentId: 'a', duration: 45 }),
    {
      path: 'api/appointments-v3/insurance/follow-up/pay',
      body: { slot: 1320, durationId: 'd', appointmentId: 'a' },
    },
  ],
  'laboratory tests in instalments': [
    press({ isZiridu: true, ziriduData: order }, { method: 'tabby' }),
    {
      path: 'api/ziridu/orders',
      body: { name: 'Sara', mobile: '0500000000', branch: 'b', package: 'p', paymentMethod: 'tabby' },
      without: ['tests', 'tabby', 'appointments', 'order'],
    },
  ],
  'laboratory tests that were ordered for the patient': [
    press({ isZiridu: true, ziriduData: { ...order, order: 'o', tests: [{ _id: 't' }] } }),
    { path: 'api/ziridu/orders/accept-delegation', body: { order: 'o', tests: ['t'] } },
  ],
  'laboratory tests of somebody who was verified after the form': [
    press(
      { isZiridu: true, ziriduData: { ...order, customeDate: { name: 'Sara', nationalId: '' } } },
      { verifiedId: '1012345678' },
    ),
    { path: 'api/ziridu/orders', body: { nationalId: '1012345678', nationalIdVerified: true } },
  ],
  'an event in instalments': [
    press(event, { ...redeeming, method: 'tamara', coupon: 'CALM50' }),
    {
      path: 'api/events/subscribe',
      apiversion: 'v5',
      body: { eventId: 'e', promocode: 'CALM50', paymentMethod: 'tamara', tamara: 'tamara' },
    },
  ],
  'a course, partly from the wallet': [
    press({ course: { _id: 'c' }, price: 50 }, { method: 'tabby', isWalletUsed: true }),
    {
      path: 'api/courses/pay',
      apiversion: 'v3',
      body: { courseId: 'c', paymentMethod: 'halvioWallet', completePayment: 'tabby' },
      without: ['tabby'],
    },
  ],
  'a membership, all from the wallet': [
    press(
      { isHalvioPlus: true, halvioPlusItem: { _id: 'plan' } },
      { method: 'halvioWallet', isWalletUsed: true },
    ),
    {
      path: 'api/halvio-plus',
      apiversion: 'v4',
      body: { planId: 'plan', paymentMethod: 'halvioWallet' },
      without: ['completePayment'],
    },
  ],
};

test.each(Object.entries(cases))('%s', async (_name, [pressed, sent]) => {
  const { path = 'api/appointments-v3', apiversion, body, without = [] } = sent;
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-180);
  await service.fail({ path, status: 200, body: {} });
  await sendPurchase(pressed, pressed.method === 'wallet' ? { data: 'token' } : undefined);
  const [request, more] = await service.requests(path);
  expect(request).toMatchObject({ method: 'POST', body, ...(apiversion && { headers: { apiversion } }) });
  for (const name of without) expect(request!.body).not.toHaveProperty(name);
  expect(more).toBeUndefined();
});
