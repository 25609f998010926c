import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type PatientProfileRoutes = {
  'patient-questions': undefined;
  'to-patient-questions': undefined;
  /** The id of a family member whom it is about; without it, the patient. */
  'case-study': { memberId?: string } | undefined;
  'patient-goals': undefined;
};

export const patientProfileScreens = defineScreens<PatientProfileRoutes>({
  'patient-questions': lazy(() => import('./intake/PatientQuestions')),
  'to-patient-questions': lazy(() => import('./intake/ToPatientQuestions')),
  'case-study': lazy(() => import('./case-study/CaseStudyScreen')),
  'patient-goals': lazy(() => import('./goals/PatientGoals')),
});
