import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { DayComponent } from './DayComponent';
import { dayKey } from './days';
import { type FreeTimes } from './free-times';
import { MonthCalendar } from './MonthCalendar';
import { later } from './use-today';

/** How many days ahead somebody without any free time is looked for. */
const FURTHEST = 365;

/** The days on which a consultant has time. */
export function ConsultantCalendar({ times }: { times: FreeTimes }) {
  const { isFixed, state, today, month, days, day: chosen } = times;
  // Its first month is known with the times only.
  if (isFixed && state === 'loading') {
    return (
      <View style={styles.waiting}>
        <AppSpinner />
      </View>
    );
  }
  const monthOf = (date: Date) => dayKey(date).slice(0, 7);
  const [first, last] = isFixed
    ? [days[0] ?? today, days.at(-1) ?? today]
    : [today, dayKey(later(today, FURTHEST))];
  return (
    <MonthCalendar
      current={isFixed ? (chosen ?? first) : month.slice(0, 10)}
      hasPrevious={(shown) => monthOf(shown) > first.slice(0, 7)}
      hasNext={(shown) => monthOf(shown) < last.slice(0, 7)}
      onMonthChange={times.turnTo}
      renderDay={(date) => {
        const isFree = days.includes(date.dateString);
        return (
          <DayComponent
            date={date}
            isDisabled={!isFree}
            isToday={date.dateString === chosen}
            onPress={() => {
              if (isFree) times.chooseDay(date.dateString);
            }}
          />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ waiting: { height: height(320), justifyContent: 'center' } });
