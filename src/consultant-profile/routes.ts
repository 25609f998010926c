import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ConsultantProfileRoutes = {
  'consultant-profile':
    | {
        id?: string;
        isBookAgain?: boolean;
        companyId?: string;
        fromProgram?: boolean;
        programDuration?: number;
        program?: unknown;
        pushFromProgram?: boolean;
        isTransferred?: boolean;
        appointmentId?: string;
        setShowActionMessage?: (...args: never[]) => void;
        appointmentData?: unknown;
        isOffer50Discount?: boolean;
        organizationId?: string;
        isFreeConsultants?: boolean;
        programTreatmentPlanId?: string;
        fromHalvioBusiness?: boolean;
        appointmentsCount?: number;
        appointmentsDuration?: number;
        isGoldenWarranty?: boolean;
        isTransferredOtherConsultant?: boolean;
      }
    | undefined;
  myFavourite: undefined;
  'stories-screen':
    | {
        storyId?: string;
        type?: string;
        id?: string;
      }
    | undefined;
  'highlights-screen':
    | {
        pageNumber?: unknown;
        id?: string;
        consultant?: unknown;
        isHomeStories?: boolean;
        activeStoryArray?: unknown;
      }
    | undefined;
  patientQuestions:
    | {
        consultantId?: string;
      }
    | undefined;
};

export const consultantProfileScreens = defineScreens<ConsultantProfileRoutes>({
  'consultant-profile': LaterScreen,
  myFavourite: LaterScreen,
  'stories-screen': LaterScreen,
  'highlights-screen': LaterScreen,
  patientQuestions: LaterScreen,
});
