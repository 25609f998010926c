import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
// Loaded before the tests, or it would take up the time that an experiment may wait.
import '@/platform/realtime/client';
import { signedInService } from '@/server/testing';
import { chooseVariant, variantsInTurn } from '.';

const service = signedInService();
const node = 'prod-auto-match-flow';
const matching = {
  field: 'autoMatchFlow',
  node,
  after: variantsInTurn('ONE_CONSULTANT', 'THREE_CONSULTANTS'),
} as const;
const kept = () => store.getState().auth.user?.user.autoMatchFlow;

test('patients get the variants in turn, and each keeps the first one given', async () => {
  await service.realtime.set(node, 'ONE_CONSULTANT');
  expect(await chooseVariant(matching)).toBe('THREE_CONSULTANTS');
  await waitFor(() => expect(kept()).toBe('THREE_CONSULTANTS'));
  expect(await service.realtime.get(node)).toBe('THREE_CONSULTANTS');
  expect(await chooseVariant(matching)).toBe('THREE_CONSULTANTS');
  expect(matching.after('something else')).toBe('ONE_CONSULTANT');
});

test.each<[string, () => unknown]>([
  [
    'the database doesn’t answer',
    () => service.fail({ path: 'v2.0/api/patient/:id/generate-token', delayMs: 60_000 }),
  ],
  [
    'the patient is refused there',
    () => service.fail({ path: 'v2.0/api/patient/:id/generate-token', status: 500 }),
  ],
  ['nobody is signed in', () => store.dispatch({ type: 'auth-reset' })],
])('when %s, the first variant comes soon and nothing is kept', async (_why, prepare) => {
  await service.realtime.set(node, 'ONE_CONSULTANT');
  await prepare();
  const start = Date.now();
  expect(await chooseVariant(matching)).toBe('ONE_CONSULTANT');
  expect(Date.now() - start).toBeLessThan(30_000);
  expect(kept()).toBeUndefined();
  expect(await service.realtime.get(node)).toBe('ONE_CONSULTANT');
});
