import { strings } from '@/foundation/strings';
import { readTransaction } from '@/server/wallet';
import { lineOf, refundOf, rowsOf, titleOf, amountOf, getTopupValues } from './what-happened';

beforeAll(() => strings.setLanguage('en'));

const past = '2024-05-01T09:30:00.000Z';
const summary = (record: unknown, session?: object) => {
  const transaction = readTransaction(record);
  const { template, values } = lineOf(transaction) ?? {};
  return {
    title: titleOf(transaction),
    line: template && String(strings.formatString(template, { sar: 'SAR', sar2: 'SAR', ...values })),
    amount: amountOf(transaction),
    rows: rowsOf(transaction, session).map(({ title, value }) => `${title}: ${value.split(' . ')[0]}`),
  };
};

test.each<[string, unknown, object]>([
  [
    'a top-up with cashback',
    {
      reason: 'WALLET_TOP_UP',
      type: 'DEPOSIT',
      amount: 100,
      cashback: { amount: 10 },
      paymentMethod: 'CARD',
      expiresAt: past,
    },
    {
      title: 'Your wallet is topped up',
      line: 'SAR 100 were added to your wallet, and SAR 10 cashback.',
      amount: '100',
      rows: ['Way to pay: Card', 'Valid until: 01 May 2024'],
    },
  ],
  [
    'an expired amount, partly spent before',
    { type: 'DEPOSIT', amount: 100, remaining: '12.5', restorable: true },
    {
      title: 'This balance has expired',
      line: 'Good news: you can get it back now.',
      amount: '12.50',
      rows: [],
    },
  ],
  [
    'the same once it is back',
    { type: 'DEPOSIT', amount: 100, remaining: '12.5', restorable: true, restoredAt: past },
    { title: 'Your balance is back', amount: '12.50', rows: ['Got back on: 01 May 2024'] },
  ],
  [
    'the entry that tells of the expiry',
    { reason: 'EXPIRED', type: 'WITHDRAW', amount: 45, createdAt: past },
    { title: 'This balance has expired', line: undefined, rows: ['Valid until: 01 May 2024'] },
  ],
  [
    'a gift that was sent',
    { reason: 'PATIENT_WALLET_TRANSFER', type: 'WITHDRAW', amount: 50, reasonText: 'Gift' },
    { title: 'Gift', line: 'SAR 50 went to your friend.' },
  ],
  [
    'a gift that has come',
    { reason: 'PATIENT_WALLET_TRANSFER', type: 'DEPOSIT', amount: 50, reasonText: 'Gift' },
    { title: 'Gift', line: 'SAR 50 were added to your wallet.' },
  ],
  [
    'a payment that the app knows no name for',
    { reason: 'ZIRIDU_ORDER', type: 'WITHDRAW', amount: 99.999, reasonText: { ar: 'تحاليل', en: 'Tests' } },
    { title: 'Tests', line: 'SAR 100 were paid from your wallet.', amount: '100' },
  ],
  ['the short word for a paid top-up', true, { title: '', line: undefined, amount: '', rows: [] }],
])('%s', (_name, record, expected) => expect(summary(record)).toMatchObject(expected));

test('a session shows its number and kind only if it was paid or refunded', () => {
  const session = { uniqueID: '418207', category: 'Family Consultant' };
  const booking = { reason: 'APPOINTMENT_BOOKING', type: 'WITHDRAW', amount: 200 };
  expect(summary(booking, session)).toMatchObject({
    title: 'Your session is booked',
    line: 'SAR 200 were paid from your wallet.',
    rows: ['Session number: 418207', 'Kind of session: Family session'],
  });
  expect(summary({ reason: 'CASHBACK', type: 'DEPOSIT' }, session).rows).toEqual([]);
});

test.each([
  [60, 50, {}, '120'],
  [33.33, 40, {}, '83.33'],
  [60, 50, { remaining: 12.5, restorable: true }, '120'],
  [60, undefined, {}, undefined],
])('%d riyals back at %s percent, %j', (amount, refundPercentage, rest, price) => {
  const transaction = readTransaction({ refund: true, amount, refundPercentage, ...rest });
  expect(refundOf(transaction)?.values?.val).toBe(price);
});

test.each([
  [{ remaining: 25, restorable: true }, { isExpired: true }],
  [{ remaining: '0.00', restorable: true }, { isExpired: false }],
  [{ remaining: 25 }, { isExpired: false }],
  [{ restorable: true }, { isExpired: false }],
  [{ cashback: { amount: 7.5 } }, { cashbackValue: 7.5 }],
  [{ cashback: 3 }, { cashbackValue: 3 }],
  [{ cashback: { amount: 0 } }, { cashbackValue: undefined }],
  [{ reason: 'cashback' }, { isCashback: false }],
])('%j', (record, flags) => expect(getTopupValues(readTransaction(record))).toMatchObject(flags));
