/*
 * Runs the community profile pages against a test service and checks what the patient sees, what
 * the store holds and which requests went out. The set-up tests share takenFor, which reads the
 * first page only after the profile is known. The others cover the name field and the seen mark.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import {
  onResetCommunityUser,
  onSelectedCommunityName,
  onSetCommunityUser,
} from '@/foundation/store/slices/community';
import { communityStateOf, getCommunityUserApi } from '@/server/community';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const PROFILE = 'v2.0/api/community-users';
const noEmoji = 'The first emoji is still to be chosen';

// The store outlives a single test, so an emoji or name from one would pass for the profile of the
// next.
beforeEach(() => store.dispatch(onResetCommunityUser()));

/** What the first page of the set-up takes the patient for. */
async function takenFor() {
  // Continue appears only once the profile is known. The emojis are loaded lazily and may come
  // later, hence the second wait.
  const next = await screen.findByLabelText('Continue', { selector: 'button, [role=button]' });
  await waitFor(() => expect(screen.getAllByText('😀')).not.toHaveLength(0));
  return next.getAttribute('aria-disabled') === 'true'
    ? noEmoji
    : store.getState().community.yourCommunityName;
}

test.each([
  ['an old member on a new phone', undefined, 'ياسمين'],
  ['a patient without a profile', { status: 200, body: {} }, noEmoji],
  ['a patient whose profile isn’t found', { status: 404 }, noEmoji],
])('the set-up knows %s', async (_who, reply, expected) => {
  // The first row has no reply of its own and gets the service's ordinary profile.
  if (reply) await service.fail({ path: PROFILE, ...reply });
  await openScreen('select-avatar');
  expect(await takenFor()).toBe(expected);
});

test('a patient who can’t be looked up chooses nothing until the server answers', async () => {
  // An earlier run knew of no profile; another phone has made one since.
  queryClient.setQueryData(['community-user'], { _id: '', topics: [] }, { updatedAt: 1 });
  // Fails a single time, so that "Try again" can succeed.
  await service.fail({ path: PROFILE, status: 403, times: 1 });
  await openScreen('select-avatar');
  await screen.findByText('We can’t look up your profile');
  expect(screen.queryByLabelText('Continue')).toBeNull();
  await press('Try again');
  expect(await takenFor()).toBe('ياسمين');
});

test('the name begins with the one that the community knows, and isn’t empty', async () => {
  store.dispatch(onSelectedCommunityName({ selectedCommunityName: 'Still water' }));
  await openScreen('community-updated-name');
  const name = screen.getByLabelText<HTMLInputElement>('Your name', { selector: 'input' });
  expect(name.value).toBe('Still water');
  // Spaces alone look empty and disable the button, but don't replace the name in the store.
  act(() => void fireEvent.change(name, { target: { value: '  ' } }));
  expect(name.value).toBe('');
  expect(screen.getByLabelText('Continue').getAttribute('aria-disabled')).toBe('true');
  act(() => void fireEvent.change(name, { target: { value: 'Palm ' } }));
  // Going back for another emoji must not bring the real name in its place.
  act(() => navigationRef.goBack());
  act(() => navigationRef.navigate('community-updated-name'));
  expect(screen.getByLabelText<HTMLInputElement>('Your name', { selector: 'input' }).value).toBe('Palm ');
  await press('Continue');
  expect(inFront()?.name).toBe('interested-topics');
  expect(store.getState().community.yourCommunityName).toBe('Palm ');
});

test('an unread notification counts as seen with the tap that opens its post', async () => {
  const profile = await getCommunityUserApi();
  // The page asks for notifications only with a member id from the store.
  store.dispatch(onSetCommunityUser(communityStateOf(profile)!));
  await openScreen('my-community-notification');
  await waitFor(() => expect(screen.getAllByText('Somebody commented on your post')).toHaveLength(3));
  expect(screen.getAllByLabelText('New')).toHaveLength(1);
  // Taps the first notification twice and the second once. Only the very first tap meets an unread
  // one, so three taps make one request.
  for (const at of [0, 0, 1]) {
    act(() => void fireEvent.click(screen.getAllByText('Somebody commented on your post')[at]!));
    expect(inFront()).toMatchObject({ name: 'post-details-screen', params: { postId: expect.any(String) } });
    act(() => navigationRef.goBack());
    // Waits until the list knows of the seen mark. A faster second tap could still find the
    // notification unread and report it again.
    await waitFor(() => expect(screen.queryAllByLabelText('New')).toHaveLength(0));
  }
  const seen = (await service.requests()).filter(({ path }) => path.endsWith('/seen'));
  expect(seen).toHaveLength(1);
});
