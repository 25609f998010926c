import { act, renderHook, screen } from '@testing-library/react';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type ConsultantProfile } from '@/server/consultants';
import { firstTotal } from '@/shared/price/totals';
import { renderIn } from '@/ui-kit/testing';
import { heldPurchase, useHeldPurchase } from './held-session';
import { type Buyer, firstChoice, offerPrice } from './plan-offer';
import { ValidTo } from './TreatmentPlanBanner';

const four = { id: '4', numberOfAppointments: 4, discount: 10, additionalDiscount: 5, countLabel: '' };
const nobody = { isHalvioPlusSubscribed: false, amount: 0, canOffer50PercentDiscount: false };
const member = { ...nobody, isHalvioPlusSubscribed: true, amount: 20 };

test.each<[string, Buyer, isExpired: boolean, cost: number, minutes: number, price: number, saved: number]>([
  ['while the offer stands', nobody, false, 200, 45, 510, 15],
  ['rounded to the halala', nobody, false, 250, 50, 708.32, 15],
  ['after its end', nobody, true, 200, 45, 540, 10],
  ['for a member', member, false, 200, 45, 480, 20],
  ['for a member with less than the package', { ...member, amount: 5 }, false, 200, 45, 540, 10],
  [
    'for a member at a consultant of half price',
    { ...member, canOffer50PercentDiscount: true },
    false,
    200,
    45,
    510,
    15,
  ],
])('what four sessions cost %s', (_when, buyer, isExpired, cost, appointmentsDuration, price, discount) => {
  const plan = { _id: 'p', consultant: { _id: 'c', cost }, appointmentsDuration };
  expect(offerPrice(four, plan, buyer, isExpired)).toMatchObject({
    price,
    discount,
    // Only a price that ends has a countdown.
    endsWithOffer: discount === 15,
  });
});

test('a package is chosen from the start only where there is no choice', () => {
  const eight = { ...four, id: '8' };
  expect(firstChoice([four], 4)).toBe('4');
  expect(firstChoice([eight, four], 1)).toBe('8');
  expect(firstChoice([eight, four], undefined)).toBeUndefined();
  expect(firstChoice([eight, { ...four, selected: true }], undefined)).toBe('4');
});

test('the countdown is right after the phone has slept, and tells of the end', () => {
  jest.useFakeTimers({ now: 0 });
  const end = jest.fn();
  renderIn('en', <ValidTo date={3_600_000} selected={false} setIsOfferExpired={end} />);
  screen.getByText(/01:00:00/);
  jest.setSystemTime(3_540_000);
  act(() => void jest.advanceTimersByTime(1000));
  screen.getByText(/00:00:59/);
  expect(end).not.toHaveBeenCalled();
  act(() => void jest.advanceTimersByTime(59_000));
  expect(end).toHaveBeenCalledWith(true);
  jest.useRealTimers();
});

test.each([
  [180, '2024-03-11T00:00:00.000Z', 60, '11 Mar 2024'],
  [-300, '2024-03-10T00:00:00.000Z', 1020, '10 Mar 2024'],
])('a held session goes to checkout with its own day, %i minutes from UTC', (offset, day, minute, label) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-offset);
  strings.setLanguage('en');
  const appointment = { _id: 'a', dateV3: '2024-03-10T00:00:00.000Z', startSlot: 1320, endSlot: 1365 };
  const consultant = { id: 'c', acceptedDuration: [{ _id: 'd', id: 'd', duration: 45 }] };
  const purchase = heldPurchase(
    {
      _id: 'booked-appointment',
      appointment: { ...appointment, duration: 45 } as AppointmentRecord,
      consultant: consultant as ConsultantProfile,
      endDate: 0,
    },
    false,
  );
  jest.restoreAllMocks();
  expect(purchase).toMatchObject({
    appointmentId: 'a',
    duration: { id: 'd' },
    slot: { dateValue: day, fromValue: minute, dateLabel: label },
  });
});

test('checkout knows the length and the price of a held session as the server does', () => {
  const appointment = { _id: 'a', dateV3: '2024-03-10T00:00:00.000Z', startSlot: 600, duration: 50 };
  const length = (duration: number) => ({ _id: `${duration}`, id: `${duration}`, duration });
  const held = {
    _id: 'booked-appointment' as const,
    appointment: appointment as AppointmentRecord,
    consultant: {
      id: 'c',
      acceptedDuration: [length(45)],
      canOffer50PercentDiscount: true,
    } as ConsultantProfile,
    endDate: 0,
  };
  expect(heldPurchase(held, false, [length(30), length(50)])).toMatchObject({
    duration: length(50),
    consultant: { canOffer50PercentDiscount: true },
  });
  held.consultant.costValue = '250';
  held.consultant.canOffer50PercentDiscount = false;
  const buyers = [
    { memberPercent: 0, isTaxExempt: false },
    { memberPercent: 0, isTaxExempt: true },
    { memberPercent: 20, isTaxExempt: false },
  ];
  const prices = buyers.map((buyer) => firstTotal(heldPurchase(held, false)!, buyer));
  expect(prices).toEqual([239.58, 208.33, 191.66]);
  held.consultant.acceptedDuration.push(length(50));
  const { result } = renderHook(() => useHeldPurchase(held, false));
  expect(result.current.isLoading).toBe(false);
});
