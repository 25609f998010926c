import { lazy } from '@/foundation/lazy';
import { type ProgramRecord } from '@/server/programs';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ProgramsRoutes = {
  'consultant-programs':
    | {
        consultantId?: string;
        consultantName?: string;
        noProgramSubscription?: unknown;
        /** For whom the patient looks for a program; empty for the patient. */
        familyMember?: string;
      }
    | undefined;
  'program-details':
    | {
        programId?: string;
        programSubscriptionId?: string;
        consultant?: unknown;
        programTreatmentPlanId?: string;
        /** The family member whom it is recommended for; empty for the patient. */
        familyMember?: string;
        /** The program belongs to a free session, which has consultants of its own. */
        isFreeConsultants?: boolean;
      }
    | undefined;
  'program-consultants':
    | {
        programId?: string;
        programDuration?: number;
        /** Only the id is used: everything else may have changed since. */
        program?: Pick<ProgramRecord, '_id'>;
        programTreatmentPlanId?: string;
        /** The family member whom it is recommended for; empty for the patient. */
        familyMember?: string;
        pushFromProgram?: boolean;
        isFreeConsultants?: boolean;
        /** The patient knows that they have the program already, and buys it again. */
        isBoughtAgain?: boolean;
        /** The company that pays for the session. */
        companyId?: string;
      }
    | undefined;
  'program-questions':
    | {
        quizId?: string;
        programSubscriptionId?: string;
        consultantId?: string;
        mileStoneId?: string;
      }
    | undefined;
  programs: undefined;
  'programs-list': undefined;
  'my-programs': undefined;
};

const ProgramsScreen = lazy(() => import('./catalogue/ProgramsScreen'));

export const programsScreens = defineScreens<ProgramsRoutes>({
  'consultant-programs': lazy(() => import('./catalogue/ConsultantProgram')),
  'program-details': lazy(() => import('./details/ProgramDetailsScreen')),
  'program-consultants': lazy(() => import('./consultants/ProgramConsultantsScreen')),
  'program-questions': lazy(() => import('./quiz/ProgramQuestionsScreen')),
  programs: ProgramsScreen,
  'programs-list': ProgramsScreen,
  'my-programs': lazy(() => import('./my-programs/MyProgramsScreen')),
});
