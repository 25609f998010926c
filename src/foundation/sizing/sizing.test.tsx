import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { dimension, height, SafeAreaContext, useCustomInsets, width, widthWithFloor } from '.';

function loadAt(start: { width: number; height: number }, isPhoneApp = true) {
  let loaded!: typeof import('.');
  jest.isolateModules(() => {
    jest.doMock('@/platform/device', () => ({ isPhoneApp }));
    jest.doMock('@/platform/window', () => ({
      startWindow: start,
      currentWindow: () => start,
      withStatusBar: (height: number) => height,
    }));
    jest.doMock('./use-custom-insets', () => ({}));
    loaded = jest.requireActual('.');
  });
  return loaded;
}

test.each([
  // short side, long side, width factor, height factor, tablet
  [390, 844, 0.94203, 0.94196, false],
  [414, 896, 1, 1, false],
  [700, 900, 1.15942, 1.00446, false],
  [680, 1100, 1.15942, 1.11607, false],
  [600, 1024, 1.44928, 1.11607, false],
  [820, 1180, 1.02995, 1.18527, true],
  [1024, 1366, 1.21198, 1.3721, true],
])('a device of %i by %i scales by %d and %d', (short, long, widthFactor, heightFactor, isTablet) => {
  for (const start of [
    { width: short, height: long },
    { width: long, height: short },
  ]) {
    const sizing = loadAt(start);
    expect(sizing.width(1)).toBeCloseTo(widthFactor, 5);
    expect(sizing.fontSize(1)).toBeCloseTo(widthFactor, 5);
    expect(sizing.height(1)).toBeCloseTo(heightFactor, 5);
    expect(sizing.isIpad).toBe(isTablet);
  }
});

test('a desktop browser window keeps sizes that fit its height', () => {
  for (const [wide, high] of [
    [1366, 640],
    [1280, 720],
    [2560, 1300],
  ] as const) {
    const sizing = loadAt({ width: wide, height: high }, false);
    expect(sizing.height(896)).toBeLessThanOrEqual(high);
    expect(sizing.fontSize(1)).toBeGreaterThanOrEqual(1);
    expect(sizing.fontSize(1)).toBeLessThan(1.2);
  }
});

test('lengths and big sheets', () => {
  expect([width(16), height(16), widthWithFloor(15.9), dimension.gapH42]).toEqual([16, 16, 15, 42]);
  const phone = loadAt({ width: 414, height: 896 });
  expect(phone.getBigModalHeight(0)).toBeCloseTo(833.28);
  expect(phone.getBigModalKeyboardVerticalOffset(0)).toBeCloseTo(896 - 833.28 + 25);
});

test('screens leave room for the bar of an ongoing call, the bar itself does not', () => {
  const insets = { top: 0, bottom: 34, left: 0, right: 0 };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <SafeAreaContext.Provider value={insets}>{children}</SafeAreaContext.Provider>
    </Provider>
  );
  const read = (ignoreCallBar?: boolean) =>
    renderHook(() => useCustomInsets(ignoreCallBar), { wrapper }).result.current;

  expect(read()).toMatchObject({ top: 0, bottom: 34, ongoingCallHeaderHeight: 0 });
  act(() => void store.dispatch({ type: 'set-event-show', payload: true }));
  expect(read()).toMatchObject({ top: 52, ongoingCallHeaderHeight: 52 });
  expect(read(true)).toMatchObject({ top: 0, ongoingCallHeaderHeight: 52 });
});
