import { type InfiniteData } from '@tanstack/react-query';
import { keyOf, type PageEnvelope, queryClient } from '@/server/query';
import { type MilestoneRecord } from './milestone-record';
import { type ProgramSubscriptionRecord } from './records';
import { type ListenedAudio } from './requests';

/** What the patient has done of a program. */
export const programSubscriptionKey = keyOf('program-subscription');
export const myProgramsKey = keyOf('my-programs');

const marked =
  (audioId: string) =>
  (joined: ProgramSubscriptionRecord): ProgramSubscriptionRecord => ({
    ...joined,
    mileStone: joined.mileStone.map((stage): MilestoneRecord => ({
      ...stage,
      audio: stage.audio.map((item) => (item._id === audioId ? { ...item, listened: true } : item)),
    })),
  });

/** Shows the mark at once, in the program and in the list of running programs. */
export function markListened({ audioId, programSubscriptionId }: ListenedAudio) {
  const mark = marked(audioId);
  queryClient.setQueryData<ProgramSubscriptionRecord>(
    programSubscriptionKey(programSubscriptionId),
    (joined) => joined && mark(joined),
  );
  const running = myProgramsKey(false, '');
  queryClient.setQueryData<InfiniteData<PageEnvelope<ProgramSubscriptionRecord>>>(
    running,
    (list) => list && { ...list, pages: list.pages.map((page) => ({ ...page, data: page.data?.map(mark) })) },
  );
  // Only the server knows the progress, so the next screen that opens asks for it.
  void queryClient.invalidateQueries({ queryKey: running, refetchType: 'none' });
}
