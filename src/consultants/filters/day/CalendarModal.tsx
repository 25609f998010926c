import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { dayKey } from '@/booking/calendar/days';
import { ConsultModalHeader } from '@/booking/sheet/ConsultModalHeader';
import { getBigModalHeight, height, useCustomInsets } from '@/foundation/sizing';
import { useAppSettings } from '@/server/account';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CalendarSelect } from './CalendarSelect';
import { ChooseSlotFooter } from './ChooseSlotFooter';
import { DateAvailableSlots } from './DateAvailableSlots';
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
  const earliest = earliestTime(selectedDay, now, limit);
  const start = Math.max(earliest, timeRange[0]);

  const search = () => {
    onSearch(selectedDay, [start, start + 30]);
    onClose();
  };
  const clear = () => {
    setSelectedDay(firstDay(now, limit));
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
          <CalendarSelect today={dayKey(now)} selectedDay={selectedDay} setSelectedDay={setSelectedDay} />
          <VariantView variant="Gray03" style={styles.line} />
          <DateAvailableSlots
            key={selectedDay}
            start={start}
            earliest={earliest}
            setTimeRange={setTimeRange}
            onLeave={onClose}
          />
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
