/*
 * Checks how typed digits are cleaned, which font style a weight gives, and how lengths are
 * scaled.
 */
import { strings } from '@/foundation/strings';
import { fixNumbers, getFontStyle, invertedStyle, rotationStyle } from '.';

test.each([
  ['٠٥٥ ١٢٣-٤٥٦٧', '0551234567'],
  ['۱۲۳abc', '123'],
  ['', ''],
])('%s is typed as %s', (typed, digits) => {
  expect(fixNumbers(typed)).toBe(digits);
});

test('in the browser each weight is a family of its own, in the script of the language', () => {
  strings.setLanguage('ar');
  expect(getFontStyle('bold')).toEqual({ fontFamily: 'IBMPlexArabic_bold' });
  strings.setLanguage('en');
  expect(getFontStyle('semibold')).toEqual({ fontFamily: 'CircularStd-Semibold' });
  expect(getFontStyle('heavy')).toEqual({ fontFamily: 'CircularStd' });
  expect([invertedStyle(false), rotationStyle(false)]).toEqual([{}, {}]);
});

// At 375 the full scale gives 10.41667 and half of the gain is kept: 10.20833. At 320 it gives
// 8.88889, and the loss counts 1.25 times: 8.61111.
test.each([
  [375, 10.20833],
  [320, 8.61111],
])('on a window %i wide ten points are moderately scaled to %d', (width, scaled) => {
  // The width and the default factor are worked out on import, so each case loads the module
  // afresh.
  jest.isolateModules(() => {
    jest.doMock('@/platform/device', () => ({ isIos: false }));
    jest.doMock('@/platform/window', () => ({ startWindow: { width, height: 800 } }));
    expect(jest.requireActual('./legacy-scale').moderateScale(10)).toBeCloseTo(scaled, 5);
  });
});
