import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { dayKey } from '@/booking/calendar/days';
import { ConsultModalHeader } from '@/booking/sheet/ConsultModalHeader';
import { clockText } from '@/foundation/schedule';
import { getBigModalHeight, height, useCustomInsets } from '@/foundation/sizing';
import { useAppSettings } from '@/server/account';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CalendarSelect } from './CalendarSelect';
import { ChooseSlotFooter } from './ChooseSlotFooter';
import { DateAvailableSlots } from './DateAvailableSlots';
import { PastSlotMessage } from './PastSlotMessage';
import { earliestTime, firstDay, idleRange, type TimeRange } from './windows';

interface CalendarModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  selectedDay: string;
  setSelectedDay: (day: string) => void;
  timeRange: TimeRange;
  setTimeRange: (range: TimeRange) => void;
  onSearch: (day: string, range: TimeRange) => void;
  onClear: () => void;
}

/** While the sheet is open the earliest time moves on. */
function useNow() {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), 15_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}

/** Any day, and a half hour of it. */
export function CalendarModal({ show, onClose, onCloseAnimationFinished, ...choice }: CalendarModalProps) {
  const { selectedDay, setSelectedDay, timeRange, setTimeRange, onSearch, onClear } = choice;
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const limit = useAppSettings().data?.dismissibleDurationLimit ?? 0;
  const now = useNow();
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
    <SheetWindow onRequestClose={onClose}>
      <AppBottomSheet
        show={show}
        height={getBigModalHeight(ongoingCallHeaderHeight)}
        onClose={onClose}
        onCloseAnimationFinished={onCloseAnimationFinished}
        PanGestureComponent={<ConsultModalHeader onClose={onClose} />}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <CalendarSelect today={dayKey(now)} selectedDay={day} setSelectedDay={chooseDay} />
          <VariantView variant="Gray03" style={styles.line} />
          <DateAvailableSlots start={start} earliest={earliest} onChoose={chooseTime} />
          {isSelectError ? <PastSlotMessage time={clockText(earliest)} onLeave={onClose} /> : null}
        </ScrollView>
        <ChooseSlotFooter clear={clear} onConfirm={search} />
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: height(16) },
  line: { height: 1, marginVertical: height(16) },
});
