import { useState } from 'react';
import { useAfter } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { FadeIn } from '@/platform/motion';
import { asRecord, asText } from '@/server/app-types';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { Spoken } from '@/ui-kit/view/LiveView';
import { PlainText, PlainView, PlainSpan } from '@/ui-kit/view/Plain';
import { calmPersonIcon } from '../icons';
import { CardButton, useNoticeStyles } from '../notices/cards';
import { useBubbleStyles } from './bubble-styles';
import { BubbleFrame, DeliveryMark } from './BubbleFrame';
import { RenderTextComponent, useWrittenLook } from './RenderTextComponent';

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
          <RenderTextComponent text={text} variant="BlackBase" />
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

interface PromoCodeMessageProps {
  text: string;
  promoCode: string;
}

/** Milliseconds. */
const SAID_FOR = 2000;

/** A gift: the message, with its code set apart and ready to be copied. */
function PromoCodeMessage({ text, promoCode }: PromoCodeMessageProps) {
  const look = useNoticeStyles();
  const [isCopied, setIsCopied] = useState(false);
  useAfter(isCopied ? SAID_FOR : undefined, () => setIsCopied(false));
  const copy = () => {
    if (isCopied) return;
    void setText(promoCode);
    setIsCopied(true);
  };
  const rest = text.replace(promoCode, '').replaceAll('  ', ' ').trim();
  return (
    <PlainView style={[look.card, look.wide]}>
      <PlainView style={look.band}>
        <RowIcon icon={calmPersonIcon} size={20} />
        <PlainText style={look.bandTitle}>{strings.takeFirstStep}</PlainText>
      </PlainView>
      <PlainView style={look.body}>
        <PlainText style={[look.promoText, useWrittenLook(text)]}>
          {rest} <PlainSpan style={look.strong}>{promoCode}</PlainSpan>
        </PlainText>
        <PlainView style={look.buttons}>
          <CardButton label={strings.copyCode} onPress={copy} />
          {isCopied ? (
            <FadeIn duration={300}>
              <PlainText role="status" style={look.done}>
                {strings.copiedSuccess}
              </PlainText>
              <Spoken text={strings.copiedSuccess} />
            </FadeIn>
          ) : null}
        </PlainView>
      </PlainView>
    </PlainView>
  );
}
