import { type ShownReview } from '@/server/reviews';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useReviewLook } from './review-look';
import { ReviewComment, ReviewHead } from './ReviewParts';

interface ProgramReviewItemProps {
  item: ShownReview;
  /** The place in the list, if it is known. The first review has no line above it. */
  index?: number;
}

/** What a patient says of a program, an event or a course. */
export function ProgramReviewItem({ item, index }: ProgramReviewItemProps) {
  const look = useReviewLook();
  return (
    <PlainView style={[look.review, index === 0 ? null : look.lineAbove]}>
      <ReviewHead name={item.patientName} date={item.date} rate={item.rate} />
      <PlainText style={look.words}>{item.details}</PlainText>
      {item.adminReply ? <ReviewComment comment={item.adminReply} /> : null}
    </PlainView>
  );
}
