import { fireEvent, screen } from '@testing-library/react';
import { PaymentContext } from '../payment-context';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { type PaymentState } from '../payment-context';
import { Footer } from './Footer';

const service = signedInService();
const book = jest.fn();
const stop = jest.fn();

const session = {
  purchase: { consultant: { id: 'c', costValue: 250 } },
  cost: 250,
  total: 250,
  paymentMethod: 'wallet',
  isWalletToggleEnabled: true,
  familyMember: '',
  payment: { isBankAsked: false },
};

async function press(state: object) {
  const value = { ...session, wallet: { data: 0 }, ...state, book } as unknown as PaymentState;
  renderIn(
    'en',
    <PaymentContext.Provider value={value}>
      <Footer setUder18AgeModalShow={stop} setGeneralApprovalConfirmModalShow={() => {}} />
    </PaymentContext.Provider>,
  );
  const button = await screen.findByRole('button');
  fireEvent.click(button);
  return button.getAttribute('aria-label') ?? button.textContent;
}

const plan = (freeAppointmentsCount: number) => ({
  total: 0,
  halvioPlusData: { freeAppointmentsCount, subscriptionId: { plan: { sessions: 4 } } },
});
const byPlus = { purchase: { consultant: { id: 'c', costValue: 0, costWithoutPlus: 250 } } };

test.each([
  ['a free session of the plan', { ...plan(1), ...byPlus }, 'Use one session', 'halvioWallet'],
  ['no free session left', { ...plan(4), ...byPlus }, 'Complete booking', 'halvioWallet'],
  ['a member’s session that only moves', plan(1), 'Complete booking', 'halvioWallet'],
  ['a wallet that holds enough', { wallet: { data: 300 } }, 'Pay250', 'halvioWallet'],
  ['a wallet that pays a part', { wallet: { data: 200 } }, 'Pay with Apple’s service', 'wallet'],
  ['a card', { paymentMethod: 'card', isWalletToggleEnabled: false }, 'Pay250', 'card'],
  // That is no free purchase.
  ['an unknown price', { cost: undefined, total: 0, paymentMethod: 'card', wallet: {} }, 'Pay', 'card'],
])('%s', async (_case, state, label, method) => {
  expect(await press(state)).toBe(label);
  expect(book.mock.calls).toEqual([[method]]);
});

test('while a purchase runs a press does nothing', async () => {
  await press({ loading: true });
  expect(book).not.toHaveBeenCalled();
});

test.each([
  ['a session', {}, [1, 0]],
  ['an event', { event: { id: 'e' } }, [0, 1]],
])('under 18 without a guardian: %s', async (_case, state, calls) => {
  store.dispatch({ type: 'auth-user', payload: await service.session('minor') });
  await press(state);
  expect([stop.mock.calls.length, book.mock.calls.length]).toEqual(calls);
});
