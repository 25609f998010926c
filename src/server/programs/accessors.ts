import { useNoLoginUser } from '@/foundation/here';
import { path } from '@/server/client';
import {
  extendResult,
  fetchPage,
  keyOf,
  pageAfter,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { shownFaq, shownReview } from '@/server/reviews';
import { markListened, myProgramsKey, programSubscriptionKey } from './listened';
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
import { type ProgramCardItem, programDetails, programItem, shownProgramConsultant } from './program-texts';

export const programKey = keyOf('programs');

export const useProgram = (programId?: string) =>
  useServerQuery({
    queryKey: programKey(programId),
    queryFn: () => getProgram(programId ?? ''),
    enabled: Boolean(programId),
    select: programDetails,
  });

/** The record as the server has it, which cards and the choice of a consultant take. */
export const useProgramRecord = (programId?: string) =>
  useServerQuery({
    queryKey: programKey(programId),
    queryFn: () => getProgram(programId ?? ''),
    enabled: Boolean(programId),
  });

/** Reads the program as it is now, for the screens that show it too: its price may have changed. */
export async function readProgramAnew(programId: string) {
  const record = await getProgram(programId);
  queryClient.setQueryData(programKey(programId), record);
  return programDetails(record);
}

const withProgress = (subscription: ProgramSubscriptionRecord) => ({
  ...subscription,
  mileStone: modifyMilestones(subscription.mileStone),
});

/** What the patient has done of the program. It is read again at every opening. */
export const useProgramSubscription = (programSubscriptionId?: string) =>
  useServerQuery({
    queryKey: programSubscriptionKey(programSubscriptionId),
    queryFn: () => getProgramSubscription(programSubscriptionId ?? ''),
    enabled: Boolean(programSubscriptionId),
    select: withProgress,
    gcTime: 0,
  });

const shownConsultants = ({ data }: { data: ProgramConsultantEntry[] }) => data.map(shownProgramConsultant);

/** A program, and whether the patient has joined it already or takes it in a free session. */
type OfferedProgram = { programId?: string; programSubscriptionId?: string; isFreeConsultants?: boolean };

/** The consultants of a program that the patient hasn't joined yet. */
export const useProgramConsultants = ({
  programId,
  programSubscriptionId,
  isFreeConsultants,
}: OfferedProgram) =>
  useServerQuery({
    queryKey: ['program-consultants', programId],
    queryFn: () => getProgramConsultants(programId ?? ''),
    enabled: Boolean(programId) && !programSubscriptionId && !isFreeConsultants,
    select: shownConsultants,
  });

/** Nothing is read for a program that the patient has joined. */
export const usePaginatedProgramReviews = ({ programId, programSubscriptionId }: OfferedProgram) =>
  usePagedQuery({
    queryKey: ['program-reviews', programId],
    loadPage: (page) => getPaginatedProgramReviews(page, programId ?? ''),
    enabled: Boolean(programId) && !programSubscriptionId,
    shape: shownReview,
    gcTime: 0,
  });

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
 * The programs that the patient has joined: running ones (`isFinished` false), finished ones or all. Or all
 * programs that there are, in the order of `sortSuffix`.
 */
export function usePrograms(isMyProgram: boolean, isFinished?: boolean, sortSuffix = '') {
  const isGuest = useNoLoginUser();
  const result = usePagedQuery<ProgramRecord | ProgramSubscriptionRecord, ProgramCardItem>({
    queryKey: (isMyProgram ? myProgramsKey : newProgramsKey)(isFinished, sortSuffix),
    loadPage: (page) =>
      isMyProgram ? getMyPrograms(page, isFinished) : getPrograms(page, 10, [], sortSuffix),
    nextPage: pageAfter('pageNumber'),
    enabled: !isMyProgram || !isGuest,
    shape: programItem,
  });
  return extendResult(result, {
    get totalCount() {
      return result.totalCount ?? 0;
    },
  });
}

type ProgramsAbout = { enabled?: boolean; limit?: number; subcategories?: readonly string[] };

export const newProgramsKey = keyOf('new-programs');

/** Programs about certain subjects. */
export const useProgramsV2 = ({ enabled, limit, subcategories }: ProgramsAbout) =>
  usePagedQuery<ProgramRecord, ProgramCardItem>({
    queryKey: newProgramsKey(enabled, limit, subcategories),
    loadPage: (page) => getPrograms(page, limit, subcategories),
    nextPage: pageAfter('pageNumber'),
    enabled,
    shape: programItem,
  });

/** The programs that a consultant leads. */
export const useConsultantProfilePrograms = ({ consultantId = '' }: { consultantId?: string }) =>
  usePagedQuery({
    queryKey: ['assigned-programs', consultantId],
    loadPage: (page) => fetchPage(path`api/consultants/assigned-programs?consultantId=${consultantId}`, page),
    shape: readAssignedProgram,
  });

export const useRateProgram = () => useServerMutation({ mutationFn: rateProgramApi });

/** Nobody hears a recording again because its mark got lost, so this waits minutes for a connection. */
export const useUpdateAudio = () =>
  useServerMutation({ mutationFn: updateAudio, repeats: 9, onSuccess: markListened });
