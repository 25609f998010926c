import { registerPrescriptionLoader } from '@/foundation/store/slices/current-appointment';
import { asRecord } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPrescription } from '@/server/medical/prescription-record';

/** The medicines prescribed in an appointment; null when there are none. */
export async function getAppointmentPrescription(appointmentId: string) {
  const address = path`v2.0/api/prescription/appointmentMedicinePrescription/${appointmentId}`;
  const { data } = asRecord((await http.get<unknown>(address)).data);
  return asRecord(data)._id ? readPrescription(data) : null;
}

/** The store opens appointments but can't send requests, so the app hands it this function at its start. */
export const providePrescriptions = () => registerPrescriptionLoader(getAppointmentPrescription);
