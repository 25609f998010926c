import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { audioEvents } from '@/foundation/analytics/events/audio';
import { across, down } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import {
  AUDIO_BAND,
  clearAudioState,
  refreshKey,
  toggleIsPlaying,
  trackTitle,
  useAudioData,
  useAudioProgressState,
  useAudioState,
} from '@/foundation/store/slices/audio';
import { strings } from '@/foundation/strings';
import { useUpdateAudio } from '@/server/programs';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { errorIcon } from '@/ui-kit/icons/marks';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { ProgressRing } from '@/ui-kit/states/ProgressRing';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { AudioModal } from './AudioModal';
import { PlayPauseIcon } from './PlayPauseIcon';

/** The track that is loaded, with what it takes to pause it, to open its sheet and to end it. */
export default function AudioComponent({ isInHome }: { isInHome: boolean }) {
  const dispatch = useAppDispatch();
  const { bottom } = useCustomInsets();
  const { isLoading, isError } = useAudioState();
  const title = trackTitle(useAudioData());
  const sheet = useSheet();
  return (
    <View style={[styles.band, { paddingBottom: isInHome ? 0 : bottom }]}>
      <Row alignItems="center" style={styles.row}>
        <Touchable
          disabled={isLoading || isError}
          activeOpacity={0.7}
          onPress={() => sheet.open()}
          style={styles.texts}
        >
          <AppText look="note" variant="WhiteBase" style={styles.kind}>
            {strings.meditationSession}
          </AppText>
          <AppText look="text" strong variant="WhiteBase" numberOfLines={1}>
            {title}
          </AppText>
        </Touchable>
        <View style={styles.state}>
          {isLoading ? (
            <AppSpinner size={28} color="white" />
          ) : isError ? (
            <AppPressableIcon
              icon={errorIcon}
              size={RING}
              touchableProps={{ accessibilityLabel: strings.meditationFailed }}
              onPress={() => dispatch(refreshKey())}
            />
          ) : (
            <ProgressCircle isInHome={isInHome} />
          )}
        </View>
        <AppPressableIcon
          type="close"
          svgProps={{ stroke: 'white' }}
          onPress={() => dispatch(clearAudioState())}
        />
      </Row>
      {sheet.visible ? <AudioModal state={sheet} /> : null}
    </View>
  );
}

/** Points of the design. */
const RING = 32;

/** How much of the track has been heard, around the button that pauses it. */
function ProgressCircle({ isInHome }: { isInHome: boolean }) {
  const dispatch = useAppDispatch();
  const { isPlaying } = useAudioState();
  const { progress } = useAudioProgressState();
  // The band can stand in several places at once, so only the one at home tells.
  useListenedMark(isInHome && progress > 0.9);
  return (
    <ProgressRing
      arcs={[{ share: progress, color: 'white' }]}
      rest="rgba(255, 255, 255, 0.3)"
      size={width(RING)}
      thickness={2}
    >
      <Touchable
        accessibilityLabel={isPlaying ? strings.pauseMeditation : strings.playMeditation}
        activeOpacity={0.7}
        hitSlop={6}
        onPress={() => dispatch(toggleIsPlaying())}
      >
        <PlayPauseIcon isPlaying={isPlaying} size={20} color="white" duration={175} />
      </Touchable>
    </ProgressRing>
  );
}

/** Nine tenths of a track count as the whole of it. */
function useListenedMark(isHeard: boolean) {
  const data = useAudioData();
  const { mutate } = useUpdateAudio();
  const tell = useEffectEvent(() => {
    const { audioItem, programSubscriptionId } = data;
    report(audioEvents.started, { title: trackTitle(data) });
    if (audioItem && !audioItem.listened && programSubscriptionId) {
      mutate({ audioId: audioItem._id, programSubscriptionId });
    }
  });
  useEffect(() => {
    if (isHeard) tell();
  }, [isHeard]);
}

const styles = StyleSheet.create({
  band: { backgroundColor: '#0F3B6B' },
  row: { height: AUDIO_BAND, paddingHorizontal: across.edge, gap: across.edge },
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', gap: down.tight / 2 },
  kind: { opacity: 0.64 },
  state: { width: width(RING), height: width(RING), alignItems: 'center', justifyContent: 'center' },
});
