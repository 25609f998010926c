import { type ShownMood } from '@/server/mood';
import { StyleSheet } from 'react-native';
import { report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { SidewaysRow } from '@/ui-kit/lists/SidewaysRow';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface FacesProps {
  moods: readonly ShownMood[];
  setMood: (mood: ShownMood) => void;
  /** Smaller, for the strip behind the header. */
  isV2?: boolean;
}

/** The scale as a row of buttons. */
export const Faces = ({ moods, setMood, isV2 = false }: FacesProps) => (
  <SidewaysRow contentContainerStyle={styles.row}>
    {moods.map((item) => (
      <MoodFace key={item._id} item={item} setMood={setMood} isV2={isV2} />
    ))}
  </SidewaysRow>
);

interface MoodFaceProps extends Pick<FacesProps, 'setMood' | 'isV2'> {
  item: ShownMood;
}

function MoodFace({ item, setMood, isV2 }: MoodFaceProps) {
  const press = () => {
    report(moodEvents.faceChosen);
    setMood(item);
  };
  return (
    <Touchable activeOpacity={0.7} onPress={press} style={styles.face}>
      <ImageWithBlurhash
        imageUri={item.image}
        blurhash={item.blurhash}
        imageStyle={isV2 ? styles.small : styles.large}
      />
      <AppText look="note" textAlign="center" numberOfLines={1}>
        {item.name}
      </AppText>
    </Touchable>
  );
}

/** As many as a wide phone shows. */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];

export const LoadingFaces = ({ isV2 = false }: Pick<FacesProps, 'isV2'>) => (
  <VariantView aria-busy variant="WhiteBase" style={styles.loading}>
    {isV2 ? null : (
      <Row style={styles.row}>
        <AppShimmerPlaceholder width={width(140)} height={height(20)} style={styles.bar} />
      </Row>
    )}
    <Row style={styles.row}>
      {PLACES.map((place) => (
        <VariantView key={place} style={styles.face}>
          <AppShimmerPlaceholder style={isV2 ? styles.small : styles.large} />
          <AppShimmerPlaceholder width={width(32)} height={height(14)} style={styles.bar} />
        </VariantView>
      ))}
    </Row>
  </VariantView>
);

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  row: { gap: across.edge, paddingHorizontal: across.edge },
  face: { alignItems: 'center', gap: down.tight },
  large: round(width(56)),
  small: round(width(40)),
  loading: { gap: down.edge, overflow: 'hidden' },
  bar: { borderRadius: corner.field },
});
