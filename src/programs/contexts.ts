import { defineContext } from '@/foundation/define-context';
import { useEntryOfRoute } from '@/foundation/navigation/hooks';
import { type useConsultantProfile } from '@/server/consultants';
import {
  type useProgram,
  type useProgramConsultants,
  type useProgramFaq,
  type usePrograms,
  type useProgramSubscription,
  type usePaginatedProgramReviews,
} from '@/server/programs';
import { type MilestoneItem, type useMilestoneItems } from './milestones/use-milestone-items';

/* What the screens of the programs hand down to their parts. The containers fill them. */

type ProgramList = ReturnType<typeof usePrograms>;

const [ProgramsContext, useProgramLists] =
  defineContext<Record<'new-programs' | 'joined-programs', ProgramList>>('ProgramsContext');
export { ProgramsContext };
/** The list of the tab that the caller stands in. */
export const useProgramsContext = () => useEntryOfRoute(useProgramLists());

type MyProgramLists = Record<'upcoming-programs' | 'closed-programs', ProgramList>;
type MilestoneItems = ReturnType<typeof useMilestoneItems>;

/** Everything: both lists, and what opens the contents of a stage. */
const [MyProgramsContext, useMyPrograms] = defineContext<MyProgramLists & MilestoneItems>(
  'MyProgramsContext',
);
export { MyProgramsContext, useMyPrograms };
/** The list of the tab that the caller stands in. */
export const useMyProgramsContext = () => useEntryOfRoute<MyProgramLists>(useMyPrograms());

export interface ProgramDetailsState extends Omit<MilestoneItems, 'onMileStonePress'> {
  /** From the route. If it is there, the page is that of a joined program, whatever else is known. */
  programSubscriptionId: string | undefined;
  programQuery: ReturnType<typeof useProgram>;
  programSubscriptionQuery: ReturnType<typeof useProgramSubscription>;
  programConsultantsQuery: ReturnType<typeof useProgramConsultants>;
  programReviewsQuery: ReturnType<typeof usePaginatedProgramReviews>;
  programFaqQuery: ReturnType<typeof useProgramFaq>;
  /** With whom the patient takes a joined program. */
  programConsultantQuery: ReturnType<typeof useConsultantProfile>;
  /** Opens what a stage holds. It does nothing before the patient's own record of the program has loaded. */
  onMileStonePress: (item: MilestoneItem) => void;
  /** Whether the film shows on the whole screen. */
  showVideo: boolean;
  setShowVideo: (show: boolean) => void;
}

const [ProgramDetailsContext, useProgramDetails] =
  defineContext<ProgramDetailsState>('ProgramDetailsContext');
export { ProgramDetailsContext };

type Details = ProgramDetailsState;

/** Everything, or only the part that is asked for. */
export function useProgramDetailsContext(): Details;
export function useProgramDetailsContext<Part>(options: { callback: (value: Details) => Part }): Part;
export function useProgramDetailsContext(options: { onlyProgram: true }): Details['programQuery']['data'];
export function useProgramDetailsContext(options: {
  onlySubscription: true;
}): Details['programSubscriptionQuery']['data'];
export function useProgramDetailsContext(
  options: {
    callback?: (value: Details) => unknown;
    onlyProgram?: boolean;
    onlySubscription?: boolean;
  } = {},
): unknown {
  const value = useProgramDetails();
  if (options.callback) return options.callback(value);
  if (options.onlyProgram) return value.programQuery.data;
  return options.onlySubscription ? value.programSubscriptionQuery.data : value;
}
