import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import {
  onResetCommunityUser,
  onSetCommunityUser,
  onUserHasAcceptedTerms,
} from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { communityStateOf, getCommunityUserApi } from '@/server/community';
import { queryClient } from '@/server/query';
import { setSessionEnding } from '@/server/session/ending';
import { signedInService } from '@/server/testing';
import { openScreen, openSheet, press } from '@/shell/testing';
import { cutText } from '../typed-text';
import { CreatePostModal } from './CreatePostModal';

const service = signedInService();
const POSTS = 'v2.0/api/community-posts';

beforeEach(() => store.dispatch(onResetCommunityUser()));
// A sign-out leaves no draft to the next test.
afterEach(() => {
  setSessionEnding(true);
  setSessionEnding(false);
});

const open = () => openSheet((state) => <CreatePostModal state={state} />, undefined);
const sent = async () =>
  (await service.requests(POSTS)).flatMap(({ method, body }) => (method === 'POST' ? [body] : []));

test('a post without a reply is kept as it is, and goes out once however often one presses', async () => {
  await service.fail({ path: 'v2.0/api/community-users', status: 403 });
  const { unmount } = open();
  fireEvent.click(await screen.findByText(strings.readAndAgree));
  // A late word of the server about the rules must not turn the page.
  act(() => void store.dispatch(onUserHasAcceptedTerms({ userHasAcceptedTerms: true })));
  act(() => void store.dispatch(onUserHasAcceptedTerms({ userHasAcceptedTerms: false })));
  fireEvent.click(await screen.findByText(strings.HELP));
  const field = await screen.findByRole('textbox');
  fireEvent.change(field, { target: { value: 'How do you sleep? \n' } });
  fireEvent.click(screen.getByText(strings.selectTopic));
  fireEvent.click(await screen.findByRole('radio', { name: 'Sleep' }));
  await service.fail({ path: POSTS, method: 'POST', status: 0, times: 1 });
  const feed = ['all-community-posts'];
  queryClient.setQueryData(feed, {});
  await waitFor(() => expect(screen.getByText(strings.createPost)).toBeTruthy());
  await screen.findByText(strings.post);
  await press(strings.post);
  await screen.findByText(strings.notConfirmed);
  // The patient looks there whether it has gone through.
  expect(queryClient.getQueryState(feed)?.isInvalidated).toBe(true);
  unmount();

  open();
  expect(await screen.findByDisplayValue(/How do you sleep/)).toBeTruthy();
  await press(strings.post, 2);
  await waitFor(async () => expect(await sent()).toHaveLength(2));
  const [, post] = await sent();
  expect(post).toEqual({
    text: 'How do you sleep?',
    purpose: 'HELP',
    topic: expect.any(String),
    hashtags: [],
    hasAcceptedTerms: true,
  });
  await waitFor(() => expect(store.getState().community.userHasAcceptedTerms).toBe(true));
});

test('who agrees to the rules and posts nothing has agreed all the same, and keeps the profile', async () => {
  const PROFILE = 'v2.0/api/community-users';
  const profile = await getCommunityUserApi();
  const newcomer = { ...profile, hasAcceptedTerms: false };
  await service.fail({ path: PROFILE, method: 'GET', status: 200, body: newcomer });
  store.dispatch(onSetCommunityUser(communityStateOf(newcomer)!));
  open();
  await press(strings.readAndAgree);
  const saves = async () => (await service.requests(PROFILE)).filter(({ method }) => method === 'PUT');
  expect(await saves()).toEqual([]);
  await press(strings.close);
  await waitFor(async () => expect(await saves()).toHaveLength(1));
  expect((await saves())[0]!.body).toEqual({
    icon: profile.icon,
    name: profile.name,
    topics: profile.topics.map(({ _id }) => _id),
    hasAcceptedTerms: true,
  });
});

test('a longer text is cut, but no emoji in half', () => {
  expect(cutText('a'.repeat(600))).toHaveLength(500);
  expect(cutText(`${'a'.repeat(499)}🌱`)).toBe('a'.repeat(499));
});

test('a patient without a name in the community is asked to join before sharing a story', async () => {
  await openScreen('share-with-community');
  expect(screen.queryByText(strings.bookAnotherSession)).toBeNull();
  await press(strings.shareNow2);
  expect(store.getState().community.isCommunityModalOpen).toBe(true);
  expect(navigationRef.getCurrentRoute()?.name).toBe('home-bottom-tabs');
});
