import { type ConsultantCardItem } from '@/consultants/search';
import { useNoLoginUser } from '@/server/account';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useCardLook } from './look';

interface FreeTimeProps {
  item: ConsultantCardItem;
}

/** The next free time. A patient who can't book finds the reminder in its place, a guest the reason. */
export function FreeTime({ item }: FreeTimeProps) {
  const look = useCardLook();
  if (item.showNotify) return <NoTime text={item.nearestIdleTime} />;
  return (
    <PlainView style={look.time}>
      <RowIcon icon={availabilityIcon} size={16} color="BlueBase" />
      <PlainText style={look.timeText}>{item.nearestIdleTime.trim()}</PlainText>
    </PlainView>
  );
}

function NoTime({ text }: { text: string }) {
  const look = useCardLook();
  const isGuest = useNoLoginUser();
  return isGuest ? <PlainText style={look.unit}>{text}</PlainText> : null;
}
