import { type ReactNode } from 'react';
import { type ViewStyle } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { Face } from '@/shared/consultant-card/Portrait';
import { useRowActions } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { halvioMoreTabLogo } from '@/ui-kit/icons/pictures';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { Spoken } from '@/ui-kit/view/LiveView';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import {
  messageNotSentIcon,
  messageSeenOnBlueIcon,
  messageSentAndRecievedBlueIcon,
  messageSentAndRecievedCyanIcon,
  messageSentAndRecievedIcon,
  messageSentBlueIcon,
  messageSentIcon,
} from '../icons';
import { Holdable } from '../row/Holdable';
import { useBubbleStyles } from './bubble-styles';

interface BubbleFrameProps {
  item: ChatDisplayMessage;
  /** The message above is from the same person, whose face and name stand there. */
  samePrevSender?: boolean;
  /** Opens what is in the bubble. A message that has not been sent is sent again instead. */
  onPress?: () => void;
  /** What a press does, for screen readers. */
  label?: string;
  isBusy?: boolean;
  /** Without a picture of the sender the bubble stands at the edge. */
  hidesMissingFace?: boolean;
  children: ReactNode;
}

/** What all messages of people have in common: their side, who speaks, and what can be done with them. */
export function BubbleFrame(props: BubbleFrameProps) {
  const { item, samePrevSender = false, isBusy, hidesMissingFace = false, children } = props;
  const look = useBubbleStyles();
  const { isTicketChat, setTempMessage, sendAgain } = useRowActions();
  const hold = () => {
    if (item.sending) return;
    if (item.isMine) vibrate();
    setTempMessage(item);
  };
  const failure = sendAgain ? strings.messageNotSent : strings.messageNotSentHere;
  // Phones would read a label in place of the message. In a voice note there are only buttons to read.
  const readsMessage = isPhoneApp && item.type !== 'voice';
  const press = item.notSent
    ? { onPress: sendAgain && (() => sendAgain(item)), label: readsMessage ? undefined : failure }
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
              <Spoken text={failure} />
            </PlainView>
          ) : null}
        </Holdable>
      </PlainView>
    );
  }
  const isFaceless = (hidesMissingFace || isTicketChat) && !item.senderImageUri;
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
  const { isTicketChat } = useRowActions();
  const { senderImageUri = '', senderImageBlurhash = '' } = item;
  // In other chats anybody could write this into a message.
  if (isTicketChat && item.isAdmin) {
    return (
      <PlainView style={[look.face, look.staff]}>
        <RowIcon icon={halvioMoreTabLogo} size={40} />
      </PlainView>
    );
  }
  return (
    <PlainView style={look.face}>
      <Face key={senderImageUri} uri={senderImageUri} blurhash={senderImageBlurhash} size={width(40)} />
    </PlainView>
  );
}

interface MediaBubbleProps extends Omit<BubbleFrameProps, 'hidesMissingFace'> {
  /** At the left of the foot, such as the size of a file. */
  footLabel?: string | null;
  /** For a player, which needs more room than a picture. */
  isWide?: boolean;
  /** Lies over the whole bubble. */
  cover?: ReactNode;
}

/** The bubble of pictures, documents and voice notes, with its time and mark at the foot. */
export function MediaBubble({ footLabel, isWide, cover, children, ...frame }: MediaBubbleProps) {
  const { item } = frame;
  const look = useBubbleStyles();
  const label = item.isMine ? look.myLabel : look.theirLabel;
  return (
    <BubbleFrame {...frame}>
      <PlainView style={[look.media, isWide && look.wide, item.isMine ? look.myMedia : look.theirMedia]}>
        {children}
        <PlainView style={look.foot}>
          <PlainText numberOfLines={1} style={label}>
            {footLabel}
          </PlainText>
          <PlainView style={look.moment}>
            <PlainText style={label}>{item.timeLabel}</PlainText>
            {item.isMine ? <DeliveryMark isOnBlue item={item} /> : null}
          </PlainView>
        </PlainView>
        {cover}
      </PlainView>
    </BubbleFrame>
  );
}

interface DeliveryMarkProps {
  item: ChatDisplayMessage;
  /** It lies on a blue bubble, not below one. */
  isOnBlue?: boolean;
}

const below = {
  seen: messageSentAndRecievedCyanIcon,
  arrived: messageSentAndRecievedIcon,
  sent: messageSentIcon,
};
const onBlue = {
  seen: messageSeenOnBlueIcon,
  arrived: messageSentAndRecievedBlueIcon,
  sent: messageSentBlueIcon,
};

/** What has become of a message of the patient's own. */
export function DeliveryMark({ item, isOnBlue = false }: DeliveryMarkProps) {
  const size = isOnBlue ? 12 : 16;
  if (item.notSent) return null;
  if (item.sending) return <AppSpinner size={size} variant={isOnBlue ? 'Blue03' : 'BlueBase'} />;
  const state = item.seen ? 'seen' : item.arrive ? 'arrived' : 'sent';
  const names = {
    seen: strings.messageSeen,
    arrived: strings.messageArrived,
    sent: strings.messageSent,
  };
  return (
    <PlainView accessible role="img" aria-label={names[state]}>
      <RowIcon icon={(isOnBlue ? onBlue : below)[state]} size={size} />
    </PlainView>
  );
}

interface FadingProps {
  /** Something is on its way. */
  isFaint: boolean;
  /** Comes up gently when it is first drawn. */
  appears?: boolean;
  style?: ViewStyle;
  children: ReactNode;
}

/** Goes pale while something is on its way, and comes back slowly. */
export const Fading = ({ isFaint, appears = false, style, children }: FadingProps) => (
  <Animated.View
    style={[appears ? motion.appearing : motion.still, style, isFaint ? motion.faint : motion.full]}
  >
    {children}
  </Animated.View>
);

const softly = { transitionProperty: 'opacity', transitionDuration: '300ms' } as const;

const motion = css.create({
  still: softly,
  appearing: {
    ...softly,
    animationName: css.keyframes({ from: { opacity: 0 } }),
    animationDuration: '300ms',
  },
  faint: { opacity: 0.6 },
  full: { opacity: 1 },
});
