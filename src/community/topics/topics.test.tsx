import { screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import {
  onResetCommunityUser,
  onSelectedCommunityName,
  onSetCommunityUser,
} from '@/foundation/store/slices/community';
import { communityStateOf, communityUserKey, getCommunityUserApi } from '@/server/community';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const PROFILE = 'v2.0/api/community-users';

beforeEach(() => store.dispatch(onResetCommunityUser()));

async function beMember() {
  const profile = await getCommunityUserApi();
  queryClient.setQueryData(communityUserKey(), profile);
  store.dispatch(onSetCommunityUser(communityStateOf(profile)!));
}
const sent = async () =>
  (await service.requests(PROFILE)).flatMap(({ method, body }) =>
    method === 'PUT' ? (body as { name: string; icon: string; topics: string[] }) : [],
  );

test('two topics that are followed quickly both stay, under the name that the others know', async () => {
  await beMember();
  store.dispatch(onSelectedCommunityName({ selectedCommunityName: 'Tried and not kept' }));
  await openScreen('topics');
  await press('Follow, Anxiety', 2);
  await press('Follow, Being a parent');
  await waitFor(async () => expect(await sent()).toHaveLength(2));
  const [first, second] = await sent();
  expect(first).toMatchObject({ name: 'ياسمين', icon: '🌼' });
  expect(second!.topics).toEqual([...first!.topics, expect.any(String)]);
  await waitFor(() => expect(screen.getAllByText('Following')).toHaveLength(5));
});

test('a change that fails leaves what was followed', async () => {
  await beMember();
  await service.fail({ path: PROFILE, method: 'PUT', status: 200, body: {} });
  await openScreen('topics');
  await press('Following, Sleep');
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await screen.findByLabelText('Following, Sleep');
  expect(store.getState().community.selectedTopics).toHaveLength(3);
});

test('a patient without a profile is asked to join, and nothing is sent', async () => {
  await service.fail({ path: PROFILE, status: 200, body: {} });
  await openScreen('topics');
  await press('Follow, Sleep');
  expect(store.getState().community.isCommunityModalOpen).toBe(true);
  expect(inFront()?.name).toBe('home-bottom-tabs');
  expect(await sent()).toEqual([]);
});

test('a new member follows everything, and a reply without a profile saves nothing', async () => {
  store.dispatch(
    onSetCommunityUser({
      ...store.getState().community,
      selectedEmoji: '🌿',
      yourCommunityName: 'Palm',
    }),
  );
  await service.fail({ path: PROFILE, method: 'PUT', status: 200, body: {}, times: 1 });
  await openScreen('interested-topics');
  await waitFor(() => expect(screen.getAllByText('Following')).toHaveLength(6));
  await press('Following, Sleep');
  await press('Continue', 2);
  await screen.findByText('Something went wrong. Please try again.');
  expect(store.getState().community.hasCommunityUser).toBe(false);
  await press('Close');
  await press('Continue');
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'home-bottom-tabs', params: { screen: 'community' } }),
  );
  expect((await sent()).map(({ topics }) => topics.length)).toEqual([5, 5]);
  expect(store.getState().community).toMatchObject({ hasCommunityUser: true });
});
