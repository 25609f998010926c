import { act, waitFor } from '@testing-library/react';
import { renderAccessor, signedInService } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const newest = { sortBy: 'createdAt', sortType: -1 } as const;
const bulk = 'v2.0/api/community-posts/:id/reactions/bulk';

/** The first post of the feed, in the feed and on its own page. */
async function openPost() {
  const { result } = renderAccessor(() => server.useGetCommunityPosts(newest));
  await waitFor(() => expect(result.current.data).toBeDefined());
  const { _id } = result.current.data![0]!;
  const page = renderAccessor(() => server.useGetPostById(_id));
  await waitFor(() => expect(page.result.current.data).toBeDefined());
  return {
    _id,
    post: () => result.current.data![0]!,
    reload: () => act(() => result.current.refetch()),
    /** As "❤️ 3*", with a star for the patient's own. */
    shown: () => {
      const written = (post: server.CommunityPost) =>
        post.reactions.map(({ reaction, count, isUsed }) => `${reaction} ${count}${isUsed ? '*' : ''}`);
      expect(written(page.result.current.data!)).toEqual(written(result.current.data![0]!));
      return written(result.current.data![0]!);
    },
  };
}

const sent = async () =>
  (await service.requests())
    .filter(({ path }) => path.includes('/reactions'))
    .map(({ body }) => body as { reactions?: unknown[]; reaction?: string });
const add = (reaction: string) => ({ action: 'ADD', reaction });

test('quick presses make one request, which leaves out what was pressed back', async () => {
  const { post, shown } = await openPost();
  act(() => {
    for (const emoji of ['🌷', '👍', '👍', '🌷', '🌷']) server.toggleReaction(post(), emoji);
  });
  await waitFor(() => expect(shown()).toEqual(['🌷 1*', '👍 0']));
  await waitFor(async () => expect(await sent()).toEqual([{ reactions: [add('🌷')] }]));
});

test('a reaction that is given while another is being sent stays, also in a list that is read meanwhile', async () => {
  await service.fail({ path: bulk, delayMs: 900, times: 1 });
  const { post, shown, reload } = await openPost();
  act(() => server.toggleReaction(post(), '❤️'));
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  act(() => server.toggleReaction(post(), '👍'));
  await reload();
  expect(shown()).toEqual(['❤️ 1*', '👍 1*']);
  await waitFor(async () => expect(await sent()).toHaveLength(2));
  expect(await sent()).toEqual([{ reactions: [add('❤️')] }, { reactions: [add('👍')] }]);
  await reload();
  expect(shown()).toEqual(['❤️ 1*', '👍 1*']);
});

test('only what fails is taken back: other members’ counts and later choices stay', async () => {
  await service.fail({ path: bulk, status: 400 });
  const { _id, post, shown } = await openPost();
  act(() => server.toggleReaction(post(), '❤️'));
  act(() => server.pickReaction(post(), '🌟'));
  act(() =>
    server.changePosts(
      (one) => one._id === _id,
      (one) => ({ ...one, reactions: one.reactions.map((entry) => ({ ...entry, count: entry.count + 4 })) }),
    ),
  );
  await waitFor(() => expect(shown()).toEqual(['❤️ 4', '🌟 5*']));
  // Another skin colour of a reaction that the patient has given already changes nothing.
  act(() => server.pickReaction(post(), '🌟'));
  expect(shown()).toEqual(['❤️ 4', '🌟 5*']);
  expect(await sent()).toEqual([{ reactions: [add('❤️')] }, { reaction: '🌟' }]);
});
