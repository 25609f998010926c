import { strings } from '@/foundation/strings';
import { asRecord, asText } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { PromoCodeMessage } from '../notices/PromoCodeMessage';
import { useBubbleStyles } from './bubble-styles';
import { BubbleFrame } from './BubbleFrame';
import { RenderTextComponent } from './RenderTextComponent';

interface RecievedTextComponentProps {
  item: ChatDisplayMessage;
  samePrevSender?: boolean;
}

/** Notices come in both languages, people write in one. */
export function receivedText({ newMessage, message }: { newMessage?: unknown; message?: unknown }) {
  const language = strings.getLanguage();
  return asText(asRecord(newMessage)[language]) || asText(asRecord(message)[language]) || asText(message);
}

/** What others have written, and what the service says by itself. */
export function RecievedTextComponent({ item, samePrevSender }: RecievedTextComponentProps) {
  const look = useBubbleStyles();
  const text = item.deleted
    ? item.deletedLabel || strings.chatMessageDeleted
    : receivedText(item) || (item.closedLabel ?? '');
  const promoCode = item.deleted ? '' : asText(item.promoCode);
  const isHeldTime = item.type === 'NEW_HELD_APPOINTMENT';
  return (
    <BubbleFrame
      hidesMissingFace
      item={isHeldTime ? { ...item, senderImageUri: undefined } : item}
      samePrevSender={samePrevSender}
    >
      {promoCode ? (
        <PromoCodeMessage text={text} promoCode={promoCode} />
      ) : (
        <PlainView style={[look.bubble, look.theirBubble]}>
          <RenderTextComponent text={text} variant="GrayBase" />
        </PlainView>
      )}
      <PlainView style={look.below}>
        <PlainText style={look.receivedTime}>
          {item.type === 'AUTOMATIC' ? `${strings.autamaticMessage}  ` : ''}
          {item.timeLabel}
        </PlainText>
      </PlainView>
    </BubbleFrame>
  );
}
