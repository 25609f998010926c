import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { http } from '@/server/client';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const patientId = () => store.getState().auth.user!.user!.id!;
const gift = {
  paymentMethod: 'WALLET',
  receiverPhone: '501000002',
  countryCode: '966',
  amount: '9000',
  hidePatientName: false,
} as const;

testRequests(service, {
  'the cashback view': [
    () => server.getTransactions('p', 'cashback', 2, 20),
    { path: 'v2.0/api/wallets/p', query: { page: '2', limit: '20', cashback: 'true' } },
  ],
  'the balance view asks for both directions': [
    () => server.getTransactions('p/1', 'balance'),
    { path: 'v2.0/api/wallets/p%2F1', query: { page: '1', limit: '10', types: ['WITHDRAW', 'DEPOSIT'] } },
  ],
  'invoices have one version header, their own': [
    () => server.GetPaymentDetailsAPI(1),
    { path: 'api/payments', headers: { apiversion: 'v5' } },
  ],
});

test.each([
  [12.345, 12.35],
  [1.005, 1],
  [1.115, 1.11],
  [7, 7],
  [0, 0],
  [-2.5, -2.5],
])('a total of %d is shown as %d', async (total, shown) => {
  await service.fail({ path: `v2.0/api/wallets/${patientId()}`, status: 200, body: { total } });
  const { result } = renderAccessor(server.useWallet);
  await waitFor(() => expect(result.current.data).toBe(shown));
});

test('a reply without a total is a failure, and never an amount', async () => {
  await service.fail({ path: `v2.0/api/wallets/${patientId()}`, status: 200, body: { total: '12' } });
  await expect(server.getWallet(patientId())).rejects.toThrow();
});

test('expired money can be had back once, and then every view is read again', async () => {
  const { result } = renderAccessor(() => ({
    balance: server.useWallet(),
    list: server.useTransactions('transaction'),
    restore: server.useRestoreTransactions(),
  }));
  await waitFor(() => expect(result.current.list.data).toHaveLength(10));
  const before = result.current.balance.data!;
  const expired = result.current.list.data!.find(({ restorable }) => restorable)!;

  await act(() => result.current.restore.mutateAsync([expired._id]));
  await waitFor(() => expect(result.current.balance.data).toBe(before + Number(expired.remaining)));
  await waitFor(() => expect(result.current.list.data![0]!.reason).toBe('RESTORE'));
  await expect(server.restoreTransactions([expired._id])).rejects.toMatchObject({
    response: { status: 400 },
  });
});

test('a payment is in the list once, even if a new one has moved it to the next page', async () => {
  const { result } = renderAccessor(() => server.useTransactions('transaction'));
  await waitFor(() => expect(result.current.data).toHaveLength(10));
  await server.sendGiftApi({ ...gift, amount: '5' });
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.lastPage?.page).toBe(2));
  const ids = result.current.data!.map(({ _id }) => _id);
  expect(ids).toHaveLength(19);
  expect(new Set(ids).size).toBe(19);
});

test('a gift above the balance is a reply and no failure', async () => {
  expect((await server.sendGiftApi(gift)).data).toBe('Insufficient funds');
  const paid = await server.sendGiftApi({ ...gift, amount: '5' });
  expect(paid.data).not.toBe('Insufficient funds');
});

test.each([
  ['paid', true],
  ['canceled', false],
])('a gift by card is %s on its page, and the realtime database says so', async (outcome, paid) => {
  const { data } = await server.sendGiftApi({ ...gift, paymentMethod: 'CREDIT' });
  const { link, paymentId } = data as { link: string; paymentId: string };
  const verdict = () => service.realtime.get(`patientWalletCredit/${paymentId}`);
  expect(await verdict()).toBeNull();
  expect((await http.get<string>(link)).data).toContain('9000');
  await http.postForm(link, { outcome });
  expect(await verdict()).toEqual({ paid });
});

test('a code is only checked if there is one, and is forgotten with its screen', async () => {
  renderAccessor(() => server.useValidatePromocode({ promoCode: '' }));
  const { result } = renderAccessor(() => server.useRedeemableCashback({ disabled: true }));
  expect(result.current).toMatchObject({ isLoading: false, isIdle: true });
  expect(await service.requests()).toEqual([]);
});
