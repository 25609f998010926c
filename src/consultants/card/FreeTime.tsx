import { Text, View } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { useNoLoginUser } from '@/server/account';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { useCardLook } from './look';

interface FreeTimeProps {
  item: ConsultantCardItem;
}

/** The next free time. A patient who can't book finds the reminder in its place, a guest the reason. */
export function FreeTime({ item }: FreeTimeProps) {
  const look = useCardLook();
  if (item.showNotify) return <NoTime text={item.nearestIdleTime} />;
  return (
    <View style={look.time}>
      <AppIcon icon={availabilityIcon} size={16} variant="BlueBase" variantType="stroke" />
      <Text allowFontScaling={false} style={look.timeText}>
        {item.nearestIdleTime.trim()}
      </Text>
    </View>
  );
}

function NoTime({ text }: { text: string }) {
  const look = useCardLook();
  const isGuest = useNoLoginUser();
  return isGuest ? (
    <Text allowFontScaling={false} style={look.unit}>
      {text}
    </Text>
  ) : null;
}
