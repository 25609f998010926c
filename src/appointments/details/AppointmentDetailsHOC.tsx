import { OfAppointment } from '@/shared/OfAppointment';
import { strings } from '@/foundation/strings';
import { AppointmentDetailsWithData } from './AppointmentDetailsWithData';

interface AppointmentDetailsHOCProps {
  appointmentId?: string;
  consultantId?: string;
}

export const AppointmentDetailsHOC = ({ appointmentId, consultantId }: AppointmentDetailsHOCProps) => (
  <OfAppointment appointmentId={appointmentId} title={strings.appointmentDetails}>
    {(appointment) => (
      <AppointmentDetailsWithData
        appointment={appointment}
        consultantId={appointment.consultant?._id ?? consultantId}
      />
    )}
  </OfAppointment>
);
