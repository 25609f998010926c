import { View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useNoLoginUser } from '@/server/account';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { PulsingHalo } from './PulsingHalo';

/** Invites a patient without an e-mail address to add one. */
export function EmailRedIndicator({ isMoreScreen = false }: { isMoreScreen?: boolean }) {
  const colors = useColors();
  const isGuest = useNoLoginUser();
  const isMissing = useAppSelector((state) => Boolean(state.auth.user?.user && !state.auth.user.user.email));
  if (isGuest || !isMissing) return null;
  return (
    <BadgePlace
      name={strings.emailMissing}
      above={height(isMoreScreen ? 4 : 6)}
      past={width(isMoreScreen ? 7 : 11)}
      edge="start"
      size={height(20)}
    >
      <PulsingHalo size={20} reverse={false} maxScale={1.2} fadeFrom={0.75} />
      <View
        style={{
          width: 12,
          height: 12,
          borderRadius: 6,
          borderWidth: 2,
          borderColor: colors.WhiteBase,
          backgroundColor: colors.RedBase,
        }}
      />
    </BadgePlace>
  );
}
