import { StyleSheet, View } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { errorText } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ChoiceTile, TileGrid } from './ChoiceTile';
import { dayKey, addDays, startOfDay } from './days';
import { type FreeTimes } from './free-times';
import { DayComponent, MonthCalendar } from './MonthCalendar';
/** How many days ahead the patient can turn the pages for a free time. */
const FURTHEST = 365;

/** The days on which a consultant has time. */
export function ConsultantCalendar({ times }: { times: FreeTimes }) {
  const { isFixed, state, today, month, days, day: chosen } = times;
  // The first month is only known once the times are.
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
    : [today, dayKey(addDays(today, FURTHEST))];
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

/** The free times of the chosen day. */
export function ConsultantSlots({ times }: { times: FreeTimes }) {
  return (
    <View style={styles.block}>
      <Row alignItems="center" justifyContent="space-between">
        <AppText look="body" strong accessibilityRole="header">
          {strings.availableTimes}
        </AppText>
        {/* The day is named here, since the calendar may show another month by now. */}
        <AppText look="note" variant="GrayBase">
          {times.slots.length && times.day ? formatDate(startOfDay(times.day), 'dddd D MMMM') : ''}
        </AppText>
      </Row>
      <Slots times={times} />
    </View>
  );
}

function Slots({ times }: { times: FreeTimes }) {
  const { state, slots, slot: chosen, chooseSlot, error, retry } = times;
  if (state === 'loading') {
    return (
      <TileGrid isDense label={strings.availableTimes}>
        {placeholders.map((at) => (
          <AppShimmerPlaceholder key={at} width="100%" height={tall.button} style={styles.placeholder} />
        ))}
      </TileGrid>
    );
  }
  if (state === 'offline') return <Note text={strings.noInternetDesc} />;
  if (state === 'failed') {
    return (
      <>
        <Note text={errorText(error)} />
        <ActionButton kind="secondary" btnText={strings.tryAgain} onPress={retry} btnStyle={styles.retry} />
      </>
    );
  }
  if (!slots.length) return <Note text={strings.noSlotsHint} />;
  return (
    <TileGrid isDense label={strings.availableTimes}>
      {slots.map((slot) => (
        <ChoiceTile
          key={slot.fromValue}
          label={slot.from}
          isChosen={slot === chosen}
          onPress={() => chooseSlot(slot)}
        />
      ))}
    </TileGrid>
  );
}

const Note = ({ text }: { text: string }) => (
  <AppText look="text" variant="GrayBase" textAlign="center" aria-live="polite" style={styles.note}>
    {text}
  </AppText>
);

const placeholders = [0, 1, 2, 3];

const styles = StyleSheet.create({
  waiting: { height: height(320), justifyContent: 'center' },
  block: { paddingHorizontal: across.edge, paddingTop: down.edge, gap: down.edge },
  placeholder: { borderRadius: 8 },
  note: { paddingHorizontal: across.edge, paddingVertical: down.close },
  retry: { alignSelf: 'center', paddingHorizontal: across.far },
});
