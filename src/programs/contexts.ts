import { type Dispatch, type SetStateAction } from 'react';
import { defineContext } from '@/foundation/define-context';
import { useEntryOfRoute } from '@/foundation/navigation/hooks';
import {
  type useProgram,
  type useProgramConsultants,
  type useProgramFaq,
  type useProgramQuestions,
  type usePrograms,
  type useProgramSubscription,
  type usePaginatedProgramReviews,
} from '@/server/programs';

/* What the screens of the programs hand down to their parts. The containers fill them. */

type ProgramList = ReturnType<typeof usePrograms>;

const [ProgramsContext, useProgramLists] =
  defineContext<Record<'new-programs' | 'joined-programs', ProgramList>>('ProgramsContext');
export { ProgramsContext };
/** The list of the tab in which the caller stands. */
export const useProgramsContext = () => useEntryOfRoute(useProgramLists());

const [MyProgramsContext, useMyProgramLists] =
  defineContext<Record<'upcoming-programs' | 'closed-programs', ProgramList>>('MyProgramsContext');
export { MyProgramsContext };
/** The list of the tab in which the caller stands. */
export const useMyProgramsContext = () => useEntryOfRoute(useMyProgramLists());

export interface ProgramDetailsState {
  programQuery: ReturnType<typeof useProgram>;
  programSubscriptionQuery: ReturnType<typeof useProgramSubscription>;
  programConsultantsQuery: ReturnType<typeof useProgramConsultants>;
  programReviewsQuery: ReturnType<typeof usePaginatedProgramReviews>;
  programFaqQuery: ReturnType<typeof useProgramFaq>;
  /** Whether the film shows on the whole screen. */
  showVideo: boolean;
  setShowVideo: (show: boolean) => void;
  showErrorModal: boolean;
  setShowErrorModal: (show: boolean) => void;
}

const [ProgramDetailsContext, useProgramDetails] =
  defineContext<ProgramDetailsState>('ProgramDetailsContext');
export { ProgramDetailsContext };

type Details = ProgramDetailsState;

/** All of it, or the part that is asked for. */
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

/** A quiz: its questions, and which of them the patient sees. */
type ProgramQuestionState = ReturnType<typeof useProgramQuestions> & {
  page: number;
  setPage: Dispatch<SetStateAction<number>>;
  /** Sends the answer to the question in sight. It never fails towards its caller: `error` remembers it. */
  postAnswer: (answer: string | number | null) => Promise<void>;
  error: boolean;
  /** Whether the result shows. */
  showModal: boolean;
  setShowModal: (show: boolean) => void;
};

export const [ProgramQuestionContext, useProgramQuestionsContext] =
  defineContext<ProgramQuestionState>('ProgramQuestionContext');
