import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type CommunityPost, useGetCommunityPosts } from '@/server/community';
import { signedInService } from '@/server/testing';
import { inFront, openScreens, press } from '@/shell/testing';
import { LivePosts } from './PostLists';

const service = signedInService();
const newest = { sortBy: 'createdAt', sortType: -1 } as const;
const menu = jest.fn<void, [CommunityPost]>();

function Host() {
  return <LivePosts pages={useGetCommunityPosts(newest)} sort={newest} onMoreActionPress={menu} />;
}

const member = { _id: 'm', name: 'Wave', icon: '🌊' };
const today = new Date();
today.setHours(12, 5, 0, 0);

/** Opens a feed with these posts. */
async function openFeed(...posts: object[]) {
  const data = posts.map((post, at) => ({
    _id: `p${at}`,
    text: `Words ${at}`,
    communityUser: member,
    ...post,
  }));
  await service.fail({
    path: 'v2.0/api/community-posts/interests',
    status: 200,
    body: { page: 1, pageCount: 1, data },
  });
  openScreens({ host: Host });
  await screen.findByText('Words 0');
}

test('a post says when it was written, and one that comes twice stands there once', async () => {
  const topic = { _id: 't', name: { ar: 'النوم', en: 'Sleep' }, color: '#E9EDFE' };
  const written = { createdAt: today.toISOString(), topic };
  await openFeed(written, { createdAt: '2024-03-05T21:05:00' }, { ...written, _id: 'p0' });
  expect(screen.getAllByText('Words 0')).toHaveLength(1);
  expect(screen.getByText('12:05 pm')).toBeTruthy();
  expect(screen.getByText('05 Mar')).toBeTruthy();
  expect(screen.getByText('09:05 PM')).toBeTruthy();
});

test('the team and consultants show who they are, members never more than their chosen name', async () => {
  const consultant = {
    _id: 'c',
    type: 'doctor',
    nameV2: { ar: 'نورة', en: 'Dr. Noura' },
    typeId: { name: { ar: 'طبيبة', en: 'doctor' } },
  };
  await openFeed(
    {},
    { communityUser: { isAdmin: true, name: 'x' } },
    { communityUser: undefined, consultant },
  );
  expect(screen.getByText('Wave')).toBeTruthy();
  expect(screen.getByText(strings.halvioTeam)).toBeTruthy();
  expect(screen.getByText('doctor')).toBeTruthy();
  await service.fail({ path: 'api/consultants', status: 200, body: [consultant] });
  await press('Dr. Noura');
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'consultant-profile', params: { id: 'c' } }));
  expect(store.getState().appointmentTag.appointmentTag).toBe('PATIENT_COMMUNITY_APPOINTMENTS');
});

test('more than eight reactions open on request, and the number of comments leads to the field', async () => {
  const reactions = [...'🌟🙏💪🌸🍀👏🌷🫂🤍'].map((reaction) => ({ reaction, count: 2, isUsed: false }));
  await openFeed({ reactions: [...reactions, { reaction: '👍', count: 0 }], commentsCount: 3 });
  expect(screen.queryByText('🤍')).toBeNull();
  fireEvent.click(screen.getByText('1 more'));
  expect(screen.getByText('🤍')).toBeTruthy();
  expect(screen.queryByText('👍')).toBeNull();
  fireEvent.click(screen.getByText('3 comments'));
  await waitFor(() => expect(inFront()?.name).toBe('post-details-screen'));
  expect(inFront()?.params).toMatchObject({ postId: 'p0', focusInput: true, sort: newest });
});

test('without a connection a reaction is refused in words, and doesn’t show for a moment', async () => {
  await openFeed({ reactions: [{ reaction: '🌟', count: 2, isUsed: false }] });
  const connect = (payload: boolean) =>
    act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));
  connect(false);
  fireEvent.click(screen.getByText('🌟'));
  await screen.findByText(strings.makeSureYourConnected);
  expect(screen.getByText('2')).toBeTruthy();
  connect(true);
});
