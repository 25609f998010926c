import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useNow } from '@/foundation/clock';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { timeOfDayText } from '@/foundation/schedule';
import { width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { setHomeTabClicked } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { DateAvailableSlots } from '@/shared/calendar/DateAvailableSlots';
import { dayKey } from '@/shared/calendar/days';
import { MonthCalendar, DayComponent } from '@/shared/calendar/MonthCalendar';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { earliestTime, firstDay, idleRange, type TimeRange } from './time-windows';

interface CalendarModalProps {
  state: SheetState;
  selectedDay: string;
  setSelectedDay: (day: string) => void;
  timeRange: TimeRange;
  setTimeRange: (range: TimeRange) => void;
  onSearch: (day: string, range: TimeRange) => void;
  onClear: () => void;
}

/** Any day, and a half hour of it. Its host draws it while the sheet is visible, so that it opens without an old hint. */
export function CalendarModal(props: CalendarModalProps) {
  const { state, selectedDay, setSelectedDay, timeRange, setTimeRange, onSearch, onClear } = props;
  const { onClose } = state;
  const limit = useAppSettings().data?.dismissibleDurationLimit ?? 0;
  // While the sheet is open the earliest time moves on.
  const now = new Date(useNow());
  const [isSelectError, setIsSelectError] = useState(false);

  // Late in the evening nothing of today is left, and a remembered day may have passed.
  const first = firstDay(now, limit);
  const isGone = selectedDay < first;
  const day = isGone ? first : selectedDay;
  const earliest = earliestTime(day, now, limit);
  const start = isGone ? earliest : Math.max(earliest, timeRange[0]);

  const chooseDay = (chosen: string) => {
    setIsSelectError(chosen < first);
    setSelectedDay(chosen);
  };
  const chooseTime = (time: number) => {
    const allowed = Math.max(earliest, time);
    setIsSelectError(time < earliest);
    setSelectedDay(day);
    setTimeRange([allowed, allowed + 30]);
  };
  const search = () => {
    onSearch(day, [start, start + 30]);
    onClose();
  };
  const clear = () => {
    setSelectedDay(first);
    setTimeRange(idleRange);
    onClear();
    onClose();
  };

  return (
    <Sheet
      isTall
      state={state}
      title={strings.selectDate2}
      action={<ChooseSlotFooter clear={clear} onConfirm={search} />}
    >
      <ScrollView showsVerticalScrollIndicator={false}>
        <CalendarSelect today={dayKey(now)} selectedDay={day} setSelectedDay={chooseDay} />
        <VariantView variant="Gray03" style={styles.line} />
        <DateAvailableSlots start={start} earliest={earliest} onChoose={chooseTime} />
        {isSelectError ? <PastSlotMessage time={timeOfDayText(earliest)} onLeave={onClose} /> : null}
      </ScrollView>
    </Sheet>
  );
}

interface CalendarSelectProps {
  /** Days before it can't be chosen. */
  today: string;
  selectedDay: string;
  setSelectedDay: (day: string) => void;
}

/** The months from this one on. */
function CalendarSelect({ today, selectedDay, setSelectedDay }: CalendarSelectProps) {
  return (
    <MonthCalendar
      current={selectedDay < today ? today : selectedDay}
      hasPrevious={(month) => dayKey(month) > today}
      renderDay={(date) => {
        const isPast = date.dateString < today;
        return (
          <DayComponent
            date={date}
            isDisabled={isPast}
            isToday={date.dateString === selectedDay}
            onPress={() => {
              if (!isPast) setSelectedDay(date.dateString);
            }}
          />
        );
      }}
    />
  );
}

interface PastSlotMessageProps {
  /** The earliest one: "11:00 am". */
  time: string;
  onLeave: () => void;
}

/** Says when the next session can begin, with the way to an instant one. */
function PastSlotMessage({ time, onLeave }: PastSlotMessageProps) {
  const dispatch = useAppDispatch();
  const goToInstantSession = () => {
    onLeave();
    dispatch(setHomeTabClicked(true));
    navigate('home-bottom-tabs', { screen: 'home', params: { showInstantConsultModal: true } });
  };
  return (
    <LiveView aria-live="polite" style={styles.block}>
      <AppText look="note" variant="GrayBase" textAlign="center">
        {strings.formatString(strings.pastSlotMessage, { time })}
      </AppText>
      <Touchable onPress={goToInstantSession} activeOpacity={0.7} hitSlop={14}>
        <AppText look="note" strong variant="BlueBase" textAlign="center" style={styles.link}>
          {strings.bookInstantSession3}
        </AppText>
      </Touchable>
    </LiveView>
  );
}

interface ChooseSlotFooterProps {
  clear: () => void;
  onConfirm: () => void;
}

function ChooseSlotFooter({ clear, onConfirm }: ChooseSlotFooterProps) {
  return (
    <Row alignItems="center" justifyContent="space-between">
      <Touchable onPress={clear} activeOpacity={0.7} hitSlop={14}>
        <AppText look="body" strong variant="RedBase">
          {strings.clear}
        </AppText>
      </Touchable>
      <ActionButton btnText={strings.search} onPress={onConfirm} btnStyle={styles.search} />
    </Row>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, marginVertical: down.edge },
  block: { alignItems: 'center', gap: down.close, marginTop: down.close, paddingHorizontal: across.edge },
  link: { textDecorationLine: 'underline' },
  search: { width: width(183) },
});
