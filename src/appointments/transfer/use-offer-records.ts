import { type TransferModelEntry } from '@/foundation/store/slices/transfer-appointment';
import { useFindAppointmentById } from '@/server/appointments';
import { useFindConsultantById } from '@/server/consultants';

/** Who hands a session over to whom, and which one. */
export function useOfferRecords({ appointmentId, consultant, oldConsultant }: Partial<TransferModelEntry>) {
  const ids = [consultant?.id, oldConsultant].filter(Boolean).join(',');
  const people = useFindConsultantById({ consultantId: ids });
  const appointment = useFindAppointmentById({ appointmentId });
  const newConsultant = people.data?.find(({ id }) => id === consultant?.id);
  const records =
    newConsultant && appointment.data?._id
      ? {
          currentTransferAppointmentNewConsultant: newConsultant,
          currentTransferAppointmentOldConsultant: people.data?.find(({ id }) => id === oldConsultant) ?? {},
          appointmentData: appointment.data,
        }
      : undefined;
  return {
    records,
    hasFailed:
      !records && !people.isFetching && !appointment.isFetching && (people.isError || appointment.isError),
    /** Whether everything is there now. */
    retry: async () => {
      const results = await Promise.all([people.refetch(), appointment.refetch()]);
      return results.every(({ isSuccess }) => isSuccess);
    },
  };
}
