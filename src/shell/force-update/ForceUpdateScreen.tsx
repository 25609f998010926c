import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { hasJustOpened, holdNavigationBack, isCall } from '@/foundation/navigation';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { withdrawAlerts } from '@/platform/alert';
import { isPhoneApp } from '@/platform/device';
import { openLink } from '@/platform/links';
import { startAnew } from '@/platform/storage';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';

/** Milliseconds by which a push or a link can open a screen before the server's word on the version comes. */
const QUICKER_BY = 30_000;

/** Keeps this screen in front. What the patient is in the middle of, such as a session, can still end. */
function useStaysInFront() {
  const navigation = useRootNavigation();
  useEffect(() => {
    withdrawAlerts();
    if (!navigation.isFocused() && hasJustOpened(QUICKER_BY)) {
      const { key: target, routes } = navigation.getState();
      // A call that has come since stays, and leads back to here.
      const last = routes.findLastIndex(({ name }) => !isCall(name));
      if (last > 0) navigation.dispatch({ ...StackActions.pop(last), source: routes[last]!.key, target });
    }
    return holdNavigationBack();
  }, [navigation]);
}

/** Replaces the tabs. A version that the server calls defective offers nothing but its update. */
export default function ForceUpdateScreen() {
  const { storeUrl, text } = useRouteParams<'force-update-screen'>();
  const language = useLang();
  useStaysInFront();
  // A browser gets the new version with the page.
  const update = () => (isPhoneApp ? storeUrl && openLink(storeUrl) : startAnew());
  return (
    <View style={{ flex: 1, justifyContent: 'center', backgroundColor: '#FFFFFF' }}>
      <NewVersionDetectedLottie />
      <AppText
        accessibilityRole="header"
        aria-level={1}
        size={22}
        style={{ textAlign: 'center', marginHorizontal: across.edge, marginTop: down.apart }}
      >
        {text?.[language]}
      </AppText>
      <View style={[phoneWidth, { paddingHorizontal: across.edge, marginTop: down.far }]}>
        <ActionButton btnText={strings.updateNow} onPress={update} />
      </View>
    </View>
  );
}

/** The picture of a phone that loads a new version. */
function NewVersionDetectedLottie({ size = width(200) }: { size?: number }) {
  const isStill = useReducedMotion();
  const progress = useSharedValue(isStill ? 0.5 : 0);

  useEffect(() => {
    if (isStill) return;
    progress.set(withRepeat(withTiming(1, { duration: 1800, easing: Easing.inOut(Easing.cubic) }), -1));
  }, [isStill, progress]);

  const arrow = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.2, 0.75, 1], [0, 1, 1, 0]),
    transform: [{ translateY: interpolate(progress.get(), [0, 1], [size * -0.12, size * 0.1]) }],
  }));
  const layer = { position: 'absolute', width: size, height: size } as const;

  return (
    <View
      importantForAccessibility="no-hide-descendants"
      style={{ width: size, height: size, alignSelf: 'center' }}
    >
      <Svg width={size} height={size} viewBox="0 0 200 200">
        <Circle cx={100} cy={100} r={88} fill="#F3F5FF" />
        <Rect x={62} y={28} width={76} height={144} rx={16} fill="#486DF6" />
        <Rect x={69} y={36} width={62} height={128} rx={9} fill="#FFFFFF" />
        <Rect x={90} y={42} width={20} height={4} rx={2} fill="#C4D0FC" />
        <Path
          d="M82 132v6c0 4 3 7 7 7h22c4 0 7-3 7-7v-6"
          stroke="#91A7FA"
          strokeWidth={5}
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
      <Animated.View style={[layer, arrow]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Path
            d="M100 76v44m-15-14 15 15 15-15"
            stroke="#486DF6"
            strokeWidth={6}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </Svg>
      </Animated.View>
    </View>
  );
}
