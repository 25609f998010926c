/*
 * Puts the consultant's advice into a `NoticeCard` on the left, in a text style that depends on
 * the advice itself.
 */
import { strings } from '@/foundation/strings';
import { asText } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainText } from '@/ui-kit/view/Plain';
import { useWrittenLook } from '../bubbles/RenderTextComponent';
import { recommendationIcon } from '../icons';
import { useNoticeStyles } from './notice-styles';
import { NoticeCard } from './NoticeCard';

/** What the consultant advises. */
export function PerscriptionMessage({ item }: { item: ChatDisplayMessage }) {
  const look = useNoticeStyles();
  // Both shown and measured for its style. That style comes last in the list, so it wins over
  // `look.text`.
  const advice = asText(item.message);
  return (
    <NoticeCard icon={recommendationIcon} title={strings.recommendation2} timeLabel={item.timeLabel}>
      <PlainText style={[look.text, useWrittenLook(advice)]}>{advice}</PlainText>
    </NoticeCard>
  );
}
