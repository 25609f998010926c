import { useEffect, useEffectEvent } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { isStaging } from '@/foundation/constants';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { checkPermission, openAppSettings } from '@/platform/permissions';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

export function NotificationsReminderModal() {
  const sheet = useQueuedSheet();
  useNotificationsReminder(sheet.open);
  return (
    <Sheet
      hidesTitle
      state={sheet}
      title={strings.weCareMessageForNotifications}
      action={
        <View style={styles.buttons}>
          <ActionButton btnText={strings.goToSettings} onPress={() => void openAppSettings()} />
          <ActionButton kind="secondary" btnText={strings.notNow} onPress={sheet.onClose} />
        </View>
      }
    >
      <RingingBell size={height(388)} />
      <AppText accessibilityRole="header" look="title" textAlign="center" style={styles.title}>
        {strings.weCareMessageForNotifications}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.allowNotificationsFromSettings}
      </AppText>
    </Sheet>
  );
}

const WAIT = isStaging ? 60_000 : 86_400_000;

/** Calls `onDue` once on this device: a day after the sign-up, for a patient who has not allowed notifications. */
export function useNotificationsReminder(onDue: () => void) {
  const dispatch = useAppDispatch();
  const signedUpAt = useAppSelector((state) => state.auth.user?.user?.created_at);
  const wasReminded = useAppSelector((state) => state.halvioPlusModal.isNotificationsReminderModalDisplayed);
  const isActive = Boolean(signedUpAt) && !wasReminded;

  const remind = useEffectEvent(() => {
    dispatch({ type: 'set-notifications-reminder-modal', payload: true });
    onDue();
  });

  useEffect(() => {
    if (!isActive) return undefined;
    let isOver = false;
    const check = async () => {
      const isDue = Number(signedUpAt) + WAIT <= Date.now();
      if (!isDue) return;
      const status = await checkPermission('notifications').catch(() => 'granted');
      if (isOver || status === 'granted') return;
      isOver = true;
      remind();
    };
    void check();
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check();
    });
    return () => {
      isOver = true;
      listener.remove();
    };
  }, [isActive, signedUpAt]);
}

const swing = (angle: number, duration: number) =>
  withTiming(angle, { duration, easing: Easing.inOut(Easing.sin) });

/** A bell that rings once and comes to rest. */
function RingingBell({ size }: { size: number }) {
  const isStill = useReducedMotion();
  const angle = useSharedValue(0);
  const wave = useSharedValue(isStill ? 1 : 0);

  useEffect(() => {
    if (isStill) return;
    const swings = [14, -12, 10, -8, 5, -3, 0].map((to) => swing(to, 220));
    angle.set(withDelay(400, withSequence(...swings)));
    wave.set(withDelay(400, withTiming(1, { duration: 1400, easing: Easing.out(Easing.cubic) })));
  }, [angle, isStill, wave]);

  const bell = useAnimatedStyle(() => ({
    transformOrigin: '50% 22%',
    transform: [{ rotate: `${angle.get()}deg` }],
  }));
  const halo = useAnimatedStyle(() => ({
    opacity: interpolate(wave.get(), [0, 0.3, 1], [0, 1, 0.7]),
    transform: [{ scale: interpolate(wave.get(), [0, 1], [0.7, 1]) }],
  }));
  const layer = { position: 'absolute', width: size, height: size } as const;

  return (
    <View
      accessible={false}
      importantForAccessibility="no-hide-descendants"
      style={{ width: size, height: size, alignSelf: 'center' }}
    >
      <Animated.View style={[layer, halo]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={100} r={78} fill="#F3F5FF" />
          <Circle cx={100} cy={100} r={58} fill="#E9EDFE" />
        </Svg>
      </Animated.View>
      <Animated.View style={[layer, bell]}>
        <Svg width={size} height={size} viewBox="0 0 200 200">
          <Circle cx={100} cy={57} r={6} fill="#3450C4" />
          <Path
            d="M100 60c-20 0-33 15-33 36v17c0 5-2 9-5 13l-3 4c-3 4 0 9 5 9h72c5 0 8-5 5-9l-3-4c-3-4-5-8-5-13V96c0-21-13-36-33-36Z"
            fill="#486DF6"
          />
          <Path
            d="M78 97c0-13 7-23 18-26"
            stroke="#91A7FA"
            strokeWidth={5}
            strokeLinecap="round"
            fill="none"
          />
          <Path d="M87 143a13 13 0 0 0 26 0Z" fill="#3450C4" />
          <Circle cx={131} cy={72} r={13} fill="#FFFFFF" />
          <Circle cx={131} cy={72} r={9} fill="#DB1818" />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: -down.far, marginBottom: down.near },
  buttons: { gap: down.near },
});
