import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ProgramsRoutes = {
  'consultant-events':
    | {
        consultantId?: string;
        consultantName?: string;
      }
    | undefined;
  'consultant-programs':
    | {
        consultantId?: string;
        consultantName?: string;
        noProgramSubscription?: unknown;
      }
    | undefined;
  'program-details':
    | {
        programId?: string;
        programSubscriptionId?: string;
        consultant?: unknown;
        programTreatmentPlanId?: string;
      }
    | undefined;
  'program-consultants':
    | {
        programId?: string;
        programDuration?: number;
        program?: unknown;
        programTreatmentPlanId?: string;
        pushFromProgram?: boolean;
        isFreeConsultants?: boolean;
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

export const programsScreens = defineScreens<ProgramsRoutes>({
  'consultant-events': LaterScreen,
  'consultant-programs': LaterScreen,
  'program-details': LaterScreen,
  'program-consultants': LaterScreen,
  'program-questions': LaterScreen,
  programs: LaterScreen,
  'programs-list': LaterScreen,
  'my-programs': LaterScreen,
});
