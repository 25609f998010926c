import { newestPlan, nextHeld } from './use-offers';

const held = (appointment: string, expiresAt: number) => ({ consultant: 'c', appointment, expiresAt });

test('one hold that is over hides no other one', () => {
  expect(nextHeld({ a: held('first', 150), b: held('last', 200), c: held('over', 50) }, 100)).toMatchObject({
    appointmentId: 'last',
    endsAt: 200,
  });
  expect(nextHeld({ a: held('over', 100) }, 100)).toBeUndefined();
  // The database gives a list where the keys are small numbers.
  expect(nextHeld([null, held('listed', 150)], 100)).toMatchObject({ appointmentId: 'listed' });
});

test('the newest plan counts whose offer still stands', () => {
  const plans = {
    ended: { createdAt: 3, endDate: '1970-01-01T00:00:01.000Z' },
    newest: { createdAt: 2, endDate: '1970-01-01T00:01:00.000Z', programId: 'program' },
    older: { createdAt: 1, endDate: '1970-01-01T00:09:00.000Z' },
  };
  expect(newestPlan(plans, 5000)).toMatchObject({ id: 'newest', programId: 'program', endsAt: 60_000 });
  expect(newestPlan(null, 5000)).toBeUndefined();
});
