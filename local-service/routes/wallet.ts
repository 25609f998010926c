/*
 * Answers a patient's requests about the wallet: transactions, restored money, gifts to other
 * patients, top-ups and payments. Balances change through `deposit` and `withdraw`. Where money
 * comes from outside the wallet, `begin` registers a payment with a callback, and nothing is
 * credited until that callback hears 'paid'. A payment confirmed on the device is settled from
 * here after a delay; for the others the reply has a link. The realtime database then tells the
 * app how the payment ended.
 */
import { sumOf, wallets } from '../acts/wallet';
import { fail } from '../answers';
import paymentsData from '../data/payments';
import serverData from '../data/server';
import { portion } from '../data/prices';
import walletData, { REFERRAL, type Transaction } from '../data/wallet';
import { fields } from '../fields';
import { find, localize, page, text } from '../records';
import { defineRoutes } from '../routing';

const NO_SUCH_PATIENT = text('لا يوجد حساب بهذا الرقم', 'Nobody has an account with this number');
const OWN_NUMBER = text('هذا رقمك أنت', 'This is your own number');
const GIFT = text('وصلت هديتك', 'Your gift has arrived');

/**
 * Milliseconds between the device's confirmation and the settling of the payment.
 */
const BANK = 3000;

/** The date until which new money can be spent. The app's settings have the same time. */
const in90Days = () => new Date(Date.now() + 90 * 86_400_000).toISOString();

export default defineRoutes((on, { data, realtime, later }) => {
  const wallet = data(walletData);
  const { payments } = wallet;
  const { patients } = data(serverData);
  const { begin, settle } = data(paymentsData);
  const { own, balanceOf, cashbackOf, deposit, withdraw } = wallets({ data });
  const show = ({ patient: _patient, ...transaction }: Transaction) => transaction;

  on.get('v2.0/api/wallets/transactions/:id', ({ patient, params }) =>
    show(find(own(patient.id), params.id)),
  );

  on.get('v2.0/api/wallets/:id', ({ patient, params, query }) => {
    if (params.id !== patient.id) fail(403);
    const types = query.getAll('types');
    // Without `types` every type passes. The cashback filter compares texts: `true` keeps the
    // transactions with the reason CASHBACK, `false` keeps the others, and another value keeps
    // none.
    const wanted = own(patient.id).filter(
      ({ type, reason }) =>
        (!types.length || types.includes(type)) &&
        (!query.has('cashback') || String(reason === 'CASHBACK') === query.get('cashback')),
    );
    // The sum covers everything that passed the filter, not just the page that is returned.
    const total = query.get('cashback') === 'true' ? cashbackOf(patient.id) : sumOf(wanted);
    return { ...page(wanted.map(show), query, { count: 'totalPages' }), total };
  });

  on.post('v2.0/api/wallets/restore', ({ patient, body }) => {
    const { transactionIds } = fields(body, { transactionIds: 'list' });
    for (const id of transactionIds) {
      const transaction = find(own(patient.id), id);
      if (!transaction.restorable || transaction.restoredAt) fail(400, { message: 'Not restorable' });
      // Set before the next id is looked at, so that the check above refuses an id that comes
      // twice in the list.
      transaction.restoredAt = new Date().toISOString();
      // Gives back what remained of the transaction, not its first amount, as new money with a new
      // expiry.
      deposit('restored', patient.id, transaction.remaining, { expiresAt: in90Days() });
    }
    return { restored: transactionIds.length };
  });

  on.get('v2.0/api/wallet-cashbacks/active', { access: 'patient' }, () => ({ data: wallet.activeCashback }));
  on.get('v2.0/api/patient-promo-codes-cashback/redeemable-cashback', ({ patient }) => ({
    remaining: REFERRAL - (wallet.referralUsed.get(patient.id) ?? 0),
    total: 100,
    registrationCount: 5,
    bookedCount: 2,
  }));
  on.get('api/promo-codes/gifted', { access: 'patient' }, () => ({
    promocode: wallet.promoCode,
    amount: 20,
  }));

  on.get('api/payments', { apiversion: 'v5' }, ({ patient, query, language }) =>
    page(
      localize(
        payments.filter((payment) => payment.patient === patient.id),
        language,
      ),
      query,
    ),
  );

  on.post('api/transfers/patient-transfers', { apiversion: 'v3' }, ({ patient, body, language }) => {
    const { paymentMethod, receiverPhone, countryCode } = fields(body, {
      paymentMethod: 'text',
      receiverPhone: 'text',
      countryCode: 'text',
      hidePatientName: 'boolean',
    });
    // This is the text that the patient has typed.
    const amount = Number(body.amount);
    // Written as a negation because a text that is no number becomes NaN, which `amount <= 0`
    // would let through.
    if (!(amount > 0)) fail(400, { error: 'amount must be above 0' });
    const receiver = patients.find((one) => one.mobile === receiverPhone && one.countryCode === countryCode);
    if (!receiver) return fail(400, { message: NO_SUCH_PATIENT });
    if (receiver.id === patient.id) fail(400, { message: OWN_NUMBER });
    // Shared by both ways to pay: the wallet calls it at once, the others when their payment is
    // settled as paid.
    const give = () => deposit('gift', receiver.id, amount);
    if (paymentMethod === 'WALLET') {
      // With a balance of 50, a gift of 50 goes through. One of 51 gets this text before any money
      // has moved.
      if (balanceOf(patient.id) < amount) return 'Insufficient funds';
      give();
      withdraw('giftSent', patient.id, amount);
      return { message: GIFT[language] };
    }
    const { paymentId, link } = begin({
      amount,
      // `paymentId` is declared by this same statement, so the callback may run only after `begin`
      // has returned. Reading it earlier would throw.
      onSettled(outcome) {
        if (outcome === 'paid') give();
        realtime.set(`patientWalletCredit/${paymentId}`, { paid: outcome === 'paid' });
      },
    });
    if (paymentMethod === 'CREDIT') return { link, paymentId };
    // The device has confirmed the payment, and the bank answers some seconds later.
    fields(body, { applePaymentToken: 'record' });
    later(BANK, () => settle(paymentId, 'paid'));
    return { paymentId };
  });

  on.post('api/patient/wallet/top-up', ({ patient, body }) => {
    const { amount, paymentMethod } = fields(body, { amount: 'number', paymentMethod: 'text' });
    if (amount <= 0) fail(400, { error: 'amount must be above 0' });
    const byDevice = paymentMethod === 'wallet';
    if (byDevice) fields(body, { applePaymentToken: 'record' });
    const tell = (value: object) => realtime.set(`wallet-transactions/${paymentId}`, value);
    const { paymentId, link } = begin({
      amount,
      onSettled(outcome) {
        if (outcome === 'failed') tell({ status: 'FAIL' });
        if (outcome === 'insufficient') tell({ status: 'INSUFFICIENT_FUNDS' });
        if (outcome === 'paid') tell({ status: 'SUCCESS', ...topUp(patient.id, amount, byDevice) });
      },
    });
    // Must come after `begin`, which gives the id for the path, and before the settling is
    // scheduled, so that it can't replace an outcome.
    tell({ status: 'PENDING' });
    if (!byDevice) return { isPaid: false, link, paymentId };
    later(BANK, () => settle(paymentId, 'paid'));
    return { isPaid: false, paymentId };
  });

  /** The cashback is a transaction of its own, which expires earlier. The top-up only mentions it. */
  function topUp(patient: string, amount: number, byDevice: boolean) {
    const {
      amount: percent,
      minEligibilityAmount,
      maxEarningThreshold,
      lifetimeExpirationMS,
    } = wallet.activeCashback;
    const isEligible = amount >= minEligibilityAmount;
    // The minimum applies to the top-up, the maximum to what it earns. With a minimum of 100 and a
    // maximum of 30, a top-up of 99 earns 0, and a portion of 40 is cut to 30.
    const earned = isEligible ? Math.min(maxEarningThreshold, portion(amount, percent, 100)) : 0;
    const expiresAt = new Date(Date.now() + lifetimeExpirationMS).toISOString();
    // Nothing earned means no transaction, rather than one of 0.
    if (earned) deposit('cashback', patient, earned, { expiresAt, cashbackExpiresAt: expiresAt });
    // If `earned` is 0, spreading it adds no field, so `cashback` is missing from the top-up.
    return show(
      deposit('topUp', patient, amount, {
        paymentMethod: byDevice ? 'APPLE_PAY' : 'CARD',
        expiresAt: in90Days(),
        ...(earned && { cashback: { amount: earned } }),
      }),
    );
  }
});
