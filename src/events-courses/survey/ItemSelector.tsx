/*
 * Two older inputs for a survey question: a row of five faces, and a set of choice cards. Both
 * keep no state: the caller passes `value` in and receives the new answer through `onChange`, and
 * the picture follows on the next render. They share the title with its error, and mark their
 * answers as a radio group for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { dot, outline, ring } from '@/ui-kit/icons/draw';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { QuestionTitle } from '@/ui-kit/inputs/QuestionTitle';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * The type parameter ties `value` and `onChange` together: numbers for the faces, and text,
 * numbers or booleans for the cards.
 */
interface QuestionProps<Answer> {
  title: string;
  /** Nothing until it is answered. */
  value: Answer | undefined;
  onChange: (answer: Answer) => void;
  /** Stands behind the question. */
  error?: string;
}

/**
 * Two dots at the same distance from the middle, x = 12. They serve the three faces in between.
 */
const shortEyes = `${dot(8.75, 9.75)}${dot(15.25, 9.75)}`;
/**
 * Two small arches for both ends of the row, the worst face and the best. The mouth alone tells
 * these two apart.
 */
const archedEyes = 'M7.5 10q1.25-1.5 2.5 0M14 10q1.25-1.5 2.5 0';
/** From a frown to a broad smile. */
const smiles = [
  `${archedEyes}M8.25 16.75c.9-1.5 2.2-2.25 3.75-2.25s2.85.75 3.75 2.25`,
  `${shortEyes}M8.5 16.25c.85-1.1 2.05-1.65 3.5-1.65s2.65.55 3.5 1.65`,
  `${shortEyes}M8.5 15.25h7`,
  `${shortEyes}M8.5 14.5c.85 1.1 2.05 1.65 3.5 1.65s2.65-.55 3.5-1.65`,
  `${archedEyes}M7.5 13.5h9c-.5 2.4-2.2 3.75-4.5 3.75s-4-1.35-4.5-3.75z`,
].map((parts) => outline(`${ring}${parts}`));

/**
 * Five faces from left to right in both languages, worth 1 to 5.
 * @deprecated Nothing uses it; take `ItemSelectorV4`.
 */
export function ItemSelector({ program, ...question }: QuestionProps<number> & { program?: boolean }) {
  const { title, value, onChange, error } = question;
  // The two lists differ in Arabic, where the word agrees in gender with what is rated. The
  // English ones are the same.
  const labels = program ? strings.programFaces : strings.faces;
  return (
    <View style={styles.item}>
      <QuestionTitle {...{ title, error }} />
      <View accessibilityRole="radiogroup" aria-label={title} style={styles.faces}>
        {smiles.map((icon, at) => {
          // Positions count from 0 and answers from 1: the fourth face stands at 3 and is chosen
          // when `value` is 4. An undefined value matches no face.
          const isChosen = value === at + 1;
          const ink = isChosen ? 'BlueBase' : 'GrayBase';
          return (
            <Touchable
              key={icon}
              accessibilityRole="radio"
              aria-checked={isChosen}
              aria-label={labels[at]}
              activeOpacity={0.7}
              onPress={() => onChange(at + 1)}
              style={styles.face}
            >
              <VariantView variant={isChosen ? 'Blue03' : 'Gray02'} style={styles.disc}>
                <AppIcon icon={icon} size={35} variant={ink} variantType="stroke" />
              </VariantView>
              <AppText look="tiny" variant={isChosen ? 'BlueBase' : 'Black02'} textAlign="center">
                {labels[at]}
              </AppText>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

type Answer = string | number | boolean;
/**
 * `id` serves as the React key only. What is compared and handed on is `value`.
 */
type Choice = { id: number; title: string; value: Answer };

/**
 * A function and not a constant, so that the words are read when the question is drawn and fit the
 * language of that moment.
 */
const yesOrNo = (): Choice[] => [
  { id: 1, title: strings.yes, value: true },
  { id: 0, title: strings.no, value: false },
];

interface ItemSelectorV2Props extends QuestionProps<Answer> {
  /** Yes and no unless they are given. */
  customData?: Choice[];
}

/**
 * Answers side by side, two in a row.
 * @deprecated Nothing uses it; take `ItemSelectorV4`.
 */
export function ItemSelectorV2({
  title,
  value,
  onChange,
  error,
  customData = yesOrNo(),
}: ItemSelectorV2Props) {
  // Strict comparison keeps "no" apart from no answer: `false` marks the second card, while
  // undefined marks none.
  return (
    <View style={styles.item}>
      <QuestionTitle {...{ title, error }} />
      <Row accessibilityRole="radiogroup" aria-label={title} style={styles.choices}>
        {customData.map((choice) => (
          <ChoiceCard
            key={choice.id}
            label={choice.title}
            isSmall
            isCentred
            isChosen={choice.value === value}
            onPress={() => onChange(choice.value)}
            style={styles.choice}
          />
        ))}
      </Row>
    </View>
  );
}

/**
 * The large radius rounds the disc fully whatever its size. `flexWrap` moves cards that no longer
 * fit to the next line.
 */
const styles = StyleSheet.create({
  item: { gap: down.near },
  faces: { flexDirection: 'row', gap: across.tight },
  face: { flex: 1, alignItems: 'center', gap: down.tight },
  disc: { padding: width(4), borderRadius: 999 },
  choices: { flexWrap: 'wrap', gap: across.close },
  choice: { width: width(183) },
});
