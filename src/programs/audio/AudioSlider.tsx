import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { corner, TOUCH } from '@/foundation/look';
import { useAppDispatch } from '@/foundation/store';
import {
  setSeekValue,
  toggleIsPlaying,
  useAudioProgressState,
  useAudioState,
} from '@/foundation/store/slices/audio';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text/duration-label';
import { Slider } from '@/ui-kit/inputs/Slider';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Milliseconds between two reports of the player. */
const REPORT = 500;
const JUMP = 300;

/** How far the track is, and the way to another place in it. It runs from the left in both languages. */
export function AudioSlider({
  start,
}: {
  /** The sheet has come up. Until then nothing moves in it. */ start: boolean;
}) {
  const dispatch = useAppDispatch();
  const { duration, isPlaying, seekValue } = useAudioState();
  const { currentTime, currentTimeLabel, playableDuration } = useAudioProgressState();
  const wasPlaying = useRef(false);
  /** Where the finger is, or the place that the player is still on its way to. */
  const [dragged, setDragged] = useState<number | null>(null);
  const [lastSeek, setLastSeek] = useState(seekValue);
  if (seekValue !== lastSeek) {
    setLastSeek(seekValue);
    if (seekValue === null) setDragged(null);
  }

  const shareOf = (seconds: number) => (duration ? Math.min(seconds / duration, 1) : 0);
  const place = shareOf(dragged ?? currentTime);
  const next = dragged === null && isPlaying ? shareOf(currentTime + REPORT / 1000) : place;
  const played = useSharedValue(place);
  useEffect(() => {
    if (!start) return;
    if (dragged !== null) return played.set(next);
    // The bar moves on only with the player's reports: on a slow network it stands still with the sound.
    const isJump = Math.abs(played.get() - next) * duration > 2;
    played.set(
      withTiming(next, {
        duration: isJump ? JUMP : REPORT,
        easing: Easing.linear,
        // If the bar jumped for patients who asked for stillness, it would always be ahead of the sound.
        reduceMotion: ReduceMotion.Never,
      }),
    );
  }, [start, next, dragged, duration, played]);
  const bar = useAnimatedStyle(() => ({ width: `${100 * played.get()}%` }));
  const knob = useAnimatedStyle(() => ({ left: `${100 * played.get()}%` }));

  return (
    <View>
      <View>
        <View style={[styles.line, styles.thin, styles.whole]} />
        <View style={[styles.line, styles.thin, { width: `${100 * shareOf(playableDuration)}%` }]} />
        <Animated.View style={[styles.line, styles.played, bar]} />
        <View style={styles.way}>
          <Animated.View style={[styles.place, knob]}>
            <VariantView variant="BlueBase" style={styles.knob} />
          </Animated.View>
        </View>
        <Slider
          isBare
          isFromLeft
          value={Math.min(dragged ?? currentTime, duration)}
          maximum={duration}
          isDisabled={!duration}
          label={strings.placeInMeditation}
          textOf={getDurationLabel}
          onStart={() => {
            wasPlaying.current = isPlaying;
            if (isPlaying) dispatch(toggleIsPlaying());
          }}
          onChange={setDragged}
          onEnd={(seconds) => {
            setDragged(seconds);
            dispatch(setSeekValue({ seekValue: seconds, wasPlaying: wasPlaying.current }));
          }}
        />
      </View>
      <View style={styles.times}>
        <AppText look="text" strong variant="WhiteBase">
          {dragged === null ? currentTimeLabel : getDurationLabel(dragged)}
        </AppText>
        <AppText look="text" strong variant="WhiteBase" style={styles.pale}>
          {getDurationLabel(duration)}
        </AppText>
      </View>
    </View>
  );
}

const KNOB = 16;

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, borderRadius: corner.round },
  thin: { top: (TOUCH - 5) / 2, height: 5, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  whole: { right: 0 },
  played: { top: (TOUCH - 8) / 2, height: 8, backgroundColor: 'white' },
  way: { position: 'absolute', left: 0, right: KNOB, top: 0, height: TOUCH },
  place: { position: 'absolute', top: (TOUCH - KNOB) / 2 },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2, borderWidth: 2, borderColor: 'white' },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  pale: { opacity: 0.64 },
});
