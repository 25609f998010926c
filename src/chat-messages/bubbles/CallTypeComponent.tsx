import { strings } from '@/foundation/strings';
import { type CallLogMessageType } from '@/server/chat';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import {
  audioCallEndedIcon,
  audioCallStartedIcon,
  missedAudioCallIcon,
  missedVideoCallIcon,
  videoCallEndedIcon,
  videoCallStartedIcon,
} from '../icons';
import { useBubbleStyles } from './bubble-styles';
import { SenderFace, DeliveryMark } from './BubbleFrame';
const calls: Record<CallLogMessageType, { en: string; ar: string; icon: string; size: number }> = {
  'missed-audio-call': {
    en: 'Missed audio call',
    ar: 'مكالمة صوتية فائتة',
    icon: missedAudioCallIcon,
    size: 18,
  },
  'missed-video-call': {
    en: 'Missed video call',
    ar: 'مكالمة فيديو فائتة',
    icon: missedVideoCallIcon,
    size: 22,
  },
  'audio-call-started': {
    en: 'Start audio call',
    ar: 'بداية المكالمة الصوتية',
    icon: audioCallStartedIcon,
    size: 18,
  },
  'video-call-started': {
    en: 'Start video call',
    ar: 'بداية مكالمة الفيديو',
    icon: videoCallStartedIcon,
    size: 22,
  },
  'audio-call-ended': {
    en: 'End audio call',
    ar: 'نهاية المكالمة الصوتية',
    icon: audioCallEndedIcon,
    size: 20,
  },
  'video-call-ended': {
    en: 'End video call',
    ar: 'نهاية مكالمة الفيديو',
    icon: videoCallEndedIcon,
    size: 22,
  },
};

export const isCallLog = (type: string | undefined): type is CallLogMessageType =>
  type !== undefined && Object.hasOwn(calls, type);

/** What a call has left in the chat. */
export function CallTypeComponent({ item }: { item: ChatDisplayMessage }) {
  const look = useBubbleStyles();
  if (!isCallLog(item.callType)) return null;
  const { isMine } = item;
  const { icon, size, ...texts } = calls[item.callType];
  return (
    <PlainView style={isMine ? look.mine : look.theirs}>
      {isMine ? null : <SenderFace item={item} />}
      <PlainView style={isMine ? look.column : look.theirColumn}>
        <PlainView style={[look.bubble, look.call, isMine ? look.myBubble : look.theirBubble]}>
          <PlainText style={isMine ? look.myCall : look.theirCall}>{texts[strings.getLanguage()]}</PlainText>
          <RowIcon icon={icon} size={size} color={isMine ? 'WhiteBase' : 'BlackBase'} />
        </PlainView>
        <PlainView style={look.below}>
          {isMine ? <DeliveryMark item={{ ...item, sending: false }} /> : null}
          <PlainText style={look.time}>{item.timeLabel}</PlainText>
        </PlainView>
      </PlainView>
    </PlainView>
  );
}
