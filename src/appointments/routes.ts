import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type CancelReasonRecord } from '@/server/appointments';

export type AppointmentsRoutes = {
  /** Openers make the appointment the current one first. */
  'appointment-details':
    | {
        appointmentId?: string;
        /** Missing while an instant session waits for a consultant. */
        consultantId?: string;
      }
    | undefined;
  ChatCancelAppointmentScreen: {
    /** All of them; the screen offers those that can be given by now. */
    cancelReasons: CancelReasonRecord[];
    /** Milliseconds since 1970, from `sessionStart`. */
    appointmentStartsAt?: number;
    appointmentID: string;
  };
  'appointment-survey': { appointmentId: string };
  /** Takes the place of the screen that was completed. */
  'done-successfully': {
    message: string;
    messageDesc?: string;
    /** The button may lead on to sharing the experience with the community. */
    performAction?: boolean;
    /** Whose experience; the current appointment's without it. */
    appointmentId?: string;
    fromEventSurvey?: boolean;
  };
};

export const appointmentsScreens = defineScreens<AppointmentsRoutes>({
  'appointment-details': lazy(() => import('./details/AppointmentDetailsScreen')),
  ChatCancelAppointmentScreen: lazy(() => import('./cancel/ChatCancelAppointment')),
  'appointment-survey': lazy(() => import('./survey/AppointmentSurvey')),
  'done-successfully': lazy(() => import('./cancel/DoneSuccessfully')),
});
