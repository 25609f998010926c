import { DayComponent } from '@/booking/calendar/DayComponent';
import { dayKey } from '@/booking/calendar/days';
import { MonthCalendar } from '@/booking/calendar/MonthCalendar';

interface CalendarSelectProps {
  /** Days before it can't be chosen. */
  today: string;
  selectedDay: string;
  setSelectedDay: (day: string) => void;
}

/** The months from this one on. */
export function CalendarSelect({ today, selectedDay, setSelectedDay }: CalendarSelectProps) {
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
