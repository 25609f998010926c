import { type TransferModelEntry } from '@/foundation/store/slices/transfer-appointment';
import { useFindAppointmentById } from '@/server/appointments';
import { useFindConsultantById } from '@/server/consultants';

/** Who hands a session over to whom, and which one. */
export function useOfferRecords({ appointmentId, consultant, oldConsultant }: Partial<TransferModelEntry>) {
  const ids = [consultant?.id, oldConsultant].filter(Boolean).join(',');
  const people = useFindConsultantById({ consultantId: ids });
  const appointment = useFindAppointmentById({ appointmentId });
  const newConsultant = people.data?.find(({ id }) => id === consultant?.id);
  const isReady = Boolean(newConsultant && appointment.data?._id);
  return {
    records:
      newConsultant && appointment.data?._id
        ? {
            currentTransferAppointmentNewConsultant: newConsultant,
            currentTransferAppointmentOldConsultant:
              people.data?.find(({ id }) => id === oldConsultant) ?? {},
            appointmentData: appointment.data,
          }
        : undefined,
    hasFailed:
      !isReady && !people.isFetching && !appointment.isFetching && (people.isError || appointment.isError),
    isLoading: people.isFetching || appointment.isFetching,
    /** Whether everything is there now. */
    retry: async () => {
      const results = await Promise.all([people.refetch(), appointment.refetch()]);
      return results.every(({ isSuccess }) => isSuccess);
    },
  };
}
