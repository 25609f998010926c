import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ShownMood } from '@/server/mood';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface FaceRowProps {
  moods: readonly ShownMood[];
  /** For a page that is about more than the mood: several faces are in sight, each with its name. */
  isSmall?: boolean;
  /** The place of the mood in the middle, which is the one that is saved. */
  index: number;
  onChoose: (index: number) => void;
}

/** The faces of the mood scale, of which one stands large in the middle, with its name. */
export function FaceRow({ moods, isSmall = false, index, onChoose }: FaceRowProps) {
  const rtl = useRtl();
  const choose = (next: number) => {
    vibrate();
    onChoose(next);
  };
  return (
    <View style={styles.row}>
      <SnappingRow
        items={moods}
        itemWidth={isSmall ? SMALL_FACE : FACE}
        index={index}
        onChoose={choose}
        label={strings.moodChoice}
        textOf={({ name }) => name}
        renderItem={(item, at, position) => (
          <FaceItem item={item} isSmall={isSmall} index={at} translateX={position} />
        )}
      />
      {isSmall ? null : (
        <>
          <AppText look="title" size={rtl ? 32 : 28} textAlign="center" numberOfLines={1}>
            {moods[index]?.name}
          </AppText>
          {/* The dots are for fingers and mice: the keyboard moves the row itself. */}
          <Row aria-hidden justifyContent="center" style={styles.dots}>
            {moods.map(({ _id }, at) => (
              <Touchable key={_id} focusable={false} onPress={() => choose(at)} hitSlop={down.close}>
                <VariantView variant="BlackBase" style={[styles.dot, at !== index && styles.smallDot]} />
              </Touchable>
            ))}
          </Row>
        </>
      )}
    </View>
  );
}

interface FaceItemProps {
  item: ShownMood;
  isSmall: boolean;
  index: number;
  /** Which place of the row is in the middle. */
  translateX: SharedValue<number>;
}

function FaceItem({ item, isSmall, index, translateX }: FaceItemProps) {
  const smallest = isSmall ? 0.6 : 0.25;
  const grown = useAnimatedStyle(() => {
    const away = Math.abs(translateX.get() - index);
    return {
      opacity: interpolate(away, [0, 1], [1, 0.6], Extrapolation.CLAMP),
      transform: [{ scale: interpolate(away, [0, 1], [1, smallest], Extrapolation.CLAMP) }],
    };
  }, [index, smallest, translateX]);
  return (
    <>
      <Animated.View style={grown}>
        <ImageWithBlurhash
          imageUri={item.image}
          blurhash={item.blurhash}
          imageStyle={isSmall ? styles.smallFace : styles.face}
        />
      </Animated.View>
      {/* Its letters keep their size: smaller ones couldn't be read. */}
      {isSmall ? (
        <AppText look="note" textAlign="center" numberOfLines={1}>
          {item.name}
        </AppText>
      ) : null}
    </>
  );
}

const FACE = width(190);
const SMALL_FACE = width(64);
const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  row: { gap: down.edge },
  face: round(FACE),
  smallFace: round(SMALL_FACE),
  dots: { gap: across.close, paddingTop: down.close },
  dot: { width: width(12), height: width(12), borderRadius: corner.round },
  smallDot: { opacity: 0.5, transform: [{ scale: 0.8 }] },
});
