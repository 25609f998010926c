import { type SharedValue, useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import { heightForReAnimated } from '@/foundation/sizing';
import { MoodsListV2 } from '@/mood/home';
import { useMoods } from '@/server/mood';

interface FaceStripProps {
  /** How far the page below is scrolled; less than 0 while it is pulled down. */
  scrolled: SharedValue<number>;
  onChoose: (moodId: string) => void;
}

/** The faces for today's mood. They come down with the page, and stay until the patient scrolls on. */
export function FaceStrip({ scrolled, onChoose }: FaceStripProps) {
  const { data: moods = [], isLoading, isPaused } = useMoods();
  const translateY = useSharedValue(0);
  const furthest = useSharedValue(0);
  useAnimatedReaction(
    () => scrolled.get(),
    (now, before) => {
      const whole = heightForReAnimated(125);
      if (now < 0) {
        // On its way back the page would take the faces along before one could be pressed.
        furthest.set(Math.max(furthest.get(), -now));
        translateY.set(furthest.get());
        return;
      }
      const isReleased = before !== null && before < 0;
      if (!isReleased && now < 20) return;
      const rest = isReleased && furthest.get() > whole / 3 ? whole : 0;
      if (rest === furthest.get()) return;
      furthest.set(rest);
      translateY.set(withTiming(rest));
    },
  );
  return (
    <MoodsListV2
      moods={moods}
      moodsLoading={isLoading && !isPaused}
      translateY={translateY}
      setModal={onChoose}
    />
  );
}
