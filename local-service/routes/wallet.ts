import { fail } from '../answers';
import paymentsData from '../data/payments';
import serverData from '../data/server';
import walletData, { signed, type Transaction } from '../data/wallet';
import { fields } from '../fields';
import { find, localize, newId, page, text } from '../records';
import { defineRoutes } from '../routing';

const NO_SUCH_PATIENT = text('لا يوجد حساب بهذا الرقم', 'Nobody has an account with this number');
const GIFT = text('هدية', 'Gift');

const sumOf = (entries: Transaction[]) =>
  Math.round(entries.reduce((sum, entry) => sum + signed(entry), 0) * 100) / 100;

export default defineRoutes((on, { data, realtime, later }) => {
  const wallet = data(walletData);
  const { transactions, payments } = wallet;
  const { patients } = data(serverData);
  const { begin, settle } = data(paymentsData);

  const own = (id: string) => transactions.filter(({ patient }) => patient === id);
  const show = ({ patient: _patient, ...transaction }: Transaction) => transaction;

  on.get('v2.0/api/wallets/transactions/:id', ({ patient, params }) =>
    show(find(own(patient.id), params.id)),
  );

  on.get('v2.0/api/wallets/:id', ({ patient, params, query }) => {
    if (params.id !== patient.id) fail(403);
    const types = query.getAll('types');
    const wanted = own(patient.id).filter(
      ({ type, reason }) =>
        (!types.length || types.includes(type)) &&
        (!query.has('cashback') || String(reason === 'CASHBACK') === query.get('cashback')),
    );
    return { ...page(wanted.map(show), query, { count: 'totalPages' }), total: sumOf(wanted) };
  });

  on.post('v2.0/api/wallets/restore', ({ patient, body }) => {
    const { transactionIds } = fields(body, { transactionIds: 'list' });
    for (const id of transactionIds) {
      const transaction = find(own(patient.id), id);
      if (!transaction.restorable || transaction.restoredAt) fail(400, { message: 'Not restorable' });
      transaction.restoredAt = new Date().toISOString();
      transactions.unshift({
        ...transaction,
        _id: newId(),
        type: 'DEPOSIT',
        reason: 'RESTORE',
        reasonText: text('استرجاع رصيد منتهٍ', 'Restored balance'),
        restorable: false,
        createdAt: transaction.restoredAt,
        restoredAt: undefined,
        remaining: transaction.amount,
      });
    }
    return { restored: transactionIds.length };
  });

  on.get('v2.0/api/wallet-cashbacks/active', { access: 'patient' }, () => ({ data: wallet.activeCashback }));
  on.get('v2.0/api/patient-promo-codes-cashback/redeemable-cashback', { access: 'patient' }, () => ({
    remaining: 40,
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
    // The app sends what the patient has typed.
    const amount = Number(body.amount);
    if (!(amount > 0)) fail(400, { error: 'amount must be above 0' });
    const receiver = patients.find((one) => one.mobile === receiverPhone && one.countryCode === countryCode);
    if (!receiver) return fail(400, { message: NO_SUCH_PATIENT });
    const give = () => {
      const gift = { reason: 'PATIENT_WALLET_TRANSFER', reasonText: GIFT, amount, remaining: amount };
      const createdAt = new Date().toISOString();
      transactions.unshift({ ...gift, _id: newId(), patient: receiver.id, type: 'DEPOSIT', createdAt });
    };
    if (paymentMethod === 'WALLET') {
      if (sumOf(own(patient.id)) < amount) return 'Insufficient funds';
      give();
      transactions.unshift({
        _id: newId(),
        patient: patient.id,
        type: 'WITHDRAW',
        reason: 'PATIENT_WALLET_TRANSFER',
        reasonText: GIFT,
        amount,
        remaining: 0,
        createdAt: new Date().toISOString(),
      });
      return { message: GIFT[language] };
    }
    const { paymentId, link } = begin({
      amount,
      onSettled(isPaid) {
        if (isPaid) give();
        realtime.set(`patientWalletCredit/${paymentId}`, { paid: isPaid });
      },
    });
    if (paymentMethod === 'CREDIT') return { link, paymentId };
    // The device has confirmed already; the bank answers some seconds later.
    fields(body, { applePaymentToken: 'record' });
    later(3000, () => settle(paymentId, true));
    return { paymentId };
  });
});
