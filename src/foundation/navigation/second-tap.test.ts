import { act, renderHook } from '@testing-library/react';
import { useCountedWindow } from './open-windows';
import { isSecondTap, noteRowGone } from './second-tap';

let mockScreens = [{ key: 'list' }];
jest.mock('@/foundation/navigation', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ routes: mockScreens, index: mockScreens.length - 1 }),
  },
}));

const show = (...keys: string[]) => void (mockScreens = keys.map((key) => ({ key })));
const openWindow = () => void act(() => void renderHook(() => useCountedWindow()));

let start = 0;
beforeEach(() => {
  start += 10_000;
  show('list', 'form');
});

test.each<[string, () => void, boolean[]]>([
  ['answers nothing on the screen that has come', () => show('list', 'form', 'consent'), [true, true, false]],
  ['… nor where one has taken the place of another', () => show('list', 'consent'), [true, true, false]],
  ['… nor in a sheet', openWindow, [true, true, false]],
  ['takes out no second row', noteRowGone, [true, false, false]],
  ['leads back once, and quick steps back get on', () => show('list'), [true, false, false]],
  ['counts where nothing has changed, as on a quiz or a tab', () => {}, [false, false, false]],
])('a hasty second tap %s', (_what, change, ignored) => {
  expect(isSecondTap(start)).toBe(false);
  change();
  expect([200, 400, 800].map((later) => isSecondTap(start + later))).toEqual(ignored);
});
