/*
 * Checks the icon strings as data and the icon components as rendered in a DOM. Sizing is mocked
 * with two different factors, so an expected number shows which scale a component used. The
 * helpers read the first SVG in the document, which is why a test renders one icon at a time and
 * uses `rerender` for a second case.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { currencyIconFont } from '@/foundation/theme';
import * as iconSet from './index';
import { AppIcon } from './AppIcon';
import { AppPressableIcon } from './AppPressableIcon';
import { CustomIcon } from './CustomIcon';
import { ExpandIcon } from './ExpandIcon';
import * as flags from './flags';
import { registerCustomIconType } from './icon-registry';
import { RowIcon } from './RowIcon';

// On this device the two scales differ.
jest.mock('@/foundation/sizing', () => ({
  ...jest.requireActual('@/foundation/sizing'),
  // 24 points become 48 by this scale and 72 by the one below, so a mix-up of the two fails a
  // test.
  width: (points: number) => points * 2,
  height: (points: number) => points * 3,
}));

/**
 * The `!` is for the type checker alone: the value is still null when nothing is drawn, and the
 * glyph test relies on that.
 */
const svg = () => document.querySelector('svg')!;
const attributes = (...names: string[]) => names.map((name) => svg().getAttribute(name));

test('every drawing is valid markup with its own size, and needs no ids', () => {
  const drawings = Object.entries({ ...iconSet, ...flags }).flatMap(([name, value]) => {
    // `notifyIcon` is a function, so it has to be called to get its markup. Exports that aren't
    // strings, such as components, drop out in the next step.
    const xml = name === 'notifyIcon' ? iconSet.notifyIcon() : value;
    return typeof xml === 'string' ? [{ name, xml }] : [];
  });
  const broken = drawings.filter(({ xml }) => {
    // The parser doesn't throw on malformed XML but returns an error document, which the check of
    // the root's tag name catches.
    const root = new DOMParser().parseFromString(xml, 'image/svg+xml').documentElement;
    return (
      root.tagName !== 'svg' ||
      !['width', 'height', 'viewBox'].every((name) => root.hasAttribute(name)) ||
      /NaN|undefined|\bid=/.test(xml)
    );
  });
  // Comparing with an empty list makes a failure print the names of the broken drawings.
  expect(broken).toEqual([]);
  // Without a lower limit the test would also pass if the filter above found no drawings at all.
  expect(drawings.length).toBeGreaterThan(130);
});

test.each([
  ['24 points by the vertical scale', {}, ['72', '72', '#0A1326']],
  ['the given size', { size: 16 }, ['48', '48', '#0A1326']],
  ['a colour that has no place to go changes nothing', { variant: 'BlueBase' }, ['72', '72', '#0A1326']],
  ['a colour for the lines', { variant: 'BlueBase', variantType: 'stroke' }, ['72', '72', '#486DF6']],
  ['a place without a colour changes nothing', { variantType: 'stroke' }, ['72', '72', '#0A1326']],
  ["the caller's own values win", { size: 16, width: 5, height: 7, stroke: 'red' }, ['5', '7', 'red']],
] as const)('AppIcon: %s', (_, props, expected) => {
  render(<AppIcon icon={iconSet.helpSvg} {...props} />);
  expect(attributes('width', 'height', 'stroke')).toEqual(expected);
});

test('the close type brings its own icon, size, frame and name', () => {
  const onPress = jest.fn();
  render(<AppPressableIcon type="close" icon={iconSet.helpSvg} size={40} onPress={onPress} />);
  // The view box is that of `closeIcon`, as `helpSvg` has a grid of 24. The width is twice that
  // icon's own 16; the given size of 40 would have made 80 or 120.
  expect(attributes('width', 'viewBox')).toEqual(['32', '0 0 16 16']);
  expect(svg().parentElement).toHaveProperty('style.height', '72px');
  fireEvent.click(screen.getByRole('button', { name: 'إغلاق' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a pressable icon also takes taps around it, as far as its hit slop says', () => {
  const { rerender } = render(<AppPressableIcon icon={iconSet.helpSvg} />);
  // The button's first child is the layer that takes the taps, and a negative `top` means that it
  // reaches beyond the frame. The distances aren't scaled: 20 stays 20.
  const reach = () => (screen.getByRole('button').firstElementChild as HTMLElement).style.top;
  expect(reach()).toBe('-8px');
  rerender(<AppPressableIcon icon={iconSet.helpSvg} touchableProps={{ hitSlop: 20 }} />);
  expect(reach()).toBe('-20px');
});

test('the expand button asks for the opposite of what it shows', () => {
  const setIsOpen = jest.fn();
  render(<ExpandIcon isOpen setIsOpen={setIsOpen} />);
  fireEvent.click(screen.getByRole('button', { expanded: true }));
  expect(setIsOpen).toHaveBeenCalledWith(false);
});

test('a glyph is drawn by its name at its font size', () => {
  registerCustomIconType(currencyIconFont);
  const { rerender } = render(<CustomIcon name="ryial" size={1024} color="green" />);
  // The width is the size times the glyph's advance divided by the em. The result is neither
  // doubled nor tripled, so the mocked scales play no part.
  expect(attributes('width', 'height', 'fill')).toEqual(['878', '1024', 'green']);
  // The registered name is spelled "ryial". An unknown name draws nothing and doesn't throw.
  rerender(<CustomIcon name="riyal" size={1024} />);
  expect(svg()).toBeNull();
});

test('a row icon is a valid document with one colour for its lines', () => {
  render(<RowIcon icon={iconSet.helpSvg} size={16} color="BlueBase" />);
  const image = getComputedStyle(document.body.querySelector('div > div')!).backgroundImage;
  const markup = decodeURIComponent(/^url\("?data:image\/svg\+xml,(.*?)"?\)$/.exec(image)?.[1] ?? '');
  const root = new DOMParser().parseFromString(markup, 'image/svg+xml').documentElement;
  // `helpSvg` already has a stroke on its root. A second one beside it would be malformed XML, so
  // this also shows that the colour was replaced and not added.
  expect([root.tagName, root.getAttribute('stroke')]).toEqual(['svg', '#486DF6']);
});
