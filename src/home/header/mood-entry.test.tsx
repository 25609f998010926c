/*
 * Renders the mood entry against a stubbed mood service and the real store. One test follows a
 * patient whose mood arrives while the sheet is open, the other a guest who is asked to sign in
 * instead.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useSharedValue } from 'react-native-reanimated';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { MoodEntry } from './MoodEntry';

const service = signedInService();
/**
 * With status 200 this gives an ordinary answer, one record for each date and for one request
 * only.
 */
const moods = (...dates: number[]) =>
  service.fail({
    path: 'v2.0/api/mood-records',
    status: 200,
    times: 1,
    body: { data: dates.map((date) => ({ _id: `${date}`, date })), page: 1, pageCount: 1 },
  });

const Entry = () => <MoodEntry translateYModal={useSharedValue(0)} scrolled={useSharedValue(0)} />;
const open = () =>
  renderIn(
    'en',
    <NavigationContainer>
      <Entry />
    </NavigationContainer>,
  );
const question = () => screen.findByRole('button', { name: 'How do you feel today?' });

test('the question goes once today’s mood is noted, and its sheet goes on', async () => {
  // No dates means an empty list: the mood is known to be absent, so the question appears.
  await moods();
  open();
  fireEvent.click(await question());
  await screen.findByRole('dialog');
  // The new answer must be in place before the invalidation makes the query ask again.
  await moods(Date.now());
  await act(() => queryClient.invalidateQueries());
  await waitFor(() => expect(screen.queryByText('How do you feel today?')).toBeNull());
  // Throws if the dialog has gone together with the question.
  screen.getByRole('dialog');
});

test('a guest signs in first', async () => {
  store.dispatch({ type: 'auth-reset' });
  act(() => void store.dispatch(setNoLoginUser(true)));
  open();
  fireEvent.click(await question());
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(screen.queryByRole('dialog')).toBeNull();
});
