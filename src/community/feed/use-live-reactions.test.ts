import { act, renderHook } from '@testing-library/react';
import { queryClient } from '@/server/query';
import { useLiveReactions } from './use-live-reactions';

let mockTell: { added: (entry: object, postId: string) => void };
jest.mock('@/platform/realtime', () => ({
  onChild: (_news: object, listeners: typeof mockTell) => {
    mockTell = listeners;
    return () => {};
  },
}));
jest.mock('@/server/realtime', () => ({
  useFirebaseListener: jest.requireActual<typeof import('react')>('react').useEffect,
}));
jest.mock('@/foundation/navigation/hooks', () => ({ useIsInFront: () => true }));

test.each([
  ['any of its counts may be the new one', { '👍': 4, '🫶': 2 }, [4, 2]],
  ['its last reactions may have been taken back', undefined, [0, 0]],
])('the first change of an older post is told as a new entry: %s', (_name, reactions, counts) => {
  jest.useFakeTimers();
  const post = {
    _id: 'p',
    reactions: ['👍', '🫶'].map((reaction) => ({ reaction, count: 2, isUsed: false })),
  };
  queryClient.setQueryData(['community-post-by-id', 'p'], post);
  renderHook(() => useLiveReactions());
  act(() => {
    mockTell.added({ reactions, lastUser: 'another' }, 'p');
    jest.advanceTimersByTime(1200);
  });
  const { reactions: shown } = queryClient.getQueryData<typeof post>(['community-post-by-id', 'p'])!;
  expect(shown.map(({ count }) => count)).toEqual(counts);
  jest.useRealTimers();
});
