import { type ReactNode } from 'react';
import { vibrate } from '@/foundation/constants';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Face } from '@/shared/consultant-card/Portrait';
import { useRowActions } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { messageNotSentIcon } from '../icons';
import { Holdable } from '../row/Holdable';
import { useBubbleStyles } from './bubble-styles';

export interface BubbleFrameProps {
  item: ChatDisplayMessage;
  /** The message above is from the same person, whose face and name stand there. */
  samePrevSender?: boolean;
  /** Opens what is in the bubble. A message that has not been sent is sent again instead. */
  onPress?: () => void;
  /** What a press does, for screen readers. */
  label?: string;
  isBusy?: boolean;
  /** Stands at the edge when nobody knows the sender's face. */
  hidesMissingFace?: boolean;
  children: ReactNode;
}

/** What all messages of people have in common: their side, who speaks, and what can be done with them. */
export function BubbleFrame(props: BubbleFrameProps) {
  const { item, samePrevSender = false, isBusy, hidesMissingFace = false, children } = props;
  const look = useBubbleStyles();
  const { setTempMessage, sendAgain } = useRowActions();
  const hold = () => {
    if (item.sending) return;
    if (item.isMine) vibrate();
    setTempMessage(item);
  };
  const failure = sendAgain ? strings.messageNotSent : strings.messageNotSentHere;
  const press = item.notSent
    ? { onPress: sendAgain && (() => sendAgain(item)), label: failure }
    : { onPress: props.onPress, label: props.label };

  if (item.isMine) {
    return (
      <PlainView style={look.mine}>
        <Holdable {...press} onHold={hold} isBusy={isBusy} style={look.column}>
          {children}
          {item.notSent ? (
            <PlainView style={look.below}>
              <RowIcon icon={messageNotSentIcon} size={16} />
              <PlainText style={look.failure}>{failure}</PlainText>
            </PlainView>
          ) : null}
        </Holdable>
      </PlainView>
    );
  }
  const isFaceless = hidesMissingFace && !item.senderImageUri;
  return (
    <PlainView style={look.theirs}>
      {isFaceless ? null : samePrevSender ? <PlainView style={look.faceless} /> : <SenderFace item={item} />}
      <Holdable {...press} onHold={hold} isBusy={isBusy} style={look.theirColumn}>
        {item.senderName && !samePrevSender ? (
          <PlainText style={look.name}>{item.senderName}</PlainText>
        ) : null}
        {children}
      </Holdable>
    </PlainView>
  );
}

export function SenderFace({ item }: { item: ChatDisplayMessage }) {
  const look = useBubbleStyles();
  const { senderImageUri = '', senderImageBlurhash = '' } = item;
  return (
    <PlainView style={look.face}>
      <Face key={senderImageUri} uri={senderImageUri} blurhash={senderImageBlurhash} size={width(40)} />
    </PlainView>
  );
}
