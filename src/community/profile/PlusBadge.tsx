import { View } from 'react-native';
import { strings } from '@/foundation/strings';
import { useHalvioPlusSubscription } from '@/server/membership';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { halvioPlusSubscribedIcon } from '@/ui-kit/icons/community';

/** Behind the patient's own name, for Plus members. */
export function PlusBadge({ size = 16 }: { size?: number }) {
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  if (!isHalvioPlusSubscribed) return null;
  return (
    // A long name would squeeze the drawing alone.
    <View role="img" aria-label={strings.plusMember}>
      <AppIcon icon={halvioPlusSubscribedIcon} size={size} />
    </View>
  );
}
