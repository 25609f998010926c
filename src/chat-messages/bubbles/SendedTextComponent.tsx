import { strings } from '@/foundation/strings';
import { asText } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useBubbleStyles } from './bubble-styles';
import { BubbleFrame } from './BubbleFrame';
import { DeliveryMark } from './DeliveryMark';
import { RenderTextComponent } from './RenderTextComponent';

/** What the patient has written, and what is left of anything they have deleted. */
export function SendedTextComponent({ item }: { item: ChatDisplayMessage }) {
  const look = useBubbleStyles();
  const text = item.deleted
    ? item.deletedLabel || strings.chatMessageDeleted
    : asText(item.message) || item.closedLabel;
  return (
    <BubbleFrame item={item}>
      <PlainView style={[look.bubble, look.myBubble]}>
        <RenderTextComponent text={text} variant="white" />
      </PlainView>
      <PlainView style={look.below}>
        <DeliveryMark item={item} />
        <PlainText style={look.time}>{item.timeLabel}</PlainText>
      </PlainView>
    </BubbleFrame>
  );
}
