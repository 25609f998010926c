import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type ScheduleSlot } from '@/foundation/schedule';
import { type AppointmentRecord } from '@/foundation/store/appointment-types';
import { type ConsultantRecord } from '@/server/consultants';
import { type ProgramRecord } from '@/server/programs';

/** Openers always give `id`. The rest comes from particular openers. */
export type ConsultantProfileParams = {
  id?: string;
  /** Counts more than `id`. */
  consultantId?: string;
  fromHalvioBusiness?: boolean;
  isBookAgain?: boolean;
  /** The family member for whom a session is to be booked; empty for the patient. */
  familyMember?: string;

  /** Handed to checkout when nothing else is chosen. */
  slot?: ScheduleSlot;
  /** A day and the minute at which the first slot may start. */
  selectedDay?: string;
  selectedSlot?: number;
  selectedDurationId?: string;
  isFromFlowB?: boolean;
  appointmentsCount?: number;
  appointmentsDuration?: number;
  isOffer50Discount?: boolean;
  organizationId?: string;
  isGoldenWarranty?: boolean;
  /** Checkout has come back because the slot was taken. */
  goToSchedulePageAndRefetch?: boolean;

  /** The offer of a treatment plan: an id, or "additional-appointments". */
  consultantTreatmentPlan?: string;
  isFromTreatmeentPlan?: boolean;
  isOfferExpired?: boolean;
  /** When the plan's additional discount ends, in milliseconds since 1970. Missing if it has no end. */
  offerEndsAt?: number;
  discountAppointmentsDuration?: number;
  packageId?: string;
  programTreatmentPlanId?: string;

  /** For the sheet that books a program's or a company's consultant. */
  companyId?: string;
  isFreeConsultants?: boolean;
  fromProgram?: ConsultantRecord;
  /** Only its id counts: all else may have changed since. */
  program?: Pick<ProgramRecord, '_id'>;
  programDuration?: number;
  /** The patient knows that they have the program already. */
  isBoughtAgain?: boolean;
  pushFromProgram?: boolean;

  /** An appointment that moves to this consultant. */
  isTransferred?: boolean;
  isTransferredOtherConsultant?: boolean;
  appointmentId?: string;
  appointmentData?: Partial<AppointmentRecord>;
  /** Called with the patient's decision. */
  setShowActionMessage?: (message: 'accepted' | 'rejected') => void;
};

export type ConsultantProfileRoutes = {
  'consultant-profile': ConsultantProfileParams | undefined;
  myFavourite: undefined;
  'stories-list': undefined;
  'stories-screen': { storyId?: string; type?: string; id?: string } | undefined;
  'highlights-screen':
    | {
        pageNumber?: number;
        id?: string;
        consultant?: Pick<ConsultantRecord, 'name' | 'nameV2' | 'profile_image'>;
        isHomeStories?: boolean;
        /** The group that was tapped. It counts more than the page, whose group may be another by now. */
        groupId?: string;
        /** All groups as they stood at the tap, and the story at which each of them starts. */
        groupIds?: string[];
        activeStoryArray?: number[];
      }
    | undefined;
  patientQuestions: { consultantId?: string } | undefined;
};

export const consultantProfileScreens = defineScreens<ConsultantProfileRoutes>({
  'consultant-profile': lazy(() => import('./profile/ConsultantProfileScreen')),
  myFavourite: lazy(() => import('./favourites/MyFavouriteScreen')),
  'stories-list': lazy(() => import('./stories/StoriesListScreen')),
  'stories-screen': lazy(() => import('./stories/StoriesScreen')),
  'highlights-screen': lazy(() => import('./stories/HighlightsScreen')),
  patientQuestions: lazy(() => import('./questions/ConsultantQuestionsPage')),
});
