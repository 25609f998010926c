import { shareWithoutTax } from './prices';

test('the tax in a patient’s share comes out again, rounded once', () => {
  expect([115, 57.5, 100].map((share) => shareWithoutTax(share, 15))).toEqual([100, 50, 86.96]);
});
