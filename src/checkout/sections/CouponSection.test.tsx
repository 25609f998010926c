import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { PaymentContext } from '../payment-context';
import { strings } from '@/foundation/strings';
import { renderIn } from '@/ui-kit/testing';
import { type PaymentState } from '../payment-context';
import { CouponSection } from './CouponSection';

jest.mock('./FirstTimePromoCode', () => ({ FirstTimePromoCode: () => null }));

const applyCoupon = jest.fn();
beforeEach(() => applyCoupon.mockReset());

function draw(more: object = {}) {
  const codes = { realCoupon: '', formerCoupon: '', endedCoupon: '' };
  const value = { purchase: {}, insuranceData: {}, ...codes, applyCoupon, ...more };
  renderIn(
    'en',
    <PaymentContext.Provider value={value as unknown as PaymentState}>
      <CouponSection />
    </PaymentContext.Provider>,
  );
  return screen.queryByPlaceholderText<HTMLInputElement>(strings.enterCouponCode);
}

// The request of these purchases carries no code: a lower total would not be what is charged.
test.each([
  [{ isInsuranceAppointment: true }],
  [{ isInsuranceInstant: true }],
  [{ insuranceData: { insuranceCost: 0 } }],
  [{ purchase: { organizationId: 'o' } }],
  [{ selectedPackage: { numberOfAppointments: 2 } }],
])('no code for %j', (state) => {
  expect(draw(state)).toBeNull();
});

const refusal = (data: unknown, status = 400) => ({ isAxiosError: true, response: { status, data } });

test.each([
  ['the server’s own words', refusal({ err: 'Used up' }), () => 'Used up'],
  ['a refusal without words', refusal({ err: { errors: [] } }), () => strings.invalidCouponMessage],
  ['a broken server', refusal('', 502), () => strings.someThingWentWrong],
  ['no connection', { isAxiosError: true }, () => strings.makeSureYourConnected],
])('a double tap asks once, and says why the code failed: %s', async (_case, failure, message) => {
  let refuse!: (reason: unknown) => void;
  applyCoupon.mockReturnValue(new Promise((_done, failed) => (refuse = failed)));
  const field = draw()!;
  fireEvent.change(field, { target: { value: 'CALM٥٠ ' } });
  const apply = screen.getByRole('button', { name: strings.apply });
  fireEvent.click(apply);
  fireEvent.click(apply);
  expect(applyCoupon.mock.calls).toEqual([['CALM50']]);
  expect(field.readOnly).toBe(true);
  await act(async () => refuse(failure));
  await waitFor(() => expect(screen.getByText(message())).toBeTruthy());
  expect(field.value).toBe('CALM50 ');
});

test('a code that has ended is called so until it is cleared, and can then be the beginning of another', async () => {
  applyCoupon.mockResolvedValue(undefined);
  const field = draw({ formerCoupon: 'CALM5', endedCoupon: 'CALM5' })!;
  await screen.findByText(strings.couponEnded);
  fireEvent.click(await screen.findByLabelText(strings.clearCode));
  fireEvent.change(field, { target: { value: 'CALM5' } });
  expect(screen.queryByText(strings.couponEnded)).toBeNull();
  expect(field.readOnly).toBe(false);
});
