import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { calendarLocale } from '@/foundation/calendar';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { backArabicSvg, backEnglishSvg } from '@/ui-kit/icons/arrows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type CalendarDay, startOfDay, weeksOf } from './days';

interface MonthCalendarProps {
  /** A day of the month that the calendar opens on: "YYYY-MM-DD". */
  current: string;
  renderDay: (date: CalendarDay) => ReactNode;
  /** Whether the patient can go back from a month, given by its first day, and on from it. */
  hasPrevious?: (month: Date) => boolean;
  hasNext?: (month: Date) => boolean;
  onMonthChange?: (month: Date) => void;
  /** Weeks and arrows run from the left in Arabic too. */
  runsFromLeft?: boolean;
}

const always = () => true;

/** One month. The host draws the days. The week begins on the side where reading does. */
export function MonthCalendar(props: MonthCalendarProps) {
  const { current, renderDay, hasPrevious = always, hasNext = always, onMonthChange } = props;
  const isArabic = useRtl();
  const rtl = isArabic && !props.runsFromLeft;
  /** Rows are mirrored with the language already. */
  const reversed = isArabic !== rtl;
  const { monthNames, dayNames, dayNamesShort } = calendarLocale();
  const [month, setMonth] = useState(() => {
    const day = startOfDay(current);
    return new Date(day.getFullYear(), day.getMonth(), 1);
  });
  const turn = (months: number) => {
    const next = new Date(month.getFullYear(), month.getMonth() + months, 1);
    setMonth(next);
    onMonthChange?.(next);
  };

  return (
    <View style={styles.calendar}>
      <Row reversed={reversed} alignItems="center" justifyContent="space-between" style={styles.header}>
        <Arrow
          icon={rtl ? backArabicSvg : backEnglishSvg}
          label={strings.previousMonth}
          isDisabled={!hasPrevious(month)}
          onPress={() => turn(-1)}
        />
        <AppText accessibilityRole="header" aria-live="polite" look="body" size={16} strong>
          {`${monthNames[month.getMonth()]} ${month.getFullYear()}`}
        </AppText>
        <Arrow
          icon={rtl ? backEnglishSvg : backArabicSvg}
          label={strings.nextMonth}
          isDisabled={!hasNext(month)}
          onPress={() => turn(1)}
        />
      </Row>
      <Row reversed={reversed} style={styles.week}>
        {dayNamesShort.map((name, weekday) => (
          <View key={weekday} style={styles.cell}>
            <AppText look="tiny" variant="GrayBase" aria-label={dayNames[weekday]}>
              {name}
            </AppText>
          </View>
        ))}
      </Row>
      {weeksOf(month).map((week, at) => (
        <Row key={`${month.getMonth()} ${at}`} reversed={reversed} style={styles.week}>
          {week.map((day, weekday) => (
            <View key={weekday} style={styles.cell}>
              {day ? renderDay(day) : null}
            </View>
          ))}
        </Row>
      ))}
    </View>
  );
}

interface ArrowProps {
  icon: string;
  label: string;
  isDisabled: boolean;
  onPress: () => void;
}

function Arrow({ icon, label, isDisabled, onPress }: ArrowProps) {
  const colors = useColors();
  return (
    <AppPressableIcon
      icon={icon}
      onPress={onPress}
      svgProps={{ stroke: isDisabled ? '#E0E0E0' : colors.BlackBase }}
      touchableProps={{ accessibilityLabel: label, disabled: isDisabled, hitSlop: 10 }}
    />
  );
}

interface DayComponentProps {
  date: CalendarDay;
  isDisabled?: boolean;
  /** The chosen day. */
  isToday?: boolean;
  /** Called for disabled days too: the calendar decides what they do. */
  onPress: (date: CalendarDay) => void;
}

/** A day of a month calendar in which a session's day is chosen. */
export function DayComponent({ date, isDisabled = false, isToday = false, onPress }: DayComponentProps) {
  const colors = useColors();
  const isChosen = isToday && !isDisabled;
  const circle = isDisabled ? undefined : colors[isChosen ? 'BlueBase' : 'WhiteBase'];
  const ink = isDisabled ? 'gray2Background' : isChosen ? 'WhiteBase' : 'BlackBase';
  return (
    <Touchable
      onPress={() => onPress(date)}
      activeOpacity={isDisabled ? 1 : 0.7}
      aria-label={date.label}
      aria-disabled={isDisabled}
      aria-selected={isChosen}
      hitSlop={hitSlop}
      style={[styles.circle, { backgroundColor: circle }]}
    >
      <AppText look="text" strong={!isDisabled} variant={ink}>
        {date.day}
      </AppText>
    </Touchable>
  );
}

const side = width(40);
const hitSlop = 2;

const styles = StyleSheet.create({
  // On a wide screen the days stay as near to each other as on a phone.
  calendar: { width: '100%', maxWidth: width(414), alignSelf: 'center', paddingHorizontal: width(16) },
  header: { height: height(48), paddingHorizontal: width(8) },
  week: { marginVertical: height(2) },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: side,
    height: side,
    borderRadius: side / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
