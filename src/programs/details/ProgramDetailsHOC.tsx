import { type ReactNode, useState } from 'react';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useConsultantProfile } from '@/server/consultants';
import {
  usePaginatedProgramReviews,
  useProgram,
  useProgramConsultants,
  useProgramFaq,
  useProgramSubscription,
} from '@/server/programs';
import { ProgramDetailsContext } from '../contexts';
import { type MilestoneItem, useMilestoneItems } from '../milestones/use-milestone-items';

/** All that the page of a program shows. What is known of a joined program differs from what is offered to others. */
export function ProgramDetailsHOC({ children }: { children: ReactNode }) {
  const { programId, programSubscriptionId, isFreeConsultants } = useRouteParams<'program-details'>();
  const offered = { programId, programSubscriptionId, isFreeConsultants };
  const programQuery = useProgram(programId);
  const programSubscriptionQuery = useProgramSubscription(programSubscriptionId);
  const programConsultantsQuery = useProgramConsultants(offered);
  const programReviewsQuery = usePaginatedProgramReviews(offered);
  const programFaqQuery = useProgramFaq(programId);
  const program = programQuery.data;
  const subscription = programSubscriptionQuery.data;
  const consultantId = subscription?.consultant?._id;
  const programConsultantQuery = useConsultantProfile(consultantId);

  const [showVideo, setShowVideo] = useState(false);
  const { onMileStonePress: open, ...items } = useMilestoneItems();
  const onMileStonePress = (item: MilestoneItem) => {
    if (!program || !subscription) return;
    const { _id: id, name, price } = program;
    open(item, { programSubscriptionId: subscription._id, consultantId, program: { id, name, price } });
  };

  return (
    <ProgramDetailsContext
      value={{
        programSubscriptionId,
        programQuery,
        programSubscriptionQuery,
        programConsultantsQuery,
        programReviewsQuery,
        programConsultantQuery,
        programFaqQuery,
        onMileStonePress,
        showVideo,
        setShowVideo,
        ...items,
      }}
    >
      {children}
    </ProgramDetailsContext>
  );
}
