import { useContext, useState } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { type CurrentAppointment, useAppDispatch } from '@/foundation/store';
import { updateCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { upcomingAppointmentsKey, useSelectAccepetedMethod } from '@/server/appointments';
import { errorText } from '@/server/failures';
import { queryClient } from '@/server/query';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { CommunicateOptions } from './CommunicateOptions';
import { type AcceptedMethodValue } from './methods';

/** Stands below the newest message until the patient has said how the session is to be held. */
export function ChooseCommunicationOptionHeader() {
  const { appointment } = useContext(ChatContext);
  // A consultant with a single way leaves nothing to choose.
  const isOpen =
    !appointment?.acceptedMethods?.length && appointment?.consultant?.acceptedMethod?.length !== 1;
  return isOpen ? <Choice appointment={appointment} /> : null;
}

function Choice({ appointment }: { appointment: CurrentAppointment }) {
  const { _id: appointmentId } = appointment;
  const dispatch = useAppDispatch();
  const id = appointment.id ?? appointmentId;
  const selection = useSelectAccepetedMethod(id);
  const problem = useSheet<string>();
  const [attempt, setAttempt] = useState(0);

  const handleSubmit = (acceptedMethod: AcceptedMethodValue) =>
    selection.mutate(
      { id, acceptedMethod },
      {
        onSuccess: () => {
          dispatch(updateCurrentAppointment(appointmentId, { acceptedMethods: [acceptedMethod] }));
          void queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
        },
        onError: (failure) => {
          setAttempt((last) => last + 1);
          problem.open(errorText(failure));
        },
      },
    );
  return (
    <>
      <CommunicateOptions key={attempt} handleSubmit={handleSubmit} isLoading={selection.isLoading} />
      {problem.visible ? (
        <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
      ) : null}
    </>
  );
}
