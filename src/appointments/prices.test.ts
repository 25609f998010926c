import { heldPrice, shareWithoutTax } from './prices';

test('a held session costs its time and the tax', () => {
  expect(heldPrice(200, 45, false)).toBe(172.5);
  expect(heldPrice('200', 45, true)).toBe(150);
  expect(heldPrice(250, 50, false)).toBe(239.58);
});

test('the tax in a patient’s share comes out again, rounded once', () => {
  expect([115, 57.5, 100].map((share) => shareWithoutTax(share, 15))).toEqual([100, 50, 86.96]);
});
