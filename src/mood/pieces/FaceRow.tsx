import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { vibrate } from '@/foundation/constants';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type useMoods } from '@/server/mood';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { SnappingRow } from '@/ui-kit/pages/SnappingRow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

export type ShownMood = NonNullable<ReturnType<typeof useMoods>['data']>[number];

const FACE = width(190);

interface FaceRowProps {
  moods: readonly ShownMood[];
  /** Of the mood in the middle: the one that is seen, and the one that is saved. */
  index: number;
  onChoose: (index: number) => void;
}

/** The faces of the mood scale, of which one stands large in the middle, with its name. */
export function FaceRow({ moods, index, onChoose }: FaceRowProps) {
  const choose = (next: number) => {
    vibrate();
    onChoose(next);
  };
  return (
    <View style={styles.row}>
      <SnappingRow
        items={moods}
        itemWidth={FACE}
        index={index}
        onChoose={choose}
        label={strings.moodChoice}
        textOf={({ name }) => name}
        renderItem={(item, at, position) => <FaceItem item={item} index={at} translateX={position} />}
      />
      <AppText look="title" textAlign="center" numberOfLines={1}>
        {moods[index]?.name}
      </AppText>
      <Row aria-hidden justifyContent="center" style={styles.dots}>
        {moods.map(({ _id }, at) => (
          <Touchable key={_id} onPress={() => choose(at)} hitSlop={down.close}>
            <VariantView variant="BlackBase" style={[styles.dot, at !== index && styles.smallDot]} />
          </Touchable>
        ))}
      </Row>
    </View>
  );
}

interface FaceItemProps {
  item: ShownMood;
  index: number;
  /** Which place of the row is in the middle. */
  translateX: SharedValue<number>;
}

function FaceItem({ item, index, translateX }: FaceItemProps) {
  const grown = useAnimatedStyle(() => {
    const away = Math.abs(translateX.get() - index);
    return {
      opacity: interpolate(away, [0, 1], [1, 0.6], Extrapolation.CLAMP),
      transform: [{ scale: interpolate(away, [0, 1], [1, 0.25], Extrapolation.CLAMP) }],
    };
  }, [index, translateX]);
  return (
    <Animated.View style={grown}>
      <ImageWithBlurhash imageUri={item.image} blurhash={item.blurhash} imageStyle={styles.face} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { gap: down.edge },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  dots: { gap: across.close, paddingTop: down.close },
  dot: { width: width(12), height: width(12), borderRadius: corner.round },
  smallDot: { opacity: 0.5, transform: [{ scale: 0.8 }] },
});
