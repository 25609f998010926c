import { path } from '@/server/client';
import {
  extendResult,
  pageAfter,
  usePagedQuery,
  useScrollInfiniteQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { shownFaq } from './faq';
import { markListened } from './listened';
import { modifyMilestones } from './milestones';
import {
  type ProgramConsultantEntry,
  type ProgramRecord,
  type ProgramSubscriptionRecord,
  readAssignedProgram,
} from './records';
import {
  getMyPrograms,
  getPaginatedProgramReviews,
  getProgram,
  getProgramConsultants,
  getProgramFaq,
  getPrograms,
  getProgramSubscription,
  rateProgramApi,
  updateAudio,
} from './requests';
import { shownReview } from './reviews';
import { useOpenedWith } from './route';
import { type ProgramCardItem, programDetails, programItem, shownProgramConsultant } from './shown';

/** The program with this id, or the one that the screen was opened for. */
export function useProgram(programId?: string) {
  const opened = useOpenedWith();
  const id = programId || opened.programId;
  return useServerQuery({
    queryKey: ['programs', id],
    queryFn: () => getProgram(id ?? ''),
    enabled: Boolean(id),
    select: programDetails,
  });
}

const withProgress = (subscription: ProgramSubscriptionRecord) => ({
  ...subscription,
  mileStone: modifyMilestones(subscription.mileStone),
});

/** What the patient has done of the program; asked anew at every opening. */
export function useProgramSubscription() {
  const { programSubscriptionId } = useOpenedWith();
  return useServerQuery({
    queryKey: ['program-subscription', programSubscriptionId],
    queryFn: () => getProgramSubscription(programSubscriptionId ?? ''),
    enabled: Boolean(programSubscriptionId),
    select: withProgress,
    gcTime: 0,
  });
}

const shownConsultants = ({ data }: { data: ProgramConsultantEntry[] }) => data.map(shownProgramConsultant);

/** Whom the patient can take the program with, as long as it isn't joined. */
export function useProgramConsultants() {
  const { programId, programSubscriptionId, isFreeConsultants } = useOpenedWith();
  return useServerQuery({
    queryKey: ['program-consultants', programId],
    queryFn: () => getProgramConsultants(programId ?? ''),
    enabled: Boolean(programId) && !programSubscriptionId && !isFreeConsultants,
    select: shownConsultants,
  });
}

export function usePaginatedProgramReviews() {
  const { programId, programSubscriptionId } = useOpenedWith();
  return usePagedQuery({
    queryKey: ['program-reviews', programId],
    loadPage: (page) => getPaginatedProgramReviews(page, programId ?? ''),
    nextPage: pageAfter('pageCount'),
    enabled: Boolean(programId) && !programSubscriptionId,
    shape: shownReview,
    gcTime: 0,
  });
}

export function useProgramFaq(programId?: string) {
  const { data, isLoading } = useServerQuery({
    queryKey: ['program-faq', programId],
    queryFn: () => getProgramFaq(programId ?? ''),
    enabled: Boolean(programId),
    select: (faq) => faq && shownFaq(faq),
  });
  return { data, isLoading };
}

/**
 * The programs that the patient has joined, running (`isFinished` false), finished or all; or the programs that
 * there are, in the order that `sortSuffix` asks for.
 */
export function usePrograms(isMyProgram: boolean, isFinished?: boolean, sortSuffix = '') {
  const result = usePagedQuery<ProgramRecord | ProgramSubscriptionRecord, ProgramCardItem>({
    queryKey: [isMyProgram ? 'my-programs' : 'new-programs', isFinished, sortSuffix],
    loadPage: (page) =>
      isMyProgram ? getMyPrograms(page, isFinished) : getPrograms(page, 10, [], sortSuffix),
    nextPage: pageAfter('pageNumber'),
    shape: programItem,
  });
  return extendResult(result, {
    get totalCount() {
      return result.totalCount ?? 0;
    },
  });
}

type ProgramsAbout = { enabled?: boolean; limit?: number; subcategories?: readonly string[] };

/** Programs about certain subjects. */
export const useProgramsV2 = ({ enabled, limit, subcategories }: ProgramsAbout) =>
  usePagedQuery<ProgramRecord, ProgramCardItem>({
    queryKey: ['new-programs', enabled, limit, subcategories],
    loadPage: (page) => getPrograms(page, limit, subcategories),
    nextPage: pageAfter('pageNumber'),
    enabled,
    shape: programItem,
  });

/** The programs that a consultant leads. */
export const useConsultantProfilePrograms = ({ consultantId = '' }: { consultantId?: string }) =>
  useScrollInfiniteQuery({
    url: path`api/consultants/assigned-programs?consultantId=${consultantId}`,
    shape: readAssignedProgram,
  });

export const useRateProgram = () => useServerMutation({ mutationFn: rateProgramApi });

export const useUpdateAudio = () => useServerMutation({ mutationFn: updateAudio, onSuccess: markListened });
