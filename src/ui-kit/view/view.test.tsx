import { screen } from '@testing-library/react';
import { type ComponentType } from 'react';
import { type ViewProps } from 'react-native';
import { type ColorName } from '@/foundation/theme';
import { renderIn } from '@/ui-kit/testing';
import { AnimatedRow } from './AnimatedRow';
import { AppView } from './AppView';
import { Column } from './Column';
import { Row } from './Row';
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
])('%s runs from the reading start', (_, View, style, arabic, english) => {
  expect(styleOf('ar', View, { style }).flexDirection).toBe(arabic);
  expect(styleOf('en', View, { style }).flexDirection).toBe(english);
});

test('a column aligns its children to the reading start', () => {
  expect(styleOf('ar', Column).alignItems).toBe('flex-end');
  expect(styleOf('en', Column).alignItems).toBe('flex-start');
});

test('colours come by name, and an unknown name gives none', () => {
  const colored = (variant: string) =>
    styleOf('ar', (props) => <Row variant={variant as ColorName} {...props} />).backgroundColor;
  expect(colored('BlueBase')).toBe('rgb(72, 109, 246)');
  expect(colored('blueBase')).toBe(styleOf('ar', Row).backgroundColor);
});
