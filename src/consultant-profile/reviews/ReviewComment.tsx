import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type AdminReply, reviewDate } from '@/server/consultants';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { halvioTeamIcon } from './icons';
import { useReviewLook } from './look';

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
