import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { Wheel } from '@/sign-in/identity/wheel/Wheel';
import { ROW_HEIGHT, WHEEL_HEIGHT } from '@/sign-in/identity/wheel/wheel-size';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { PastSlotMessage } from './PastSlotMessage';
import { clockText, type TimeRange } from './windows';

interface DateAvailableSlotsProps {
  /** Minutes after the day's midnight. */
  start: number;
  earliest: number;
  setTimeRange: (range: TimeRange) => void;
  /** Somebody leaves for an instant session. */
  onLeave: () => void;
}

const STEP = 30;
const halfHours = Array.from({ length: 48 }, (_, at) => at * STEP);

/** Which half hour of the day. A time that is too near can't be held, and the reason stands below. */
export function DateAvailableSlots({ start, earliest, setTimeRange, onLeave }: DateAvailableSlotsProps) {
  const [isSelectError, setIsSelectError] = useState(false);
  const [isHeldBack, setIsHeldBack] = useState(false);
  useEffect(() => {
    if (!isHeldBack) return;
    const timer = setTimeout(() => setIsHeldBack(false), 150);
    return () => clearTimeout(timer);
  }, [isHeldBack]);

  const choose = (index: number) => {
    const time = index * STEP;
    const isTooEarly = time < earliest;
    setIsSelectError(isTooEarly);
    setIsHeldBack(isTooEarly);
    const allowed = isTooEarly ? earliest : time;
    setTimeRange([allowed, allowed + STEP]);
  };

  return (
    <View style={styles.block}>
      <AppText variant="GrayBase" size={13} textAlign="center">
        {strings.sessionTime}
      </AppText>
      <View style={styles.wheel}>
        <VariantView variant="Gray02" style={styles.band} />
        <Wheel
          label={strings.sessionTime}
          items={halfHours.map(clockText)}
          index={(start / STEP) % halfHours.length}
          onChoose={choose}
          isLocked={isHeldBack}
        />
        <LinearGradient colors={SOLID_TO_CLEAR} style={[styles.fade, { top: 0 }]} />
        <LinearGradient colors={CLEAR_TO_SOLID} style={[styles.fade, { bottom: 0 }]} />
      </View>
      {isSelectError ? <PastSlotMessage time={clockText(earliest)} onLeave={onLeave} /> : null}
    </View>
  );
}

const SOLID_TO_CLEAR = ['rgba(255, 255, 255, 0.95)', 'rgba(255, 255, 255, 0.35)'] as const;
const CLEAR_TO_SOLID = ['rgba(255, 255, 255, 0.35)', 'rgba(255, 255, 255, 0.95)'] as const;
const beside = (WHEEL_HEIGHT - ROW_HEIGHT) / 2;

const styles = StyleSheet.create({
  block: { paddingHorizontal: width(16), gap: height(8) },
  wheel: { width: '100%', maxWidth: width(382), alignSelf: 'center' },
  band: { position: 'absolute', top: beside, left: 0, right: 0, height: ROW_HEIGHT, borderRadius: 8 },
  fade: { position: 'absolute', left: 0, right: 0, height: beside, pointerEvents: 'none' },
});
