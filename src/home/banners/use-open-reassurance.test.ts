/*
 * Checks how `useOpenReassurance` gets from `undefined`, nothing known yet, to a session or to
 * `null`, no open one. The sessions come from the realtime database of the test service.
 */
import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
// Loading it would take up the time that the banners wait.
import '@/platform/realtime/client';
import { renderAccessor, signedInService } from '@/server/testing';
import { useOpenReassurance } from './use-open-reassurance';

const service = signedInService();

test('the last session that is open shows, and is known at once at the next visit', async () => {
  // a3 is last but completed, so of the two that are open the later one, a2, is expected.
  await service.realtime.set(`velmor-appointments/${store.getState().auth.user?.user.id}`, {
    a1: { appointment: 'a1', status: 'on-going' },
    a2: { appointment: 'a2', status: 'on-going' },
    a3: { appointment: 'a3', status: 'completed' },
  });
  const first = renderAccessor(useOpenReassurance);
  expect(first.result.current).toBeUndefined();
  await waitFor(() => expect(first.result.current).toMatchObject({ appointment: 'a2' }));
  first.unmount();
  // Read without waiting: the answer can only come from the query cache, which outlives the first
  // component.
  expect(renderAccessor(useOpenReassurance).result.current).toMatchObject({ appointment: 'a2' });
});

test('banners don’t wait for a database that keeps silent', async () => {
  // A minute is far beyond the two seconds that the hook waits before it settles for `null`.
  await service.fail({ path: 'v2.0/api/patient/:id/generate-token', delayMs: 60_000 });
  const { result } = renderAccessor(useOpenReassurance);
  await waitFor(() => expect(result.current).toBeNull());
});
