import { renderHook, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { signOutOfFirebase } from '@/server/realtime';
import { signedInService } from '@/server/testing';
import { checkPayment, followPayment, readWalletTransaction, useFollowedPayment } from './follow-payment';
import { readPurchase, type ReplyKind } from './post-payment';

const page = { web_url: 'https://pay.example/later' };

test.each<[ReplyKind, unknown, object, string?]>([
  [
    'session',
    { appointment: { id: 'a', appointment_status: 'is-paid' } },
    { state: 'paid', appointmentId: 'a' },
  ],
  ['session', { appointment: ['a', 'b'], link: 'halvio Wallet' }, { state: 'paid', appointmentId: 'a' }],
  ['session', { appointment: 'a', link: 'free_promocode' }, { state: 'paid', appointmentId: 'a' }],
  // Only the appointment itself tells whether a session is paid.
  ['session', { appointment: 'a', isPaid: true }, { state: 'unclear' }],
  ['session', { appointment: 'a', link: null }, { state: 'unclear' }],
  [
    'session',
    { link: 'https://pay', paymentId: 'p' },
    { state: 'page', link: 'https://pay', paymentId: 'p' },
  ],
  ['session', { paymentId: 'p' }, { state: 'waiting', paymentId: 'p' }],
  ['session', 'Insufficient funds', { state: 'refused', reason: 'insufficient-funds' }],
  [
    'session',
    { available_products: { installments: [page] } },
    { state: 'page', link: page.web_url },
    'tabby',
  ],
  ['session', { link: 'https://pay' }, { state: 'refused', reason: 'no-instalments' }, 'tabby'],
  ['event', { link: 'free_event' }, { state: 'paid' }],
  ['event', { link: null }, { state: 'paid' }],
  ['event', {}, { state: 'unclear' }],
  ['event', { link: null, message: 'Full' }, { state: 'refused', reason: 'message', message: 'Full' }],
  ['order', { isPaid: true }, { state: 'paid' }],
  ['order', { isPaid: false, link: 'https://pay' }, { state: 'page' }],
  ['order', { isPaid: false, link: 'halvio Wallet' }, { state: 'unclear' }],
  ['order', '<html>', { state: 'unclear' }],
])('the reply to a purchase (%s, %j) is read as it is meant', (kind, reply, outcome, method = '') => {
  expect(readPurchase(kind, reply, method)).toMatchObject(outcome);
});

describe('a payment', () => {
  const service = signedInService();

  const heard = { onPaid: jest.fn(), tell: jest.fn() };
  const follow = (id: string, purchase: string) =>
    followPayment(id, { node: 'wallet-transactions', read: readWalletTransaction, purchase, ...heard });
  const settle = (id: string, status: string) =>
    service.realtime.set(`wallet-transactions/${id}`, { status, amount: 50 });

  test('that is paid after its screen has gone is reported to the patient, with what it was for', async () => {
    follow('late', 'session');
    follow('other', 'top-up');
    await settle('late', 'FAIL');
    await waitFor(() => expect(heard.tell).toHaveBeenCalledTimes(1));
    await settle('late', 'SUCCESS');
    await waitFor(() => expect(heard.tell).toHaveBeenCalledTimes(2));
    expect(heard.tell.mock.calls).toMatchObject([
      [{ purchase: 'session', state: 'failed' }],
      [{ purchase: 'session', state: 'paid', value: { amount: 50 } }],
    ]);
    await settle('late', 'SUCCESS');
    await settle('other', 'SUCCESS');
    await waitFor(() => expect(heard.onPaid).toHaveBeenCalledTimes(2));
  });

  test('shows on its screen how it ends, and asks at once when its page is closed', async () => {
    follow('seen', 'session');
    const { result } = renderHook(() => useFollowedPayment('seen'));
    expect(result.current?.state).toBe('waiting');
    await settle('seen', 'INSUFFICIENT_FUNDS');
    await waitFor(() => expect(result.current?.state).toBe('insufficient-funds'));
    await settle('seen', 'SUCCESS');
    await waitFor(async () => expect(await checkPayment('seen')).toBe('paid'));
    expect(result.current?.state).toBe('paid');
    expect(heard.tell).not.toHaveBeenCalled();
  });

  test('belongs to nobody once the patient has signed out', async () => {
    follow('left', 'session');
    await signOutOfFirebase();
    store.dispatch({ type: 'auth-reset' });
    await settle('left', 'SUCCESS');
    await new Promise((done) => setTimeout(done, 200));
    expect(heard.onPaid).not.toHaveBeenCalled();
  });
});
