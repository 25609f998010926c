import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View, type ViewProps } from 'react-native';
import { type ColorName } from '@/foundation/theme';
import * as device from '@/platform/device';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { renderIn } from '@/ui-kit/testing';
import { AnimatedRow } from './AnimatedRow';
import { AppView } from './AppView';
import { Column } from './Column';
import { Spoken } from './LiveView.native';
import { splitStyle } from './PressTarget.native';
import { Row } from './Row';
import { Touchable } from './Touchable';
import { VariantRow } from './VariantRow';

const styleOf = (language: 'ar' | 'en', View: ComponentType<ViewProps>, props: ViewProps = {}) => {
  const { unmount } = renderIn(language, <View testID="view" {...props} />);
  const { flexDirection, alignItems, backgroundColor } = getComputedStyle(screen.getByTestId('view'));
  unmount();
  return { flexDirection, alignItems, backgroundColor };
};

const ReversedRow = (props: ViewProps) => <Row reversed {...props} />;

test.each<[string, ComponentType<ViewProps>, ViewProps['style'], string, string]>([
  ['a row', Row, undefined, 'row-reverse', 'row'],
  ['a reversed row', ReversedRow, undefined, 'row', 'row-reverse'],
  ['a coloured row', VariantRow, undefined, 'row-reverse', 'row'],
  ['an animated row', AnimatedRow, undefined, 'row-reverse', 'row'],
  ['a row whose style says column', Row, { flexDirection: 'column' }, 'column', 'column'],
  ['a plain view', AppView, undefined, 'column', 'column'],
  ['a plain view made a row', AppView, [{ flexDirection: 'row' }], 'row-reverse', 'row'],
  [
    'a plain view made a reversed row',
    AppView,
    { flexDirection: 'row-reverse' },
    'row-reverse',
    'row-reverse',
  ],
])('%s begins on the side where reading does', (_, View, style, arabic, english) => {
  expect(styleOf('ar', View, { style }).flexDirection).toBe(arabic);
  expect(styleOf('en', View, { style }).flexDirection).toBe(english);
});

test('a column places its children on the side where reading begins', () => {
  expect(styleOf('ar', Column).alignItems).toBe('flex-end');
  expect(styleOf('en', Column).alignItems).toBe('flex-start');
});

test('colours come by name, and an unknown name gives none', () => {
  const colored = (variant: string) =>
    styleOf('ar', (props) => <Row variant={variant as ColorName} {...props} />).backgroundColor;
  expect(colored('BlueBase')).toBe('rgb(72, 109, 246)');
  expect(colored('blueBase')).toBe(styleOf('ar', Row).backgroundColor);
});

test('by keyboard the arrows move to a choice, and the space bar chooses it', () => {
  const choose = jest.fn();
  renderIn(
    'en',
    <View accessibilityRole="radiogroup">
      {['Video', 'Voice', 'Chat'].map((name, index) => (
        <Touchable
          key={name}
          accessibilityRole="radio"
          accessibilityState={{ checked: index === 0 }}
          aria-label={name}
          onPress={() => choose(name)}
        />
      ))}
    </View>,
  );
  screen.getByRole('radio', { name: 'Video', checked: true }).focus();
  for (const key of ['ArrowDown', ' ', 'ArrowUp', 'ArrowUp', ' ']) {
    fireEvent.keyDown(document.activeElement!, { key });
    fireEvent.keyUp(document.activeElement!, { key });
  }
  expect(choose.mock.calls.flat()).toEqual(['Voice', 'Chat']);
});

test('a browser announces a pressed button, and a selected tab', () => {
  renderIn(
    'en',
    <>
      <Touchable aria-label="Sort" accessibilityState={{ selected: true }} />
      <Touchable aria-label="Doctors" accessibilityRole="tab" aria-selected />
    </>,
  );
  expect(screen.getByRole('button', { name: 'Sort', pressed: true })).toBeTruthy();
  expect(screen.getByRole('tab', { name: 'Doctors', selected: true })).toBeTruthy();
});

test('the frame around a phone’s gesture target takes the styles for its place, and the target those for its look', () => {
  expect(
    splitStyle([
      { width: '100%', alignSelf: 'center' },
      { padding: 8, flexDirection: 'row' },
    ]),
  ).toEqual({
    containerStyle: { width: '100%', alignSelf: 'center' },
    style: { flexGrow: 0, padding: 8, flexDirection: 'row' },
  });
  // A target must not take the height that its sheet has for the rest.
  expect(splitStyle({ marginBottom: 8 }).style.flexGrow).toBe(0);
  expect(splitStyle({ height: 72 }).style.flexGrow).toBe(1);
  expect(splitStyle(StyleSheet.absoluteFill).style.flexGrow).toBe(1);
});

test('a phone says nothing over another app, and the latest once the patient is back', async () => {
  jest.replaceProperty(device, 'isPhoneApp', true);
  const announce = jest.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
  const show = (state: DocumentVisibilityState) => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  const { rerender } = render(<Spoken text="" />);
  await act(async () => show('hidden'));
  rerender(<Spoken text="Sara is writing" />);
  rerender(<Spoken text="Sara has left" />);
  expect(announce).not.toHaveBeenCalled();
  await act(async () => show('visible'));
  expect(announce.mock.calls).toEqual([['Sara has left', { queue: true }]]);
});

test.each([
  ['that still stands', {}, 2],
  ['unless it has gone', { error: '' }, 1],
  ['unless an answer is awaited', { isLoading: true }, 1],
])('after a press a phone says an error again %s', (when, afterPress, times) => {
  jest.replaceProperty(device, 'isPhoneApp', true);
  jest.useFakeTimers();
  const announce = jest.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
  function Form() {
    const [{ error, isLoading }, set] = useState({ error: `Wrong ${when}`, isLoading: false });
    const press = () => set((before) => ({ ...before, ...afterPress }));
    return (
      <>
        <Spoken isError text={error} />
        <ActionButton btnText="Continue" isLoading={isLoading} onPress={press} />
      </>
    );
  }
  renderIn('en', <Form />);
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.click(screen.getByRole('button'));
  act(() => jest.advanceTimersByTime(1000));
  expect(announce).toHaveBeenCalledTimes(times);
  jest.useRealTimers();
});
