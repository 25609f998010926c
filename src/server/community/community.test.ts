import { act, waitFor } from '@testing-library/react';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const newest = { sortBy: 'createdAt', sortType: -1 } as const;
const ids = { postId: 'p', commentId: 'c' };

testRequests(service, {
  'a comment that is loved is unloved': [
    () => server.love_UnLoveCommentApi({ ...ids, isLoved: true }),
    { method: 'PUT', path: 'v2.0/api/community-comments/c/unlove', body: { post: 'p' } },
  ],
  'a reply names its post and its comment': [
    () => server.love_UnLoveReplyApi({ ...ids, replyId: 'r', isLoved: false }),
    { method: 'PUT', path: 'v2.0/api/community-replies/r/love', body: { post: 'p', comment: 'c' } },
  ],
  'a reported person': [
    () => server.reportCommunityUserApi({ id: 'u/1', body: ids }),
    { method: 'PUT', path: 'v2.0/api/community-users/u%2F1/report', body: ids },
  ],
  'posts without a topic': [
    () => server.getCommunityPostsTopicApi(2, []),
    { path: 'v2.0/api/community-posts', query: { page: '2', limit: '10' } },
  ],
  'few replies at a time': [
    () => server.getCommentRepliesApi(1, 'c'),
    { path: 'v2.0/api/community-comments/c/replies', query: { page: '1', limit: '5' } },
  ],
});

test('each order of the feed has pages of its own', async () => {
  const { result } = renderAccessor(() => ({
    newest: server.useGetCommunityPosts(newest),
    busiest: server.useGetCommunityPosts({ sortBy: 'commentsCount', sortType: -1 }),
  }));
  await waitFor(() => {
    expect(result.current.busiest.data).toHaveLength(10);
    expect(result.current.newest.data).toHaveLength(10);
  });
  await act(() => result.current.newest.fetchNextPage());
  await waitFor(() => expect(result.current.newest.data).toHaveLength(20));
  expect(result.current.busiest.data).toHaveLength(10);
  const counts = result.current.busiest.data!.map(({ commentsCount }) => commentsCount);
  expect(counts).toEqual(counts.toSorted((a, b) => b - a));
});

test('a post is written once, reacted to, hidden and deleted', async () => {
  const [topic] = await topics();
  const { result } = renderAccessor(() => ({
    create: server.useCreatePost(),
    mine: server.useGetMyPosts(),
    remove: server.useDeleteMyPost(),
    hide: server.useHidePost(),
  }));
  await waitFor(() => expect(result.current.mine.data).toBeDefined());
  const post = { text: 'صباح هادئ', topic: topic!._id, hashtags: [], purpose: 'THOUGHT' as const };
  await act(() => result.current.create.mutateAsync(post));
  await act(() => result.current.mine.refetch());
  await waitFor(() => expect(result.current.mine.data![0]).toMatchObject({ text: 'صباح هادئ' }));
  const written = result.current.mine.data![0]!;
  expect(written.topic._id).toBe(topic!._id);

  const reactions = [{ action: 'ADD', reaction: '🌷' }] as const;
  await server.adRemoveReactionAPI(written._id, { reactions: [...reactions] });
  expect((await server.getPostByNumberApi(written.postNumber)).reactions).toEqual([
    { reaction: '🌷', count: 1, isUsed: true },
  ]);
  const done = await act(() => result.current.remove.mutateAsync({ id: written._id }));
  expect(done).toEqual({ success: true });

  await service.fail({ path: 'v2.0/api/community-posts/x/hide-posts', status: 200 });
  expect(await act(() => result.current.hide.mutateAsync({ id: 'x' }))).toEqual({ success: false });
});

test('a feed that was just loading when a post was hidden still comes', async () => {
  const path = 'v2.0/api/community-posts/interests';
  await service.fail({ path, delayMs: 500, times: 1 });
  const { result } = renderAccessor(() => server.useGetCommunityPosts(newest));
  await waitFor(async () => expect(await service.requests(path)).toHaveLength(1));
  await act(() => server.removePosts(() => false));
  await waitFor(() => expect(result.current.data).toHaveLength(10));
});

test('a post whose reply is lost isn’t sent again', async () => {
  await service.fail({ path: 'v2.0/api/community-posts', method: 'POST', status: 500, times: 9 });
  const { result } = renderAccessor(server.useCreatePost);
  const post = { text: 'a', topic: 't', hashtags: [], purpose: 'HELP' as const };
  await act(() => result.current.mutateAsync(post).catch(() => {}));
  expect(await service.requests()).toHaveLength(1);
});

test('replies wait until they are asked for', async () => {
  const { result } = renderAccessor(() => [
    server.useGetPostComments(undefined).isIdle,
    server.useGetCommentReplies('c', false).isIdle,
  ]);
  expect(result.current).toEqual([true, true]);
  expect(await service.requests()).toEqual([]);
});

test('the topics of a profile are written as ids and read as records', async () => {
  const [first, second] = await topics();
  const profile = { icon: '🌊', name: 'بحر', topics: [second!._id] };
  await server.addCommunityUserAPI(profile);
  const { topics: followed } = await server.getCommunityUserApi();
  expect(followed).toMatchObject([{ _id: second!._id, name: second!.name }]);
  expect(first!.name.ar).not.toBe(second!.name.ar);
});

test('a new member is one at once, also if the connection breaks right after the saving', async () => {
  const PROFILE = 'v2.0/api/community-users';
  await service.fail({ path: PROFILE, method: 'GET', status: 200, body: {}, times: 1 });
  const { result } = renderAccessor(() => ({
    member: server.useCommunityUser(),
    save: server.useAddCommunityUser(),
  }));
  await waitFor(() => expect(result.current.member.data).toMatchObject({ _id: '' }));
  await service.fail({ path: PROFILE, method: 'GET', status: 0, delayMs: 3000 });
  await act(() => result.current.save.mutateAsync({ icon: '🌴', name: 'Palm', topics: [] }));
  await waitFor(() => expect(result.current.member.data).toMatchObject({ name: 'Palm' }));
});

test('each kind of banner brings what it leads to', async () => {
  const { result } = renderAccessor(server.useBannersGuideCommunity);
  await waitFor(() => expect(result.current.data).toBeDefined());
  expect(result.current.data).toMatchObject([
    { type: 'course', course: { title: expect.any(String), imageUrl: expect.stringMatching(/^http/) } },
    { type: 'event', event: { titleV2: { ar: expect.any(String) } } },
    { type: 'program', program: { name: expect.any(String), imageUri: expect.stringMatching(/^http/) } },
    { type: 'instant-appointment' },
    { type: 'patient-referral' },
  ]);
});

async function topics() {
  const { result } = renderAccessor(server.useTopics);
  await waitFor(() => expect(result.current.data).toBeDefined());
  return result.current.data!;
}
