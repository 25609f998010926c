import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  ZoomIn,
  ZoomOut,
} from 'react-native-reanimated';
import { useUserId } from '@/foundation/here';
import { useIsInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { onValue } from '@/platform/realtime';
import { useNoLoginUser } from '@/server/account';
import { useCommunityNotificationCount } from '@/server/community/notification-count';
import { sumCounts, useFirebaseListener } from '@/server/realtime';
import { BadgePlace } from '@/ui-kit/icons/BadgePlace';
import { CountBubble } from '@/ui-kit/icons/CountBubble';

/** The number of unread chat messages, over all appointments. */
export function UnSeenMessages() {
  const userId = useUserId();
  const [count, setCount] = useState(0);
  useFirebaseListener(
    () => (userId ? onValue(`PatientChatCount/${userId}`, (node) => setCount(sumCounts(node))) : undefined),
    [userId],
  );
  if (!userId || count === 0) return null;
  return (
    <BadgePlace
      name={`${strings.unreadMessages}: ${count}`}
      above={height(11)}
      past={width(11)}
      edge="end"
      size={height(30)}
    >
      <PulsingHalo size={30} hole={12} />
      <CountBubble count={count} />
    </BadgePlace>
  );
}

export function CommunityNotifications() {
  const colors = useColors();
  const count = useCommunityNotificationCount();
  if (count === 0) return null;
  return (
    <BadgePlace
      name={`${strings.newNotifications}: ${count}`}
      above={height(6)}
      past={width(11)}
      edge="end"
      size={height(20)}
    >
      <PulsingHalo size={20} hole={10} />
      <Animated.View
        key={count}
        entering={ZoomIn.springify()}
        exiting={ZoomOut}
        style={{
          width: height(6),
          height: height(6),
          borderRadius: height(3),
          backgroundColor: colors.RedBase,
        }}
      />
    </BadgePlace>
  );
}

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

type Props = { size: number; hole?: number; reverse?: boolean; maxScale?: number; fadeFrom?: number };

/** Pulses as long as no screen covers it, to draw attention. All of it runs on the animation thread. */
function PulsingHalo({ size, hole, reverse = true, maxScale = 1, fadeFrom = 0.85 }: Props) {
  const colors = useColors();
  const progress = useSharedValue(0);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return undefined;
    progress.value = withRepeat(
      withTiming(1, { duration: 1100, easing: Easing.inOut(Easing.quad) }),
      -1,
      reverse,
    );
    return () => {
      cancelAnimation(progress);
      progress.value = 0;
    };
  }, [isInFront, progress, reverse]);
  const pulse = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, fadeFrom, 1], [0.12, 0.12, 0]),
    transform: [{ scale: interpolate(progress.value, [0, 1], [0.5, maxScale]) }],
  }));
  const disc = (side: number, backgroundColor: string) => ({
    width: height(side),
    height: height(side),
    borderRadius: height(side) / 2,
    backgroundColor,
  });
  return (
    <Animated.View
      style={[
        disc(size, colors.RedBase),
        { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
        pulse,
      ]}
    >
      {hole ? <Animated.View style={disc(hole, colors.WhiteBase)} /> : null}
    </Animated.View>
  );
}
