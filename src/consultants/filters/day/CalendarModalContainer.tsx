import { useState } from 'react';
import { dayKey } from '@/booking/calendar/days';
import { type TimeWindow } from '@/consultants/search';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';
import { CalendarModal } from './CalendarModal';
import { idleRange, serverWindow } from './windows';

export interface CalendarModalContainerProps {
  calendarModal: ReturnType<typeof useModalState>;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
}

/** The calendar sheet of the lists that search by the server's days and minutes. It remembers what was picked. */
export function CalendarModalContainer(props: CalendarModalContainerProps) {
  const { calendarModal, setSelectedTimeSlots } = props;
  const [selectedDay, setSelectedDay] = useState(() => dayKey(new Date()));
  const [timeRange, setTimeRange] = useState(idleRange);
  if (!calendarModal.visible) return null;
  return (
    <CalendarModal
      show={calendarModal.show}
      onClose={calendarModal.onClose}
      onCloseAnimationFinished={calendarModal.onCloseAnimationFinished}
      selectedDay={selectedDay}
      setSelectedDay={setSelectedDay}
      timeRange={timeRange}
      setTimeRange={setTimeRange}
      onSearch={(day, range) => setSelectedTimeSlots(serverWindow(day, range))}
      onClear={() => setSelectedTimeSlots([])}
    />
  );
}
