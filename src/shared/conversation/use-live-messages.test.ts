import { act, renderHook } from '@testing-library/react';
import { useLiveMessages } from './use-conversation-data';

const mockTell: Record<string, (value: unknown, key: string) => void> = {};
jest.mock('@/platform/realtime', () => ({
  onChild: ({ path }: { path: string }, { changed }: { changed: (typeof mockTell)[string] }) => {
    mockTell[path] = changed;
    return () => {};
  },
}));
jest.mock('@/server/realtime', () => ({
  useFirebaseListener: jest.requireActual<typeof import('react')>('react').useEffect,
}));

test('another chat begins without the messages of the first, and a closed one keeps its own', () => {
  const { result, rerender } = renderHook(useLiveMessages, { initialProps: 'messages/one' });
  act(() => mockTell['messages/one']!({ type: 'text' }, 'k1'));
  rerender('');
  act(() => result.current[1]([...result.current[0].values()], { deleted: true }));
  expect([...result.current[0].entries()]).toMatchObject([['k1', { deleted: true }]]);
  rerender('messages/two');
  expect([...result.current[0].keys()]).toEqual([]);
  act(() => mockTell['messages/two']!({ type: 'text' }, 'k2'));
  expect([...result.current[0].keys()]).toEqual(['k2']);
});
