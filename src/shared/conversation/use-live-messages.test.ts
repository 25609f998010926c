import { act, renderHook } from '@testing-library/react';
import { useLiveMessages } from './use-conversation-data';

const mockTell: Record<string, (value: unknown, key: string) => void> = {};
jest.mock('@/platform/realtime', () => ({
  onChild: (target: string | object, { changed }: { changed?: (typeof mockTell)[string] }) => {
    if (typeof target === 'string') mockTell[target] = changed!;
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
  expect([...result.current.keys()]).toEqual(['k1']);
  rerender('messages/two');
  expect([...result.current.keys()]).toEqual([]);
  act(() => mockTell['messages/two']!({ type: 'text' }, 'k2'));
  expect([...result.current.keys()]).toEqual(['k2']);
});
