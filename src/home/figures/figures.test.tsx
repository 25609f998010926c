/*
 * Plays the realtime database by hand and reads the figures from their labels, with the app's
 * store in between.
 */
import { act, screen } from '@testing-library/react';
import { makeMutable } from 'react-native-reanimated';
import { store } from '@/foundation/store';
import { renderIn } from '@/ui-kit/testing';
import { CompletedPrivacyCardHOC } from './PrivacyCircles2';

/**
 * Set when the component subscribes, so it can be called only after rendering.
 */
let told: (value: unknown) => void;
jest.mock('@/platform/realtime', () => ({
  ...jest.requireActual('@/platform/realtime'),
  onValue: (_node: string, listener: typeof told) => {
    told = listener;
    return () => {};
  },
}));
// Subscribes once, after the first render, and doesn't repeat it when the component renders again.
jest.mock('@/server/realtime', () => ({
  useFirebaseListener: (effect: () => void) => jest.requireActual('react').useEffect(effect, []),
}));

test('each figure that is known is one number to a screen reader, and the last ones stay', () => {
  renderIn('en', <CompletedPrivacyCardHOC startAnimation={makeMutable(true)} />);
  const figures = () => screen.queryAllByRole('img').map((figure) => figure.getAttribute('aria-label'));
  expect(figures()).toEqual([]);
  // The minutes are doubled to 2,468, the ratio is accepted as text, and the zero count and the
  // absent free minutes are left out.
  act(() => told({ totalAppointmentsDuration: 1234, satisfactionRatio: '97.5', ratesCount: 0 }));
  expect(figures()).toEqual(['2,468', '97.5%']);
  act(() => told(null));
  expect(figures()).toEqual(['2,468', '97.5%']);
  // The zero did reach the store. Only the display leaves it out.
  expect(store.getState().statisticsNumbers.ratesCount).toBe(0);
});
