import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type AppointmentsRoutes = {
  'appointment-details':
    | {
        consultantId?: string;
      }
    | undefined;
  ChatCancelAppointmentScreen:
    | {
        cancelReasons?: unknown;
        appointmentStartsAt?: unknown;
        appointmentID?: unknown;
      }
    | undefined;
  'appointment-survey':
    | {
        appointmentId?: string;
      }
    | undefined;
  'done-successfully':
    | {
        message?: string;
        messageDesc?: string;
        performAction?: unknown;
        fromEventSurvey?: boolean;
      }
    | undefined;
};

export const appointmentsScreens = defineScreens<AppointmentsRoutes>({
  'appointment-details': LaterScreen,
  ChatCancelAppointmentScreen: LaterScreen,
  'appointment-survey': LaterScreen,
  'done-successfully': LaterScreen,
});
