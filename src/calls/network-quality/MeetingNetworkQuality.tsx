import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { height, useCustomInsets } from '@/foundation/sizing';
import { callNotice } from '../session';
import { QualityCapsule } from './QualityCapsule';
import { UNMEASURED } from './quality';
import { useNetworkQuality } from './use-network-quality';

const SHOWN_FOR = 2500;

interface MeetingNetworkQualityProps {
  /** The patient's own microphone is on. */
  isLive: boolean;
}

/** Tells for a moment, over a meeting, that the own sound gets out better or worse than before. */
export function MeetingNetworkQuality({ isLive }: MeetingNetworkQualityProps) {
  const { top } = useCustomInsets(true);
  const { show: isBelowNotice } = useSyncExternalStore(callNotice.watch, callNotice.get);
  const shown = useNetworkQuality(isLive);
  const [over, setOver] = useState(UNMEASURED);
  useEffect(() => {
    const timer = setTimeout(() => setOver(shown), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [shown]);

  if (shown === over) return null;
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      layout={LinearTransition}
      style={[styles.place, { top: top + height(isBelowNotice ? 80 : 32) }]}
    >
      <QualityCapsule {...shown} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, zIndex: 1, alignItems: 'center', pointerEvents: 'none' },
});
