import { useRef, useState } from 'react';
import { strings } from '@/foundation/strings';
import { addAlarm, addToCalendar, type CalendarEntry } from '@/platform/calendar';
import { type CalendarView } from './CalendarModal';

const MINUTES_BEFORE = 60;
const noError = { visible: false, show: false, message: '' };

/** Writes an entry into the patient's own calendar, then offers an alert before it through `CalendarModal`. */
export function useCalendarEntry() {
  const [showCalendarModal, setShowCalendarModal] = useState(false);
  const [view, setView] = useState<CalendarView>('options');
  const [errorModal, setErrorModal] = useState(noError);
  const saved = useRef<{ id: string; entry: CalendarEntry }>(undefined);
  const isBusy = useRef(false);

  /** One at a time: a second press would write the entry twice. */
  async function alone(work: () => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    await work().finally(() => {
      isBusy.current = false;
    });
  }

  const fail = (message: string) => setErrorModal({ visible: true, show: true, message });

  const add = (entry: CalendarEntry) =>
    alone(async () => {
      try {
        const id = await addToCalendar(entry);
        if (id === null) return fail(strings.allowCalendarAccess);
        saved.current = { id, entry };
        setView('options');
        setShowCalendarModal(true);
      } catch {
        fail(strings.someThingWentWrong);
      }
    });

  const addAlert = () =>
    alone(async () => {
      if (!saved.current) return;
      const { id, entry } = saved.current;
      try {
        await addAlarm(id, entry, MINUTES_BEFORE);
        setView('done');
      } catch {
        // The question stays, so that the patient can ask again.
      }
    });

  return {
    addToCalendar: add,
    /** Of `CalendarModal`. */
    calendarModal: { show: showCalendarModal, setShow: setShowCalendarModal, view, setView, addAlert },
    /** Of an `ErrorWindow`, drawn while `visible` is set. */
    errorModal: {
      ...errorModal,
      onClose: () => setErrorModal((error) => ({ ...error, show: false })),
      onCloseAnimationFinished: () => setErrorModal(noError),
    },
  };
}
