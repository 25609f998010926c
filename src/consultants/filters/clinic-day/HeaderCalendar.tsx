import { type TimeWindow } from '@/consultants/search';
import { TimeSlotStrip } from '@/consultants/filters/day/TimeSlotStrip';
import { type ModalState } from '@/ui-kit/sheets/use-modal-state';

export interface HeaderCalendarProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  /** Opens the calendar sheet, which the host draws. */
  setCalendarModal: (state: ModalState) => void;
}

/** The days above a clinic's list, on the clinic's colour. */
export function HeaderCalendar({ setCalendarModal, ...slots }: HeaderCalendarProps) {
  return (
    <TimeSlotStrip
      {...slots}
      isOnColour
      onCalendarPress={() => setCalendarModal({ show: true, visible: true })}
    />
  );
}
