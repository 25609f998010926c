import { QueryClient } from '@tanstack/react-query';
import { updateCachedDataFromRealTime } from './live-reactions';

const like = { reaction: '👍', count: 2, isUsed: true };
const heart = { reaction: '❤️', count: 5, isUsed: false };

test.each([
  [
    'a new reaction',
    { emoji: '😊', emojisLength: 1 },
    [like, heart, { reaction: '😊', count: 1, isUsed: false }],
  ],
  ['another shade of one', { emoji: '👍🏽', emojisLength: 3 }, [{ ...like, count: 3 }, heart]],
  [
    'a change of all counts, without a reaction that was taken back',
    {
      emoji: '👍',
      emojisLength: 3,
      changed: true,
      emojis: [{ reaction: '👍', count: 3 }],
    },
    [
      { ...like, count: 3 },
      { ...heart, count: 0 },
    ],
  ],
  [
    'a change of all counts',
    {
      emoji: '❤️',
      emojisLength: 6,
      changed: true,
      emojis: [
        { reaction: '👍', count: 1 },
        { reaction: '❤️', count: 6 },
      ],
    },
    [
      { ...like, count: 1 },
      { ...heart, count: 6 },
    ],
  ],
  ['a removal', { emoji: '❤️', emojisLength: 0, remove: true }, [like, { ...heart, count: 0 }]],
])('%s reaches every copy of the post and no other post', (_name, change, reactions) => {
  const queryClient = new QueryClient();
  const post = { _id: 'p', text: 'Slept well', reactions: [like, heart] };
  const other = { ...post, _id: 'o' };
  queryClient.setQueryData(['community-post-by-number', 17], post);
  queryClient.setQueryData(['all-community-posts', 'createdAt', -1], {
    pages: [
      { data: [other], page: 1 },
      { data: [post], page: 2 },
    ],
    pageParams: [1, 2],
  });

  updateCachedDataFromRealTime({ queryClient, routes: [], postId: 'p', ...change });

  expect(queryClient.getQueryData(['community-post-by-number', 17])).toEqual({ ...post, reactions });
  expect(queryClient.getQueryData(['all-community-posts', 'createdAt', -1])).toMatchObject({
    pages: [{ data: [other] }, { data: [{ ...post, reactions }] }],
  });
});
