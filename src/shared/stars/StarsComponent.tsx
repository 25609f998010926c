import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { GoodRate, happyRate, mediumRate, sadRate, starIcon, TerribleRate } from './rate-icons';

const rates = [
  { face: TerribleRate, word: 'notGood' },
  { face: sadRate, word: 'okay' },
  { face: mediumRate, word: 'good' },
  { face: GoodRate, word: 'veryGood' },
  { face: happyRate, word: 'Excellent' },
] as const;

interface StarsComponentProps {
  /** The question, for screen readers. */
  label: string;
  /** The chosen number of stars, from 1 to 5. */
  index: number;
  setIndex: (index: number) => void;
}

/** One to five stars, with a face and a word for the choice. */
export function StarsComponent({ label, index, setIndex }: StarsComponentProps) {
  const chosen = rates[index - 1];
  return (
    <View accessibilityRole="radiogroup" aria-label={label} style={styles.block}>
      {chosen ? (
        <View aria-hidden style={styles.choice}>
          <AppIcon icon={chosen.face} size={48} />
          <AppText look="text" size={16}>
            {strings[chosen.word]}
          </AppText>
        </View>
      ) : null}
      <Row justifyContent="center">
        {rates.map(({ word }, at) => (
          <Touchable
            key={word}
            accessibilityRole="radio"
            aria-checked={at + 1 === index}
            aria-label={strings[word]}
            onPress={() => setIndex(at + 1)}
            style={styles.star}
          >
            <AppIcon
              icon={starIcon}
              variant={at < index ? 'Orange03' : 'Gray01'}
              variantType="fill"
              size={32}
            />
          </Touchable>
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: down.edge },
  choice: { alignItems: 'center', gap: down.close, minHeight: height(80) },
  star: { paddingHorizontal: across.close, paddingVertical: down.close },
});
