import { useState } from 'react';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useRescheduleAppointment } from '@/server/appointments';
import { consultantScheduleKey, useConsultantProfile } from '@/server/consultants';
import { errorText, NotConfirmedError, OfflineError, statusOf } from '@/server/failures';
import { queryClient } from '@/server/query';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { failureTeller } from '@/shared/tell-failure';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { TimeChoice, TimesProblem } from './TimeChoice';

interface ConsultantCalendarModalProps {
  /** Of `useSheet`, opened with the session to move. */
  state: SheetState<AppointmentRecord>;
  animatedValue?: ReportHolder;
}

function problemOf(failure: unknown) {
  if (statusOf(failure) === 409) return strings.timeJustTaken;
  const isKnown = failure instanceof NotConfirmedError || failure instanceof OfflineError;
  return isKnown ? errorText(failure) : strings.someThingWentWrong;
}

/** Moves a session to another time of its consultant. The screen behind makes room for the good news. */
export function ConsultantCalendarModal({ state, animatedValue }: ConsultantCalendarModalProps) {
  const replaceThis = useReplaceThis();
  const reschedule = useRescheduleAppointment();
  const problem = useSheet<string>();
  const [slot, setSlot] = useState<ScheduleSlot>();

  const move = ({ _id: appointmentId, consultant }: AppointmentRecord, slot: ScheduleSlot) => {
    const onSuccess = () =>
      replaceThis('booking-success-screen', {
        appointmentId,
        appointmentTime: `${calculateDate(slot)} ${slot.from}`,
        title: strings.schedulingSuccessfully,
        subtitle: strings.schedulingSuccessfullySubtitle,
      });
    const tellFailure = failureTeller(strings.sessionNotMoved, problem.open, problemOf);
    const onError = (failure: unknown) => {
      tellFailure(failure);
      // The time that was taken can't be chosen any more.
      void queryClient.invalidateQueries({ queryKey: consultantScheduleKey(consultant?._id ?? '') });
    };
    reschedule.mutate({ appointmentId, slot }, { onSuccess, onError });
  };

  return (
    <>
      <Sheet isTall state={state} title={strings.selectDate2} animatedValue={animatedValue}>
        {(appointment) => (
          <NewTime
            appointment={appointment}
            slot={slot}
            setSlot={setSlot}
            isSending={reschedule.isLoading}
            onContinue={(chosen) => move(appointment, chosen)}
            onClose={state.onClose}
          />
        )}
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}

type NewTimeProps = Omit<Parameters<typeof TimeChoice>[0], 'isFixed'>;

/** Whether the times come by the month stands in the consultant's profile. */
function NewTime(props: NewTimeProps) {
  const {
    data: consultant,
    isFetching,
    isPaused,
    refetch,
  } = useConsultantProfile(props.appointment.consultant?._id);
  if (consultant) return <TimeChoice {...props} isFixed={consultant.scheduleType === 'FIXED'} />;
  if (isFetching) return <AppLoading />;
  if (isPaused) return <LoadProblem isOffline onRetry={refetch} />;
  return <TimesProblem onRetry={() => void refetch()} onClose={props.onClose} />;
}
