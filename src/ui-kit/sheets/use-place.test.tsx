import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { useIsPlaceInFront } from './use-place';

const home = { name: 'home-bottom-tabs', key: 'home' };
const checkout = { name: 'payment-screen', key: 'checkout' };
const call = { name: 'call-screen', key: 'call' };

let mockRoutes = [home];
const mockListeners = new Set<() => void>();
jest.mock('@/foundation/navigation', () => ({
  ...jest.requireActual<object>('@/foundation/navigation'),
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ routes: mockRoutes, index: mockRoutes.length - 1 }),
    addListener: (_name: string, changed: () => void) => {
      mockListeners.add(changed);
      return () => mockListeners.delete(changed);
    },
  },
}));

const show = (...routes: (typeof home)[]) =>
  act(() => {
    mockRoutes = routes;
    mockListeners.forEach((changed) => changed());
  });

test.each([
  ['a screen below it', checkout],
  ['no screen', undefined],
])('a window of %s that opens during a call waits for its end', (_owner, host) => {
  show(home, checkout, call);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationRouteContext value={host}>{children}</NavigationRouteContext>
  );
  const { result } = renderHook(useIsPlaceInFront, { wrapper });
  expect(result.current).toBe(false);
  show(home, checkout);
  expect(result.current).toBe(true);
  // From then on the window belongs to that screen, and a later call covers it.
  show(home, checkout, call);
  expect(result.current).toBe(false);
});
