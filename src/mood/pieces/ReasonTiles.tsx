import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useGetMoodReasons } from '@/server/mood';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface ReasonTilesProps {
  /** The id of the chosen reason. */
  value: string | undefined;
  /** Without it the tiles only show what was chosen. */
  onChange?: (reason: string | undefined) => void;
}

/** The reasons that a mood can have. The patient chooses one at most, and a second tap takes it back. */
export function ReasonTiles({ value, onChange }: ReasonTilesProps) {
  const { data } = useGetMoodReasons(useLang());
  return (
    <Row role="radiogroup" aria-label={strings.whatIsHappening} style={styles.tiles}>
      {data?.moodReasons.map(({ _id, name, image, activeImage }) => {
        const isChosen = _id === value;
        return (
          <Touchable
            key={_id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            activeOpacity={0.7}
            disabled={!onChange}
            onPress={() => onChange?.(isChosen ? undefined : _id)}
            style={styles.place}
          >
            <VariantView borderVariant={isChosen ? 'BlueBase' : 'Gray03'} style={styles.tile}>
              <Image source={isChosen ? activeImage : image} accessibilityLabel="" style={styles.icon} />
              <AppText
                look="note"
                textAlign="center"
                numberOfLines={1}
                variant={isChosen ? 'BlueBase' : 'BlackBase'}
              >
                {name}
              </AppText>
            </VariantView>
          </Touchable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  tiles: { flexWrap: 'wrap', justifyContent: 'center', gap: across.close, paddingVertical: down.edge },
  place: { minWidth: width(80), flexBasis: '22%', flexGrow: 1, maxWidth: '48%' },
  tile: {
    minHeight: height(66),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    paddingVertical: down.close,
    paddingHorizontal: across.tight,
    borderWidth: 1,
    borderRadius: corner.field,
  },
  icon: { width: width(24), height: width(24) },
});
