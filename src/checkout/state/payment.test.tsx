import { StackActions } from '@react-navigation/native';
import { onlineManager } from '@tanstack/react-query';
import { cleanup, waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { type AlertButton, showAlert } from '@/platform/alert';
import { askForApplePay } from '@/platform/apple-pay';
import { appointmentsApi, getAppointmentById, getMyAppointmentsCount } from '@/server/appointments';
import { payForCourse } from '@/server/checkout';
import { http } from '@/server/client';
import { getCourseById } from '@/server/courses';
import { familyMembersKey } from '@/server/family';
import { NotifService } from '@/server/notifications';
import { queryClient } from '@/server/query';
import { signOutOfFirebase } from '@/server/realtime';
import { getWallet, walletKey } from '@/server/wallet';
import { renderIn } from '@/ui-kit/testing';
import { EarlierPayments } from '@/shell/navigation/EarlierPayments';
import { insureAgain } from './kept-choices';
import { aCourse, aSession, doing, paymentScreen } from './testing';

jest.mock('@/platform/alert', () => ({ ...jest.requireActual('@/platform/alert'), showAlert: jest.fn() }));
jest.mock('@/platform/apple-pay', () => ({ canPayWithApple: async () => true, askForApplePay: jest.fn() }));

const { service, container, now, open, press, sent } = paymentScreen();
const patientId = () => store.getState().auth.user!.user.id;
const present = () => container.getCurrentRoute();
const payOnPage = (outcome: string) => http.postForm(now().payment.paymentLink, { outcome });
const isPaid = () => waitFor(() => expect(present()?.name).toBe('booking-success-screen'));

test('a session from the wallet is booked at once, for the sum on the screen', async () => {
  store.dispatch(setAppointmentTag({ appointmentTag: 'SELF_DEV' }));
  await open(await aSession());
  const [before, count, total] = [now().wallet.data!, await getMyAppointmentsCount(patientId()), now().total];
  expect(total).toBeGreaterThan(0);
  await press('halvioWallet');
  expect(present()).toMatchObject({
    name: 'booking-success-screen',
    params: { price: total, appointmentsCount: 1, appointmentTime: expect.stringMatching(/^Monday • \d\d:/) },
  });
  expect(before - (await getWallet(patientId()))).toBeCloseTo(total, 2);
  expect(await getMyAppointmentsCount(patientId())).toBe(count + 1);
  expect(store.getState().appointmentTag.appointmentTag).toBeNull();
});

test('another time for the same session leaves person, code, wallet and way to pay as they were; any other purchase starts afresh', async () => {
  const insuranceData = { coveredByInsurance: true, insuranceCost: 35, cchi: 'policy' };
  const session = { ...(await aSession()), insuranceData };
  const reopen = async (purchase: object) => {
    await doing(() => container.goBack());
    await doing(() => container.dispatch(StackActions.push('payment-screen', purchase)));
    await waitFor(() => expect(now().isTotalOpen).toBe(false));
  };
  // The insurance is for the mother alone.
  const chosen = {
    familyMember: 'son',
    isInsured: false,
    isWalletToggleEnabled: true,
    paymentMethod: 'tabby',
  };
  await open(session);
  await doing(async () => {
    now().setInsuranceUsageToggleEnabled(false);
    now().setFamilyMember('son');
    now().setIsWalletToggleEnabled(true);
    now().setPaymentMethod('tabby');
    await now().applyCoupon('CALM50');
  });
  expect(now()).toMatchObject({ ...chosen, realCoupon: 'CALM50' });

  // Nobody has to buy the membership that is offered here.
  const plan = { isHalvioPlus: true, price: 299, halvioPlusItem: { _id: 'gold' } };
  await doing(() => container.dispatch(StackActions.push('payment-screen', plan)));
  await doing(() => container.goBack());

  const later = { ...session, slot: { ...session.slot, dateLabel: 'Tuesday' } };
  await reopen(later);
  expect(now()).toMatchObject({ ...chosen, formerCoupon: 'CALM50', realCoupon: '' });
  insureAgain();
  await reopen(later);
  expect(now().isInsured).toBe(true);
  await reopen({ ...later, selectedPackage: { ...session.selectedPackage, numberOfAppointments: 2 } });
  const afresh = {
    familyMember: '',
    isInsured: true,
    isWalletToggleEnabled: false,
    paymentMethod: 'card',
    formerCoupon: '',
  };
  expect(now()).toMatchObject(afresh);
  // Also when the former one is bought after all.
  await reopen(later);
  expect(now()).toMatchObject(afresh);
});

test('nothing is booked for somebody who has been taken out of the family', async () => {
  const again = await aSession();
  await open({ ...again, familyMember: 'son' });
  expect(now().familyMember).toBe('son');
  cleanup();
  await open({ ...again, familyMember: 'cousin' });
  await waitFor(() => expect(now().familyMember).toBe(''));
});

test('whoever the session is for can be chosen again, though the family can’t be read', async () => {
  await service.fail({ path: 'v2.0/api/family-members', status: 403 });
  await open({ ...(await aSession()), familyMember: 'son' });
  await waitFor(() => expect(now().familyMembersData).toHaveLength(1));
  await doing(() => now().setFamilyMember(''));
  expect(now()).toMatchObject({ familyMember: '', familyMembersData: [{ _id: 'son' }] });
});

test('a list of the family from before the connection broke takes nobody out', async () => {
  const again = await aSession();
  await open(again);
  await waitFor(() => expect(now().familyMembersData).toHaveLength(1));
  cleanup();
  void queryClient.invalidateQueries({ queryKey: familyMembersKey(), refetchType: 'none' });
  onlineManager.setOnline(false);
  await open({ ...again, familyMember: 'daughter' });
  await doing(() => {});
  expect(now().familyMember).toBe('daughter');
  onlineManager.setOnline(true);
  queryClient.getQueryCache().onOnline();
  await waitFor(() => expect(now().familyMember).toBe(''));
});

test.each([
  ['from the wallet, once the free sessions are used up', 'halvioWallet', 0, { freeAppointmentsCount: 4 }],
  ['at the bank, once the membership has ended', 'card', 20, { expired: true }],
] as const)('nobody pays a total before it was seen: %s', async (_case, method, amount, change) => {
  const plan = { sessions: 4 };
  const usage = { amount, expired: false, freeAppointmentsCount: 3, subscriptionId: { plan } };
  const answer = (body: object) =>
    service.fail({ path: 'api/halvio-plus/usage', status: 200, body, times: 1 });
  await answer(usage);
  const { consultant, ...session } = await aSession();
  const free = { ...consultant, costValue: 0, costWithoutPlus: consultant.costValue };
  await open({ ...session, consultant: method === 'card' ? consultant : free });
  const before = now().total;

  await answer({ ...usage, ...change });
  await press(method);
  expect(now()).toMatchObject({ isTotalNew: true, payment: { error: '' }, loading: false });
  expect(now().total).toBeGreaterThan(before);
  expect(await sent('api/appointments-v3')).toBe(0);
  await press(method);
  expect(await sent('api/appointments-v3')).toBe(1);
});

const QUOTE = 'api/appointments/cost';
const worthLess = { cost: { type: 'fixed', original: 300, total: 290, discount: 10 } };
const ended = { realCoupon: '', endedCoupon: 'CALM50', discount: 0 };

test.each<[string, number, object, object]>([
  ['it is worth less', 200, worthLess, { realCoupon: 'CALM50', discount: 10 }],
  ['it has ended', 200, { err: 'Over' }, ended],
  ['it is refused', 400, { err: 'Over' }, ended],
  ['it is refused without a reason', 404, {}, ended],
  ['it is refused as forbidden', 403, { err: 'Over' }, ended],
  ['it is refused as an error', 500, { err: 'Over' }, ended],
])('a code between "Apply" and "Pay": %s', async (_case, status, body, shown) => {
  await open(await aSession());
  await doing(() => now().applyCoupon('CALM50'));
  await service.fail({ path: QUOTE, status, body });
  const firstTap = press('halvioWallet');
  await waitFor(() => expect(now()).toMatchObject(shown));
  await Promise.all([firstTap, press('halvioWallet')]);
  expect(now()).toMatchObject({ isTotalNew: true, payment: { error: '' }, loading: false });
  expect(await sent('api/appointments-v3')).toBe(0);

  const { total } = now();
  await press('halvioWallet');
  expect(present()).toMatchObject({ name: 'booking-success-screen', params: { price: total } });
});

test.each([
  ['a code', { path: QUOTE, status: 500 }],
  ['a code, behind a firewall', { path: QUOTE, status: 403, body: { message: 'Forbidden' } }],
  ['a code, for want of a sign-in', { path: QUOTE, status: 401, body: { err: 'Unauthorized' } }],
  ['the wallet', { path: 'v2.0/api/wallets/:id', status: 500 }],
])('nothing is paid while nobody knows what is left of %s', async (_case, failure) => {
  await open(await aSession());
  await doing(async () => {
    now().setIsWalletToggleEnabled(true);
    await now().applyCoupon('CALM50');
  });
  await service.fail({ ...failure, times: 1 });
  await press('halvioWallet');
  expect(now()).toMatchObject({ isTotalNew: false, realCoupon: 'CALM50' });
  expect(now().payment.error).not.toBe('');
  expect(await sent('api/appointments-v3')).toBe(0);
  await press('halvioWallet');
  await isPaid();
});

test('a wallet that pays nothing needn’t be readable', async () => {
  const { consultant, ...session } = await aSession();
  await open({ ...session, consultant: { ...consultant, costValue: 0 } });
  await doing(() => now().setIsWalletToggleEnabled(true));
  await service.fail({ path: 'v2.0/api/wallets/:id', status: 500 });
  await press('halvioWallet');
  expect(await sent('api/appointments-v3')).toBe(1);
});

test('the wallet pays a part, and is used elsewhere meanwhile: nobody pays a rest that wasn’t shown', async () => {
  const { selectedPackage, ...session } = await aSession();
  await open({ ...session, selectedPackage: { ...selectedPackage, numberOfAppointments: 4 } });
  await doing(() => now().setIsWalletToggleEnabled(true));
  const { total, wallet } = now();
  expect(total).toBeGreaterThan(wallet.data!);
  const { course } = await aCourse();
  await payForCourse({ courseId: course._id, paymentMethod: 'halvioWallet' });

  await press('card');
  expect(now()).toMatchObject({ isTotalNew: true, total, payment: { error: '' } });
  expect(now().wallet.data).toBe(await getWallet(patientId()));
  expect(now().wallet.data).toBeLessThan(wallet.data!);
  expect(await sent('api/appointments-v3')).toBe(0);
  await press('card');
  expect(await sent('api/appointments-v3')).toBe(1);
});

test('a sum that the server has charged to nobody isn’t called paid', async () => {
  await open(await aSession());
  const body = { appointment: 'new', link: 'free_promocode' };
  await service.fail({ path: 'api/appointments-v3', status: 200, body });
  await press('card');
  expect(present()).toMatchObject({ name: 'booking-success-screen', params: { price: 0 } });
});

test('a page that is closed right after paying leads on, not back; two taps are one purchase', async () => {
  await open(await aSession());
  await doing(() => Promise.all([now().book('card'), now().book('card')]));
  expect(await sent('api/appointments-v3')).toBe(1);
  await payOnPage('paid');
  expect(await doing(() => now().payment.closePage())).toBe(true);
  await isPaid();
  await press('card');
  expect(await sent('api/appointments-v3')).toBe(1);
});

test('a payment that arrives when the patient has left is told, once', async () => {
  const tell = jest.spyOn(NotifService, 'showLocalNotification');
  const bought = await aCourse();
  await open(bought);
  await press('card');
  const { paymentLink } = now().payment;
  await doing(() => container.goBack());
  expect(present()?.name).toBe('home-bottom-tabs');
  await http.postForm(paymentLink, { outcome: 'paid' });
  await waitFor(() => expect(tell).toHaveBeenCalledTimes(1));
  expect(tell.mock.calls[0]).toContain(strings.paymentArrived);
  expect(present()?.name).toBe('home-bottom-tabs');
  expect(await getCourseById(bought.course._id)).toMatchObject({ hasJoined: true });
});

test('a patient who closes the page without a word from the bank is asked before anything is sent again', async () => {
  const questions = jest.mocked(showAlert);
  const answer = (text: string) =>
    doing(() =>
      questions.mock.lastCall![2]!.find((button: AlertButton) => button.text === text)!.onPress?.(),
    );
  const bought = await aCourse();
  await open(bought);
  await press('card');
  const first = now().payment.paymentLink;
  // After going back and choosing again, the patient is on another screen.
  cleanup();
  await open(bought);
  await press('card');
  expect(questions).toHaveBeenLastCalledWith(strings.payTwice, expect.any(String), expect.any(Array));
  await answer(strings.dontPay);
  expect(await sent('api/courses/pay')).toBe(1);

  await answer(strings.payAgain);
  await waitFor(() => expect(now().payment.paymentLink).not.toBe(''));
  expect(await sent('api/courses/pay')).toBe(2);

  // Paid while the next question is open, the course isn't paid once more.
  await press('card');
  await http.postForm(first, { outcome: 'paid' });
  await waitFor(async () => expect((await getCourseById(bought.course._id)).hasJoined).toBe(true));
  await answer(strings.payAgain);
  expect(await sent('api/courses/pay')).toBe(2);
});

test('a payment that was left at the bank and arrives while the same is bought again isn’t made twice unasked', async () => {
  const bought = await aCourse();
  await open(bought);
  await press('card');
  const { paymentLink } = now().payment;
  cleanup();
  await open(bought);
  await http.postForm(paymentLink, { outcome: 'paid' });
  await waitFor(() => expect(storage.getAllKeys()).toEqual([]));
  await press('halvioWallet');
  expect(now().payment.error).toContain(strings.paymentArrived);
  expect(await sent('api/courses/pay')).toBe(1);
  await doing(() => now().payment.closeError());
  await press('halvioWallet');
  expect(await sent('api/courses/pay')).toBe(2);
});

test('a payment is followed on after a restart, and the patient hears how it ended', async () => {
  const tell = jest.spyOn(NotifService, 'showLocalNotification').mockClear();
  const bought = await aCourse();
  await open(bought);
  await press('card');
  const { paymentLink } = now().payment;
  cleanup();
  await signOutOfFirebase();
  await http.postForm(paymentLink, { outcome: 'paid' });
  expect(tell).not.toHaveBeenCalled();
  renderIn('en', <EarlierPayments />);
  await waitFor(() => expect(tell).toHaveBeenCalledTimes(1));
  expect(tell.mock.calls[0]).toContain(strings.paymentArrived);
  expect(storage.getAllKeys()).toEqual([]);
});

test('a refusal that comes when checkout has gone is told all the same', async () => {
  const tell = jest.spyOn(NotifService, 'showLocalNotification').mockClear();
  await open(await aCourse());
  await service.fail({ path: 'api/courses/pay', delayMs: 300, status: 400, body: { message: 'Full' } });
  const paying = press('card');
  await waitFor(() => expect(now().loading).toBe(true));
  await doing(() => container.reset({ routes: [{ name: 'home-bottom-tabs' }] }));
  await paying;
  await waitFor(() => expect(tell).toHaveBeenCalledTimes(1));
  expect(tell.mock.calls[0]).toContain('Full');
});

test('what has opened over checkout stays when the bank answers, and the end waits below it', async () => {
  await open(await aCourse());
  await press('card');
  await doing(() => container.dispatch(StackActions.push('insuranceRequestStatus')));
  await payOnPage('paid');
  const names = () => container.getRootState()!.routes.map(({ name }) => name);
  await waitFor(() =>
    expect(names()).toEqual(['home-bottom-tabs', 'booking-success-screen', 'insuranceRequestStatus']),
  );
});

test('a session that moves to another consultant costs nothing more, and no open payment holds it up', async () => {
  const session = await aSession();
  await open(session);
  await press('card');
  cleanup();
  const [former] = (await appointmentsApi('pending', 1)).data;
  await open({ ...session, transferredAppointment: former!._id, familyMember: 'son' });
  const before = now().wallet.data;
  expect(now()).toMatchObject({ total: 0, familyMember: 'son' });
  await press('halvioWallet');
  const params = { isTransferred: true, forWhom: 'Salman' };
  expect(present()).toMatchObject({ name: 'booking-success-screen', params });
  expect(await getWallet(patientId())).toBe(before);
  expect((await getAppointmentById(former!._id)).status).not.toBe('pending');

  // Without a reply the former session tells that it has moved.
  cleanup();
  await open({ ...session, transferredAppointment: former!._id });
  await service.fail({ path: 'api/appointments-v3/transfer', status: 500, body: {}, times: 1 });
  await press('halvioWallet');
  await waitFor(() => expect(present()?.name).toBe('booking-success-screen'));
});

test('nobody steps back while the purchase is on its way', async () => {
  await open(await aCourse());
  await service.fail({ path: 'api/courses/pay', delayMs: 300 });
  const paying = press('halvioWallet');
  await waitFor(() => expect(now().loading).toBe(true));
  await doing(() => container.goBack());
  expect(present()?.name).toBe('payment-screen');
  await paying;
  await isPaid();
});

test('a guest is asked to sign in, and presses again', async () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  await open(await aCourse());
  await press('card');
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(await sent('api/courses/pay')).toBe(0);
  store.dispatch(setNoLoginUser(false));
});

test('what the bank refuses is said, can be paid in another way, and isn’t called paid at the next start', async () => {
  await open(await aCourse());
  await press('card');
  await payOnPage('insufficient');
  await waitFor(() => expect(now().payment.error).toBe(strings.insufficientFunds));
  await doing(() => now().payment.closeError());
  expect(now().payment.error).toBe('');
  await press('halvioWallet');
  await isPaid();

  const tell = jest.spyOn(NotifService, 'showLocalNotification').mockClear();
  cleanup();
  await signOutOfFirebase();
  renderIn('en', <EarlierPayments />);
  await new Promise((done) => setTimeout(done, 500));
  expect(tell).not.toHaveBeenCalled();
});

test.each<[string, Parameters<typeof service.fail>[0], () => string, boolean]>([
  [
    'a lost reply is no failure',
    { path: '', status: 0 },
    () => strings.paymentNotConfirmed(strings.yourAppointments),
    false,
  ],
  [
    'nor is a broken server',
    { path: '', status: 502 },
    () => strings.paymentNotConfirmed(strings.yourAppointments),
    false,
  ],
  [
    'nor a reply that says nothing',
    { path: '', status: 200, body: {} },
    () => strings.paymentNotConfirmed(strings.yourAppointments),
    false,
  ],
  [
    'what a broken server words for patients is a refusal',
    { path: '', status: 500, body: { err: { errors: 'No seat left' } } },
    () => 'No seat left',
    false,
  ],
  [
    'a time that somebody else has taken',
    { path: '', status: 409, body: { message: 'Taken' } },
    () => 'Taken',
    true,
  ],
])('%s', async (_name, failure, text, isSlotError) => {
  await open(await aSession());
  await service.fail({ ...failure, path: 'api/appointments-v3' });
  await press('card');
  expect(now()).toMatchObject({ payment: { error: text(), paymentLink: '' }, isSlotError, loading: false });
  expect(await sent('api/appointments-v3')).toBe(1);
});

test('nothing goes out offline or without a price', async () => {
  const course = await aCourse();
  await open({ ...course, price: undefined });
  await press('halvioWallet');
  expect(now().payment.error).toBe(strings.priceUnknown);
  await doing(() => void store.dispatch({ type: 'set_internet_Connection', payload: false }));
  await press('card');
  expect(now().payment.error).toBe(strings.nothingSent);
  await doing(() => void store.dispatch({ type: 'set_internet_Connection', payload: true }));
  expect(await sent('api/courses/pay')).toBe(0);
});

test('a time that the consultant has let go is said at once, and can’t be paid any more', async () => {
  await open({ ...(await aSession()), heldUntil: Date.now() + 300 });
  await waitFor(() =>
    expect(now()).toMatchObject({ payment: { error: strings.holdEnded }, isSlotError: true }),
  );
  await doing(() => now().payment.closeError());
  await press('halvioWallet');
  expect(now().payment.error).toBe(strings.holdEnded);
  expect(await sent('api/appointments-v3')).toBe(0);
});

test('Apple Pay: closed it changes nothing; agreed to, the screen is busy until the bank has confirmed', async () => {
  const finish = jest.fn(async () => {});
  jest.mocked(askForApplePay).mockResolvedValueOnce(null);
  await open(await aCourse());
  await press('wallet');
  expect(now()).toMatchObject({ payment: { error: '' }, loading: false });
  expect(await sent('api/courses/pay')).toBe(0);

  jest.mocked(askForApplePay).mockResolvedValueOnce({ token: { data: 'secret' }, finish });
  await press('wallet');
  expect(finish).toHaveBeenCalledWith(true);
  expect(now()).toMatchObject({ payment: { error: '', paymentLink: '' }, loading: true });
  await press('wallet');
  expect(await sent('api/courses/pay')).toBe(1);
  await isPaid();
});

test('why Apple Pay was refused is told once its sheet has gone: until then iPhones open no window', async () => {
  await open(await aCourse());
  let isGone = false;
  const finish = async () => {
    await new Promise((slid) => setTimeout(slid, 300));
    isGone = true;
  };
  jest.mocked(askForApplePay).mockResolvedValueOnce({ token: { data: 'secret' }, finish });
  await service.fail({ path: 'api/courses/pay', status: 400, body: { message: 'Card refused' } });
  void press('wallet');
  await waitFor(() => expect(now().payment.error).toContain('Card refused'));
  expect(isGone).toBe(true);
});

test('a reply for a patient who has signed out meanwhile changes nothing', async () => {
  await open(await aCourse());
  await service.fail({ path: 'api/courses/pay', delayMs: 300 });
  const next = await service.session('friend');
  const paying = press('halvioWallet');
  await waitFor(async () => expect(await sent('api/courses/pay')).toBe(1));
  await doing(() => void store.dispatch({ type: 'auth-user', payload: next }));
  await paying;
  expect(present()?.name).toBe('payment-screen');
  expect(store.getState().auth.user).toEqual(next);
});

test('with the wallet on, nobody pays before the cashback in it is known: it lowers the tax', async () => {
  await open(await aCourse());
  await service.fail({ path: `v2.0/api/wallets/${patientId()}`, delayMs: 500 });
  await doing(() => {
    void queryClient.resetQueries({ queryKey: walletKey(patientId(), 'cashBackTotal') });
    now().setIsWalletToggleEnabled(true);
  });
  expect(now().isTotalOpen).toBe(true);
  await press('halvioWallet');
  expect(await sent('api/courses/pay')).toBe(0);
  await waitFor(() => expect(now().isTotalOpen).toBe(false));
  await press('halvioWallet');
  await isPaid();
});

test('a code and the cashback: together only when the patient wants both, and never twice', async () => {
  await open(await aSession());
  const { cost } = now();
  await doing(() => now().redeemReferralBalance(30));
  expect(now()).toMatchObject({ redeemCashbackValue: 30, discount: 30 });
  await doing(() => Promise.all([now().applyCoupon('CALM50'), now().applyCoupon('CALM50')]));
  expect(now()).toMatchObject({ realCoupon: 'CALM50', redeemCashbackValue: 0, toggleRedeemCashback: true });
  expect(now().discount).toBeCloseTo(cost! / 2, 1);
  const half = now().discount;
  await doing(() => now().redeemReferralBalance(30));
  expect(now().discount).toBeCloseTo(half + 30, 2);
  await doing(() => now().applyCoupon('anything'));
  expect(now()).toMatchObject({ realCoupon: '', discount: 30 });
  await expect(doing(() => now().applyCoupon('NONE'))).rejects.toThrow();
  expect(now().discount).toBe(30);
});
