import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { inkOn, useColors } from '@/foundation/theme';
import { outline } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { dayKey, addDays, useToday } from './days';
export type DayChip = {
  /** "YYYY-MM-DD" */
  day: string;
  /** The day of the month. */
  number: number;
  /** "Today", "Thu" … */
  title: string;
  /** For screen readers: "Thursday 24 December". */
  label: string;
};

const CHIPS = 5;

function titleOf(date: Date, distance: number, isArabic: boolean) {
  if (distance === 0) return strings.today;
  if (!isArabic) return formatDate(date, 'ddd', 'en');
  return distance === 1 ? strings.tomorrow : formatDate(date, 'dddd', 'ar');
}

/** Today and the four days after it. */
function useDayChips(): DayChip[] {
  const isArabic = useRtl();
  const today = useToday();
  return Array.from({ length: CHIPS }, (_, distance) => {
    const date = addDays(today, distance);
    return {
      day: dayKey(date),
      number: date.getDate(),
      title: titleOf(date, distance, isArabic),
      label: formatDate(date, 'dddd D MMMM', isArabic ? 'ar' : 'en'),
    };
  });
}

/** A calendar with a clock: any other day and time. */
const calendarIconSvg = (color = '#FFFFFF') =>
  outline(
    'M20.25 9.5V7.25A2.75 2.75 0 0 0 17.5 4.5h-12a2.75 2.75 0 0 0-2.75 2.75v10.5A2.75 2.75 0 0 0 5.5 20.5h3.75M7.5 2.5v4M15.5 2.5v4M2.75 9.5h17.5M16.75 12.5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9zM16.75 14.75v2.4l1.5 1',
    { color },
  );

interface DayStripProps {
  isLit: (chip: DayChip, at: number) => boolean;
  /** A day and time are applied. If they are on none of the five days, they came from the calendar. */
  isApplied: boolean;
  onDayPress: (chip: DayChip, at: number) => void;
  onCalendarPress: () => void;
  /** The colour behind the strip, where that is a clinic's own. */
  ground?: string;
}

/** Five days to choose from, and a calendar for every other. */
export function DayStrip({ isLit, isApplied, onDayPress, onCalendarPress, ground }: DayStripProps) {
  const { isBigScreen } = useIsBigScreen();
  const chips = useDayChips();
  const look = { ground, isWide: isBigScreen };
  return (
    <Row justifyContent={isBigScreen ? undefined : 'space-between'} style={isBigScreen && styles.spaced}>
      {chips.map((chip, at) => (
        <Chip
          key={chip.day}
          {...look}
          {...recordedAs('Filter_Applied_Counselling')}
          label={`${chip.number} ${chip.title}, ${chip.label}`}
          title={chip.title}
          isLit={isLit(chip, at)}
          onPress={() => onDayPress(chip, at)}
        >
          {(color) => (
            <AppText look="body" weight="600" style={{ color }}>
              {chip.number}
            </AppText>
          )}
        </Chip>
      ))}
      <Chip
        {...look}
        label={`${strings.calendar}, ${strings.selectDate2}`}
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
  /** Begins with the words on the chip, since voice control listens for those. */
  label: string;
  isLit: boolean;
  ground?: string;
  isWide: boolean;
  onPress: () => void;
  children: (color: string) => ReactNode;
}

function Chip({ title, label, isLit, ground, isWide, onPress, children, ...recorded }: ChipProps) {
  const colors = useColors();
  const [background, ink] = ground
    ? isLit
      ? [colors.WhiteBase, colors.BlackBase]
      : ['rgba(255, 255, 255, 0.16)', colors[inkOn(ground)]]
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
      <AppText look="badge" weight="400" numberOfLines={1} textAlign="center" style={{ color: ink }}>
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
