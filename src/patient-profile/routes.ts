import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type PatientProfileRoutes = {
  'patient-questions': undefined;
  'to-patient-questions': undefined;
};

export const patientProfileScreens = defineScreens<PatientProfileRoutes>({
  'patient-questions': LaterScreen,
  'to-patient-questions': LaterScreen,
});
