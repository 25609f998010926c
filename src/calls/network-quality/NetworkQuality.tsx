import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useAfter } from '@/foundation/here';
import { across, corner } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { callEngine } from '@/platform/call-engine';
import { isPhoneApp } from '@/platform/device';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Spoken } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { useIsCallLost } from '../audio/use-call-duration';
import { useCallContext } from '../call-context';
import { networkQualityIcon } from '../icons';
import { callNotice } from '../session';
import { qualityOf, UNMEASURED, type ShownQuality } from './quality';

/** How well the patient's own sound gets out, at the top of a call without pictures. */
export function NetworkQuality() {
  const { patientUid } = useCallContext();
  const measured = useNetworkQuality(patientUid?.hasAudio === true);
  const shown = useIsCallLost() ? qualityOf('down') : measured;
  return (
    <View style={styles.place}>
      <SpokenQuality text={measured.text} />
      <Animated.View key={shown.quality} entering={FadeIn} exiting={FadeOut}>
        <QualityCapsule {...shown} />
      </Animated.View>
    </View>
  );
}

const SHOWN_FOR = 2500;

interface MeetingNetworkQualityProps {
  /** The patient's own microphone is on. */
  isLive: boolean;
}

/** Tells for a moment, over a meeting, that the patient's own sound gets out better or worse than before. */
export function MeetingNetworkQuality({ isLive }: MeetingNetworkQualityProps) {
  const { top } = useCustomInsets(true);
  const { show: isBelowNotice } = useSyncExternalStore(callNotice.watch, callNotice.get);
  const shown = useNetworkQuality(isLive);
  const [over, setOver] = useState(UNMEASURED);
  useAfter(SHOWN_FOR, () => setOver(shown), [shown]);

  return (
    <>
      <SpokenQuality text={shown.text} />
      {shown === over ? null : (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          layout={LinearTransition}
          style={[styles.meetingNetworkQualityPlace, { top: top + height(isBelowNotice ? 80 : 32) }]}
        >
          <QualityCapsule {...shown} />
        </Animated.View>
      )}
    </>
  );
}

/** Milliseconds. The quality can change every two seconds, and whoever hears the phone speak is in a conversation. */
const SAID_AFTER = 6000;

function SpokenQuality({ text = '' }: Pick<ShownQuality, 'text'>) {
  const [lasting, setLasting] = useState('');
  useAfter(SAID_AFTER, () => setLasting(text), [text]);
  return <Spoken text={lasting} />;
}

function QualityCapsule({ quality, variant, textVariant, iconColor, text }: ShownQuality) {
  const colors = useColors();
  return (
    <Row
      variant={variant}
      alignItems="center"
      justifyContent="center"
      aria-live={isPhoneApp ? undefined : 'polite'}
      style={styles.capsule}
    >
      {quality === 0 ? <AppSpinner size={20} /> : null}
      {typeof quality === 'number' && iconColor && text ? (
        <AppIcon icon={networkQualityIcon(colors[iconColor])} size={20} />
      ) : null}
      {text ? (
        <AppText look="text" variant={textVariant}>
          {text}
        </AppText>
      ) : null}
    </Row>
  );
}

/** How well the patient's own sound and picture get out. While the microphone is off it stays as it was. */
function useNetworkQuality(isLive: boolean) {
  const [shown, setShown] = useState(UNMEASURED);
  useEffect(() => {
    if (!isLive) return undefined;
    return callEngine.listen({
      uplink(uplink) {
        const next = qualityOf(uplink);
        setShown((current) => (next.quality === current.quality ? current : next));
      },
    });
  }, [isLive]);
  return shown;
}

const styles = StyleSheet.create({
  // The old capsule fades where the new one appears, and nothing below it moves.
  place: { marginTop: height(76), height: height(40), alignItems: 'center' },
  meetingNetworkQualityPlace: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  capsule: {
    height: height(40),
    minWidth: width(120),
    paddingHorizontal: width(16),
    borderRadius: corner.round,
    gap: across.tight,
  },
});
