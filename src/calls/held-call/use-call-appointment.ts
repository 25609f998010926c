import { useAppSelector } from '@/foundation/store';

/** The appointment of the call that is held or rings; null for a call from customer service. */
export const useCallAppointment = () => useAppSelector((state) => state.callAppointment.appointment);
