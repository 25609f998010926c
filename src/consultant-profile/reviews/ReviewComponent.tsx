import { strings } from '@/foundation/strings';
import { type ConsultantReview } from '@/server/consultants';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { starIcon } from './icons';
import { LikeButton } from './LikeButton';
import { useReviewLook } from './look';
import { ReviewComment } from './ReviewComment';
import { ReviewText } from './ReviewText';

interface ReviewComponentProps {
  item: ConsultantReview;
  /** Has no line below. */
  isLastItem?: boolean;
  /** In the sheet with all reviews, where the date stands in place of the stars. */
  inModal?: boolean;
}

/** What one patient says of a consultant. */
export function ReviewComponent({ item, isLastItem = false, inModal = false }: ReviewComponentProps) {
  const look = useReviewLook();
  const date = <PlainText style={look.date}>{item.date}</PlainText>;
  return (
    <PlainView style={[look.review, isLastItem ? null : look.line]}>
      <PlainView style={look.head}>
        <PlainView style={look.person}>
          <PlainText style={look.name}>{item.patientName}</PlainText>
          {inModal ? null : date}
        </PlainView>
        {inModal ? date : <Stars count={item.rate} />}
      </PlainView>
      <ReviewText text={item.details.trim()} />
      <LikeButton review={item} />
      {item.adminReply ? <ReviewComment comment={item.adminReply} /> : null}
    </PlainView>
  );
}

function Stars({ count }: { count: number }) {
  const look = useReviewLook();
  const name = String(strings.formatString(strings.starsOfFive, { val: count }));
  return (
    <PlainView role="img" aria-label={name} style={look.stars}>
      {Array.from({ length: count }, (_, at) => (
        <RowIcon key={at} icon={starIcon} size={14} />
      ))}
    </PlainView>
  );
}
