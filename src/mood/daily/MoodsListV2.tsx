import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { heightForReAnimated } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { type ShownMood } from '@/server/mood';
import { Faces, LoadingFaces } from './MoodFace';

/** Points of the design canvas. */
const STRIP = 125;

interface MoodsListV2Props {
  moods: readonly ShownMood[];
  moodsLoading: boolean;
  /** How far the strip has come down, in points of the device. */
  translateY: SharedValue<number>;
  setModal: (moodId: string) => void;
}

/** A strip of faces that comes down over the header. */
export function MoodsListV2({ moods, moodsLoading, translateY, setModal }: MoodsListV2Props) {
  const { WhiteBase, Gray03 } = useColors();
  const lowered = useAnimatedStyle(() => {
    const way = Math.min(Math.max(translateY.get(), 0), heightForReAnimated(STRIP));
    // The status bar lies above the header, and the strip would show through it.
    return { opacity: way > 0 ? 1 : 0, transform: [{ translateY: way }] };
  });
  return (
    <Animated.View
      // The question in the header leads to the same sheet, and is always there.
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.strip, { backgroundColor: WhiteBase, borderBottomColor: Gray03 }, lowered]}
    >
      {moodsLoading ? (
        <LoadingFaces isV2 />
      ) : (
        <Faces isV2 moods={moods} setMood={({ _id }) => setModal(_id)} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    zIndex: 2,
    height: heightForReAnimated(STRIP),
    justifyContent: 'center',
    borderBottomWidth: 1,
  },
});
