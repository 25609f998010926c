/*
 * Draws a row of day chips and a last chip that leads to a calendar, keeping no choice of its own.
 * The days come from useDayChips; the host says through isLit which of them is chosen and hears of
 * taps through its callbacks. A chip works out its background and ink from its state and its
 * surroundings, then hands the ink to the function it gets as children, so that the number or icon
 * matches the title below it.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { calendarIconSvg } from './calendar-icon';
import { type DayChip, useDayChips } from './use-day-chips';

interface DayStripProps {
  /**
   * Asked for each day chip as it is drawn, and again to settle whether the calendar chip is lit,
   * so it must not change anything. If a window is applied and this is false for all five days,
   * the calendar lights up.
   */
  isLit: (chip: DayChip, at: number) => boolean;
  /** A window is applied. Where it is none of the five days', it came from the calendar. */
  isApplied: boolean;
  onDayPress: (chip: DayChip, at: number) => void;
  onCalendarPress: () => void;
  /** The strip lies on a clinic's own colour. */
  isOnColour?: boolean;
}

/** Five days to choose from, and a calendar for every other. */
export function DayStrip({ isLit, isApplied, onDayPress, onCalendarPress, isOnColour }: DayStripProps) {
  const { isBigScreen } = useIsBigScreen();
  const chips = useDayChips();
  const look = { isOnColour, isWide: isBigScreen };
  return (
    <Row justifyContent={isBigScreen ? undefined : 'space-between'} style={isBigScreen && styles.spaced}>
      {chips.map((chip, at) => (
        <Chip
          key={chip.day}
          {...look}
          {...recordedAs('Filter_Applied_Counselling')}
          label={chip.label}
          title={chip.title}
          isLit={isLit(chip, at)}
          onPress={() => onDayPress(chip, at)}
        >
          {(color) => (
            <AppText size={17} weight="600" style={{ color }}>
              {chip.number}
            </AppText>
          )}
        </Chip>
      ))}
      <Chip
        {...look}
        label={strings.selectDate2}
        title={strings.calendar}
        isLit={isApplied && !chips.some(isLit)}
        onPress={onCalendarPress}
      >
        {(color) => <SvgMarkup xml={calendarIconSvg(color)} width={width(22)} height={width(22)} />}
      </Chip>
    </Row>
  );
}

interface ChipProps {
  title: string;
  label: string;
  isLit: boolean;
  isOnColour?: boolean;
  isWide: boolean;
  onPress: () => void;
  children: (color: string) => ReactNode;
}

/**
 * The rest props carry what recordedAs gave a day chip on to the Touchable. They are spread first
 * there, so the chip's own onPress, label and style win over an equal name.
 */
function Chip({ title, label, isLit, isOnColour, isWide, onPress, children, ...recorded }: ChipProps) {
  const colors = useColors();
  // Lit and unlit swap roles on a coloured ground: white with black ink when lit, a faint white
  // veil with white ink when not. A missing isOnColour falls to the blue and grey pair.
  const [background, ink] = isOnColour
    ? isLit
      ? [colors.WhiteBase, colors.BlackBase]
      : ['rgba(255, 255, 255, 0.16)', colors.WhiteBase]
    : isLit
      ? [colors.BlueBase, colors.WhiteBase]
      : [colors.Gray02, colors.BlackBase];
  return (
    <Touchable
      {...recorded}
      onPress={onPress}
      activeOpacity={0.7}
      aria-label={label}
      aria-selected={isLit}
      style={[styles.chip, isWide && styles.wide, { backgroundColor: background }]}
    >
      {children(ink)}
      <AppText size={11} numberOfLines={1} textAlign="center" style={{ color: ink }}>
        {title}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  spaced: { gap: width(16) },
  chip: {
    width: width(52),
    height: height(60),
    borderRadius: 12,
    gap: height(2),
    alignItems: 'center',
    justifyContent: 'center',
  },
  wide: { width: width(64) },
});
