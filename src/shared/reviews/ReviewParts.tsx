import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type AdminReply, reviewDate } from '@/server/consultants';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { readAs } from '@/ui-kit/view/read-aloud';
import { halvioTeamIcon, goldStarIcon } from './icons';
import { useReviewLook } from './review-look';

interface ReviewHeadProps {
  name: string;
  date: string;
  /** The number of stars. If missing, the date takes their place. */
  rate?: number;
}

/** Who has written a review, when, and with how many stars. */
export function ReviewHead({ name, date, rate }: ReviewHeadProps) {
  const look = useReviewLook();
  const written = <PlainText style={look.date}>{date}</PlainText>;
  return (
    <PlainView style={look.head}>
      <PlainView style={look.person}>
        <PlainText style={look.name}>{name}</PlainText>
        {rate === undefined ? null : written}
      </PlainView>
      {rate === undefined ? written : <Stars count={rate} />}
    </PlainView>
  );
}

function Stars({ count }: { count: number }) {
  const look = useReviewLook();
  const name = String(strings.formatString(strings.starsOfFive, { val: count }));
  return (
    <PlainView {...readAs(name)} style={look.stars}>
      {Array.from({ length: count }, (_, at) => (
        <RowIcon key={at} icon={goldStarIcon} size={14} />
      ))}
    </PlainView>
  );
}

/** The service's answer to a review. */
export function ReviewComment({ comment }: { comment: AdminReply }) {
  const look = useReviewLook();
  return (
    <PlainView style={look.reply}>
      <PlainView style={look.replier}>
        <RowIcon icon={halvioTeamIcon} size={32} />
        <PlainText style={look.replierName}>{localText(comment.name) || strings.halvioTeam}</PlainText>
        <PlainText style={look.date}>{reviewDate(comment.createdAt)}</PlainText>
      </PlainView>
      <PlainText style={look.words}>{comment.text}</PlainText>
    </PlainView>
  );
}
