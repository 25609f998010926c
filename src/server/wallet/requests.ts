import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { postPayment } from '@/server/payments/post-payment';
import {
  type GiftTransfer,
  readCashbackOffer,
  readPayment,
  readRedeemable,
  readTransaction,
  type TopUpWalletRequest,
} from './records';

/** The filters of the wallet's views; any other kind shows every entry. */
const views: Record<string, string> = {
  balance: '&types=WITHDRAW&types=DEPOSIT',
  transaction: '&types=WITHDRAW&types=DEPOSIT&cashback=false',
  cashback: '&cashback=true',
};

export async function getTransactions(patientId: string, kind: string, page = 1, limit = 10) {
  const address = path`/v2.0/api/wallets/${patientId}?page=${page}&limit=${limit}` + (views[kind] ?? '');
  const { data } = await http.get<unknown>(address);
  return readPage(data, readTransaction);
}

async function getTotal(patientId: string, kind: string): Promise<number> {
  const { total } = await getTransactions(patientId, kind, 1, 1);
  if (typeof total !== 'number') throw new Error('');
  // Rounds the stored number itself. 1.115 is stored as less, and multiplying first would round it up.
  return Number(total.toFixed(2));
}

export const getWallet = (patientId: string) => getTotal(patientId, 'balance');
export const getCashBack = (patientId: string) => getTotal(patientId, 'cashback');

export const getTransactionById = async (transactionId: string) =>
  readTransaction((await http.get<unknown>(path`v2.0/api/wallets/transactions/${transactionId}`)).data);

export const restoreTransactions = async (transactionIds: string[]) =>
  (await http.post<unknown>('v2.0/api/wallets/restore', { transactionIds })).data;

export async function getActiveCashBackApi() {
  const { data } = asRecord((await http.get<unknown>('v2.0/api/wallet-cashbacks/active')).data);
  return { data: readCashbackOffer(data) };
}

export const getRedeemableCashback = async () =>
  readRedeemable((await http.get<unknown>('v2.0/api/patient-promo-codes-cashback/redeemable-cashback')).data);

/** Fails without a code or its amount, or friends would be invited with nothing. */
export async function getGiftedPromoCode() {
  const { promocode, amount } = asRecord((await http.get<unknown>('/api/promo-codes/gifted')).data);
  if (!asText(promocode) || typeof amount !== 'number') throw new Error('There is no code to give away.');
  return { promocode: asText(promocode), amount };
}

/** Gives the reply's body, for `readPurchase('order', …)`. */
export const topUpWalletApi = (topUp: TopUpWalletRequest) => postPayment('api/patient/wallet/top-up', topUp);

/** The reply's body is the payment page's link, the text "Insufficient funds", or neither when it is paid. */
export const sendGiftApi = async (gift: GiftTransfer) => ({
  data: await postPayment('/api/transfers/patient-transfers', gift, 'v3'),
});

export const GetPaymentDetailsAPI = async (page: number) =>
  readPage(
    (await http.get<unknown>(path`api/payments?page=${page}&limit=10`, { headers: { apiVersion: 'v5' } }))
      .data,
    readPayment,
  );
