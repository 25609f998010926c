import { StyleSheet } from 'react-native';
import { width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type CalendarDay } from './days';

export interface DayComponentProps {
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
  circle: {
    width: side,
    height: side,
    borderRadius: side / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
