import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { renderAccessor, signedInService } from '@/server/testing';
import { useMatch } from './use-match';

const service = signedInService();

const take = (id: string) =>
  service.realtime.set(`patient/${store.getState().auth.user!.user.id}/lastInstant`, { id });

test('only the awaited session ends the search, and a patient who stops it before is led nowhere', async () => {
  await take('an earlier one');
  let awaited = 'mine';
  const { result, rerender } = renderAccessor(() => useMatch(awaited));
  await new Promise((done) => setTimeout(done, 1000));
  expect(result.current).toBe('searching');
  await take('mine');
  await waitFor(() => expect(result.current).toBe('taken'));

  awaited = '';
  rerender();
  await new Promise((done) => setTimeout(done, 3500));
  awaited = 'mine';
  rerender();
  expect(result.current).toBe('taken');
});
