/*
 * Checks that `rememberPlace` notices a sheet opened after the press, but not one that closes.
 */
import { renderHook } from '@testing-library/react';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { rememberPlace } from './here';

test('a patient who has opened a sheet since the press has gone on, also when it is closed again', () => {
  const before = renderHook(() => useCountedWindow());
  const isStillHere = rememberPlace();
  // A press can close the sheet that it was made in.
  before.unmount();
  expect(isStillHere()).toBe(true);
  const { unmount } = renderHook(() => useCountedWindow());
  expect(isStillHere()).toBe(false);
  unmount();
  // Closing the sheet doesn't bring the old place back: opening it had already changed the count.
  expect(isStillHere()).toBe(false);
});
