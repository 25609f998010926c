import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { pause } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { getCommunityPostsApi, getMyPostsApi, getPostByIdApi, postKey } from '@/server/community';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const COMMENTS = 'v2.0/api/community-comments';
const REPLIES = 'v2.0/api/community-replies';

const postWith = async (fits: (count: number) => boolean) =>
  (await getCommunityPostsApi(1, 'createdAt', -1)).data.find(({ commentsCount }) => fits(commentsCount))!;
const write = (text: string) => {
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: text } });
  return field;
};
const sent = async (path: string) => (await service.requests(path)).map(({ body }) => body);

test('the first comment of a post that came by a link stands there, once however often one presses', async () => {
  const { _id: post, postNumber } = await postWith((count) => count === 0);
  // It was opened by its id before.
  queryClient.setQueryData(postKey(post), await getPostByIdApi(post));
  await openScreen('post-details-screen', { postNumber });
  await screen.findByText(strings.noRepliesYet);
  write('  Be well ');
  await press('Send', 2);
  await screen.findByText('Be well');
  expect(await sent(COMMENTS)).toEqual([{ text: 'Be well', post }]);
  await waitFor(() => expect(queryClient.getQueryData(postKey(post))).toMatchObject({ commentsCount: 1 }));
  // The author of one's own comment can't be reported from there.
  expect(screen.queryByLabelText(strings.commentMenu)).toBeNull();
});

test('an answer goes to its comment though the button takes the focus, and stands below it', async () => {
  const { _id: postId } = await postWith((count) => count === 1);
  await openScreen('post-details-screen', { postId });
  fireEvent.click(await screen.findByText('Reply'));
  const field = await screen.findByLabelText(strings.writeReply);
  write('Me too');
  fireEvent.blur(field, { relatedTarget: screen.getByLabelText('Send') });
  await press('Send');
  await screen.findByText('Me too');
  expect(await sent(REPLIES)).toMatchObject([{ text: 'Me too', post: postId, comment: expect.any(String) }]);
  expect(await sent(COMMENTS)).toEqual([]);
});

test('one’s own comment shows also below a long list', async () => {
  const { _id: postId } = await postWith((count) => count > 10);
  await openScreen('post-details-screen', { postId });
  await screen.findAllByText('Reply');
  write('The last of many');
  await press('Send');
  await screen.findByText('The last of many');
});

test('a comment without a reply stays in the field, and the patient can see whether it has arrived', async () => {
  const { _id: postId } = await postWith((count) => count === 1);
  await openScreen('post-details-screen', { postId });
  await screen.findByText('Reply');
  const list = `v2.0/api/community-posts/${postId}/comments`;
  const before = (await service.requests(list)).length;
  await service.fail({ path: COMMENTS, status: 0 });
  const field = write('Did it work?');
  await press('Send');
  await screen.findByText(strings.notConfirmed);
  expect(field.value).toBe('Did it work?');
  await waitFor(async () => expect((await service.requests(list)).length).toBeGreaterThan(before));
});

test('blanks alone and too long a text are refused', async () => {
  const { _id: postId } = await postWith((count) => count === 0);
  await openScreen('post-details-screen', { postId });
  await screen.findByText(strings.noRepliesYet);
  expect(write(' \n').value).toBe('');
  expect(write('a'.repeat(501)).value).toBe('');
  expect(write('a'.repeat(500)).value).toHaveLength(500);
});

test('hasty presses love a comment once, and a refusal takes it back', async () => {
  const { _id: postId } = await postWith((count) => count === 1);
  await openScreen('post-details-screen', { postId });
  const love = await screen.findByRole('checkbox', { name: '0 loves' });
  await service.fail({ path: `${COMMENTS}/:id/love`, status: 403, delayMs: 100 });
  fireEvent.click(love);
  fireEvent.click(love);
  expect(await screen.findByRole('checkbox', { name: '1 love' })).toBeTruthy();
  expect(await screen.findByRole('checkbox', { name: '0 loves' })).toBeTruthy();
  expect(await service.requests(`${COMMENTS}/:id/love`)).toHaveLength(1);
});

test('what one is reading outlives a failed reload, but not its deletion', async () => {
  const { _id: postId, text } = await postWith((count) => count === 0);
  const address = `v2.0/api/community-posts/${postId}`;
  await openScreen('post-details-screen', { postId });
  await screen.findByText(text);
  const reload = () => act(() => queryClient.refetchQueries({ queryKey: postKey(postId) }));
  await service.fail({ path: address, status: 403, times: 1 });
  await reload();
  expect(queryClient.getQueryState(postKey(postId))?.status).toBe('error');
  expect(screen.getByText(text)).toBeTruthy();
  await service.fail({ path: address, status: 404 });
  await reload();
  fireEvent.click(await screen.findByText('Close'));
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});

test('a post that is hidden leaves every list, and its page goes', async () => {
  const page = await getCommunityPostsApi(1, 'createdAt', -1);
  const { _id: postId } = page.data.find(({ commentsCount }) => !commentsCount)!;
  const orders = [
    ['all-community-posts', 'createdAt', 1],
    ['community-posts', 'topic'],
  ];
  for (const order of orders) queryClient.setQueryData(order, { pages: [page], pageParams: [1] });
  await openScreen('post-details-screen', { postId });
  await press(strings.postMenu);
  await service.fail({ path: 'v2.0/api/community-posts/:id/hide-posts', status: 204 });
  fireEvent.click(await screen.findByText(strings.hidePost));
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  for (const order of orders) expect(JSON.stringify(queryClient.getQueryData(order))).not.toContain(postId);
});

test('one’s own post can’t be reported', async () => {
  const { _id: postId } = (await getMyPostsApi(1)).data[0]!;
  await openScreen('post-details-screen', { postId });
  await press(strings.postMenu);
  await screen.findByText(strings.hidePost);
  expect(screen.queryByText(strings.report)).toBeNull();
});

test('the last reaction goes when the member who gave it takes it back', async () => {
  const { data } = await getCommunityPostsApi(1, 'createdAt', -1);
  const { _id: postId, reactions } = data.find((post) => post.reactions.length === 1)!;
  const { reaction } = reactions[0]!;
  const chip = () => screen.queryByRole('button', { name: new RegExp(`^${reaction}`, 'u') })?.textContent;
  await openScreen('post-details-screen', { postId });
  // Told again until the page listens, and never before it has taken in what it was told.
  const tell = (counts: object, shown: string | undefined) =>
    waitFor(async () => {
      const entry = { ...counts, updatedAt: Date.now(), lastUser: 'another' };
      await service.realtime.set(`communityPosts/${postId}`, entry);
      await pause(1500);
      expect(chip()).toBe(shown);
    });
  await tell({ reactions: { [reaction]: 7 } }, `${reaction}7`);
  // The database keeps no empty record.
  await tell({}, undefined);
});
