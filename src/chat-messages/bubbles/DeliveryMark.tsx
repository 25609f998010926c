import { strings } from '@/foundation/strings';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainView } from '@/ui-kit/view/Plain';
import {
  messageSeenOnBlueIcon,
  messageSentAndRecievedBlueIcon,
  messageSentAndRecievedCyanIcon,
  messageSentAndRecievedIcon,
  messageSentBlueIcon,
  messageSentIcon,
} from '../icons';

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
