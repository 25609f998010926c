import { CommonActions } from '@react-navigation/native';
import { act, cleanup, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { http } from '@/server/client';
import { getPackages } from '@/server/consultants';
import { getEventsAPI } from '@/server/events';
import { savePatient } from '@/server/patient';
import { getInsuranceEligibility, getInsuranceList } from '@/server/insurance';
import { getProgramConsultants, getPrograms } from '@/server/programs';
import { getRedeemableCashback } from '@/server/wallet';
import { type PaymentState } from '../payment-context';
import { aCourse, aSession, doing, paymentScreen } from './testing';

const { service, container, now, open, press, sent } = paymentScreen();

const costly = ({ canOffer50PercentDiscount }: { canOffer50PercentDiscount: boolean }) =>
  !canOffer50PercentDiscount;

const aPackage = async (more: object = {}) => {
  const packages = await getPackages(false);
  const selectedPackage = packages.find(({ numberOfAppointments }) => numberOfAppointments > 1);
  return { ...(await aSession(costly)), selectedPackage, ...more };
};

async function anInstant(more: object = {}) {
  const { duration } = await aSession();
  const headers = { 'app-version': 'v6' };
  const { data } = await http.get('api/app-settings', { headers });
  const { tag, price } = data.instantAppointmentsTypes[1];
  const session = { duration: 45, durationId: duration._id, sessionMethods: ['VIDEO'], tag };
  return { isInstant: true, price: ((price * 45) / 60).toFixed(2), ...session, ...more };
}

async function aProgram() {
  const { data } = await getPrograms();
  const { _id: id, price, name, duration: minutes } = data!.find((program) => program.price)!;
  const led = await getProgramConsultants(id);
  const isLeading = ({ _id }: { _id: string }) => led.data!.some(({ consultant }) => consultant._id === _id);
  const { consultant, slot, duration } = await aSession(isLeading, minutes);
  return { program: { id, name, price, duration: minutes, durationId: duration._id }, consultant, slot };
}

async function anEvent() {
  const { data } = await getEventsAPI(undefined, 1);
  const { _id: id, cost } = data!.find((event) => event.cost && !event.isSubscribed)!;
  return { event: { id, title: 'Sleep', consultants: [] }, price: cost };
}

async function aPlan() {
  const { data } = await http.get('v2.0/api/halvio-plus-plans');
  const [plan] = data.data;
  return { isHalvioPlus: true, price: plan.price.newPrice, halvioPlusItem: { _id: plan._id } };
}

async function someTests(nationalId = '') {
  const { data } = await http.get('v2.0/api/ziridu/packages');
  const { _id, price } = data.data[0];
  const customeDate = { name: 'Sara', phone: '0500000000', nationalId };
  return { isZiridu: true, ziriduData: { package: { _id, price }, branch: { _id: 'b' }, customeDate } };
}

async function aPolicy() {
  const { _id: cchi } = (await getInsuranceList(1)).data![0]!;
  const { patientShare, maxAmountPaidByPatient } = await getInsuranceEligibility(cchi);
  const shareOf = (price: number) => Math.min(maxAmountPaidByPatient!, (price * patientShare!) / 100);
  return { cchi, shareOf };
}

async function anInsuredInstant() {
  const { cchi, shareOf } = await aPolicy();
  const { data } = await http.get('v2.0/api/insurance/medical-services?payerId=p');
  const { _id: insuranceMedicalService, price } = data.data[2];
  return {
    isInsuranceInstant: true,
    price: shareOf(price),
    insuranceMedicalService,
    insuranceData: {},
    cchi,
  };
}

async function anInsuredSession() {
  const { cchi, shareOf } = await aPolicy();
  const session = await aSession(costly, 15);
  const insuranceCost = shareOf(session.consultant.costValue / 4);
  return { ...session, insuranceData: { insuranceCost, coveredByInsurance: true, cchi, adult: true } };
}

type Who = Parameters<typeof service.session>[0];
type Choose = (state: PaymentState) => unknown;
const nothing: Choose = () => {};
const verified = () => savePatient({ nationalIdVerified: true });
const redeem: Choose = async (state) =>
  state.redeemReferralBalance((await getRedeemableCashback()).remaining);
const withWallet: Choose = (state) => state.setIsWalletToggleEnabled(true);

// The two have rules of their own for a price, and no patient may find a difference.
test.each<[string, Who, () => Promise<object>, Choose]>([
  ['a session', 'later', () => aSession(), nothing],
  ['a session with a code', 'later', () => aSession(), (state) => state.applyCoupon('CALM50')],
  ['a session with cashback', 'running', () => aSession(), redeem],
  ['a package, partly from the wallet', 'running', () => aPackage(), withWallet],
  ['a package from a treatment plan', 'later', () => aPackage({ consultantTreatmentPlan: 'plan' }), nothing],
  ['a session of a member', 'member', () => aSession((one) => costly(one) && !one.isHalvioPlus), nothing],
  ['a package of a member', 'member', () => aPackage({ consultantTreatmentPlan: 'plan' }), nothing],
  [
    'a session through an employer',
    'later',
    async () => ({ ...(await aSession((one) => one.employeeCost > 0)), organizationId: 'o' }),
    nothing,
  ],
  ['a session of a verified citizen', 'later', () => aSession(), verified],
  ['an instant session on offer', 'later', () => anInstant({ instantTestsDiscount: true }), nothing],
  ['an instant session of a member', 'member', () => anInstant(), nothing],
  ['an instant session that the insurer covers', 'running', anInsuredInstant, nothing],
  ['a session that the insurer covers', 'running', anInsuredSession, nothing],
  ['a program', 'later', aProgram, nothing],
  ['a program of a member', 'member', aProgram, nothing],
  ['an event of a verified citizen', 'later', anEvent, verified],
  ['a course of a verified citizen', 'later', aCourse, verified],
  ['a membership of a verified citizen', 'later', aPlan, verified],
  ['laboratory tests', 'later', () => someTests(), nothing],
  ['laboratory tests of a verified citizen whose number can’t be read', 'later', () => someTests(), verified],
])(
  'the bank asks for what the screen shows, and paying it leads on: %s',
  async (_name, who, purchase, choose) => {
    store.dispatch({ type: 'auth-user', payload: await service.session(who) });
    await open(await purchase());
    await doing(() => choose(now()));
    const {
      total,
      wallet,
      isWalletToggleEnabled,
      isInstant,
      isInsuranceInstant,
      isHalvioPlus,
      insuranceData,
    } = now();
    expect(total).toBeGreaterThan(0);
    await press('card');
    expect(now().payment.error).toBe('');
    const { data: page } = await http.get<string>(now().payment.paymentLink);
    const asked = Number(/<h1>([\d.]+) SAR/.exec(page)?.[1]);
    expect(asked).toBeCloseTo(total - (isWalletToggleEnabled ? wallet.data! : 0), 6);

    await http.postForm(now().payment.paymentLink, { outcome: 'paid' });
    if (isInstant || isInsuranceInstant) {
      await waitFor(() => expect(now().isSuccessInstanceAppointment).toBe(true));
      expect(now().instantAppointmentId).toBeTruthy();
    } else {
      const success = insuranceData.coveredByInsurance ? 'insuranceRequestStatus' : 'booking-success-screen';
      const end = isHalvioPlus ? 'new-consultants-screen' : success;
      await waitFor(() => expect(container.getCurrentRoute()?.name).toBe(end));
    }
  },
);

test('tests for somebody else go out with that person’s number, also when the patient’s own is verified', async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('insured') });
  await open(await someTests('1122334455'));
  await press('card');
  const [order] = await service.requests('api/ziridu/orders');
  expect(order!.body).toMatchObject({ name: 'Sara', nationalId: '1122334455' });
  expect(order!.body).not.toHaveProperty('nationalIdVerified');
});

test('a plan’s additional discount is gone once its offer has ended, also at checkout', async () => {
  const discountUntil = async (offerEndsAt: number) => {
    await open(await aPackage({ consultantTreatmentPlan: 'plan', offerEndsAt }));
    const { discount } = now();
    cleanup();
    return discount;
  };
  expect(await discountUntil(Date.now() - 1000)).toBeLessThan(await discountUntil(Date.now() + 60_000));
});

test('the first press after such an offer has ended only says that the total is new', async () => {
  await open(await aPackage({ consultantTreatmentPlan: 'plan', offerEndsAt: Date.now() + 600_000 }));
  const { total } = now();
  // Not before checkout is there, however long it takes to open.
  act(() => container.dispatch(CommonActions.setParams({ offerEndsAt: Date.now() + 100 })));
  await waitFor(() => expect(now().total).toBeGreaterThan(total));
  await press('card');
  expect(now()).toMatchObject({ isTotalNew: true, payment: { error: '' } });
  expect(await sent('api/appointments-v3')).toBe(0);
  await press('card');
  expect(now().isTotalNew).toBe(false);
  expect(await sent('api/appointments-v3')).toBe(1);
});
