import { computeHideTabby, computeHideTamara, isDroppedForWallet } from './PaymentMethodSection';

const offer = (_total: number, more = {}) => ({
  isInsuranceAppointment: false,
  isInsuranceInstant: false,
  isSuadi: false,
  _total,
  ...more,
});

test.each([
  [offer(74.99), []],
  [offer(75), ['tabby']],
  [offer(100), ['tabby', 'tamara']],
  [offer(2500), ['tabby', 'tamara']],
  [offer(2500.01), ['tabby']],
  [offer(500, { isSuadi: true }), []],
  [offer(500, { isInsuranceInstant: true }), []],
  [offer(500, { isInsuranceAppointment: true }), []],
])('who may pay by instalments: %j', (given, offered) => {
  const hidden = { tabby: computeHideTabby(given), tamara: computeHideTamara(given) };
  expect(Object.keys(hidden).filter((name) => !hidden[name as keyof typeof hidden])).toEqual(offered);
});

test.each([
  ['tamara', 2400, true],
  ['tamara', 2000, false],
  ['tabby', 50, true],
  ['tabby', -50, false],
  ['card', 50, false],
] as const)('when the wallet pays first, %s for %d goes: %s', (method, rest, isDropped) => {
  expect(isDroppedForWallet(method, offer(rest))).toBe(isDropped);
});
