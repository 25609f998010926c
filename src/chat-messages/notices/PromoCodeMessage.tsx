/*
 * Draws a gift message with its promo code in bold and a button that copies the code. A press also
 * shows a confirmation, which a timer takes away after `SAID_FOR`. The timer is kept in a ref, so
 * that unmounting can stop it.
 */
import { useEffect, useRef, useState } from 'react';
import { strings } from '@/foundation/strings';
import { setText } from '@/platform/clipboard';
import { FadeIn } from '@/platform/motion';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useWrittenLook } from '../bubbles/RenderTextComponent';
import { calmPersonIcon } from '../icons';
import { CardButton } from './CardButton';
import { useNoticeStyles } from './notice-styles';

interface PromoCodeMessageProps {
  text: string;
  promoCode: string;
}

/** Milliseconds. */
const SAID_FOR = 2000;

/** A gift: the message, with its code set apart and ready to be copied. */
export function PromoCodeMessage({ text, promoCode }: PromoCodeMessageProps) {
  const look = useNoticeStyles();
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The inner function is the cleanup. Clearing is harmless when no timer was ever started.
  useEffect(() => () => clearTimeout(timer.current), []);
  const copy = () => {
    // Presses are ignored while the confirmation shows, so there is one timer at a time and the
    // ref holds it.
    if (isCopied) return;
    void setText(promoCode);
    setIsCopied(true);
    timer.current = setTimeout(() => setIsCopied(false), SAID_FOR);
  };
  // Takes the first occurrence of the code out and closes the gap: "Use GIFT10 today" becomes "Use
  // today", then "Use today", and is drawn as "Use today GIFT10".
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
            </FadeIn>
          ) : null}
        </PlainView>
      </PlainView>
    </PlainView>
  );
}
