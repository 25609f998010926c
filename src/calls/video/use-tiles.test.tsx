import { CallContext } from '@/calls/call-context';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { type CallValues } from '../call-context';
import { type TileType } from './tiles';
import { useTiles } from './use-tiles';

jest.mock('@/platform/call-engine', () => ({ callEngine: jest.requireActual('@/calls/testing').fakeEngine }));

const here = (uid: number, hasVideo = true) => ({ uid, isOffline: false, hasAudio: true, hasVideo });

function renderTiles(users: Partial<CallValues>) {
  let value = users as CallValues;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <CallContext.Provider value={value}>{children}</CallContext.Provider>
    </Provider>
  );
  const { result, rerender } = renderHook(useTiles, { wrapper });
  return {
    seen: () => result.current,
    press: (type: TileType) =>
      act(() => result.current.pressTile(result.current.tiles.find((tile) => tile.type === type)!)),
    change(more: Partial<CallValues>) {
      value = { ...value, ...more };
      rerender();
    },
  };
}

test('a tap makes a picture large, and when that person leaves, the consultant is large again', () => {
  const { seen, press, change } = renderTiles({
    consultantUid: here(111, false),
    patientUid: here(222, false),
    guestUid: here(333),
  });
  press('patient');
  expect(seen().selected).toBe('consultant');
  press('guest');
  expect(seen().selected).toBe('guest');
  change({ guestUid: { uid: 333, isOffline: true } });
  expect(seen().selected).toBe('consultant');
});

test('a tap on the large picture hides the others, unless it is the patient’s own', () => {
  const { seen, press } = renderTiles({ consultantUid: here(111), patientUid: here(222) });
  press('consultant');
  expect(seen().isClean).toBe(true);
  press('consultant');
  press('patient');
  press('patient');
  expect(seen()).toMatchObject({ isClean: false, selected: 'patient' });
});

test('nothing can be chosen before the consultant is there, nor after', () => {
  const { seen, press, change } = renderTiles({ patientUid: here(222) });
  press('patient');
  expect(seen()).toMatchObject({ isWaiting: true, selected: 'consultant' });
  change({ consultantUid: here(111) });
  expect(seen().isWaiting).toBe(false);
  change({ consultantUid: { uid: 111, isOffline: true } });
  expect(seen().isWaiting).toBe(true);
});
