/*
 * Draws one survey question and picks the input by its `type`. Multiple choice and yes-or-no go to
 * `ItemSelectorV3`, which gets the title and error too. The other kinds get their title here,
 * followed by a writing field, three faces or a list of channels. The value belongs to the caller,
 * and each input reports a new one through `onChange`. Choices pass through `choose` on the way,
 * while writing goes straight to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { channels } from '@/shared/channels';
import { happyRate, mediumRate, sadRate } from '@/shared/stars/rate-icons';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { ItemSelectorV3 } from '@/ui-kit/inputs/ItemSelectorV3';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { QuestionTitle } from '@/ui-kit/inputs/QuestionTitle';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/**
 * `false` and 0 are real answers, so a check for an answer must not rely on truth.
 */
export type Answer = string | number | boolean | null;

export interface ItemSelectorV4Props {
  /** The question. */
  title: string;
  type: 'threeChoices' | 'yesOrNo' | 'MCQ' | 'text' | 'social-choices';
  /** Null or empty until it is answered. */
  value: Answer;
  /**
   * Null never comes back: an answer can be changed, but a choice cannot be withdrawn. A writing
   * field can report an empty text.
   */
  onChange: (answer: NonNullable<Answer>) => void;
  /** Stands behind the question. */
  error?: string;
  placeholder?: string;
  /** The patient begins to write. */
  onFocus?: () => void;
}

/** One question of a survey with its answers, in writing or to choose from. */
export function ItemSelectorV4(props: ItemSelectorV4Props) {
  const { title, type, value, onChange, error } = props;
  const choose = (answer: NonNullable<Answer>) => {
    // A short vibration confirms a single choice. Typing does not come through here and so does
    // not vibrate.
    if (type !== 'MCQ') vibrate();
    onChange(answer);
  };
  if (type === 'MCQ' || type === 'yesOrNo') {
    // `ItemSelectorV3` is given no text here. An empty string, which can stand for "unanswered",
    // becomes null, while `true`, `false` and numbers pass unchanged.
    const chosen = typeof value === 'string' ? null : value;
    return <ItemSelectorV3 {...{ title, type, error }} value={chosen} onChange={choose} />;
  }
  // The label of the group repeats the error in brackets, so that screen readers announce it with
  // the question.
  return (
    <View style={styles.item}>
      <QuestionTitle {...{ title, error }} />
      {type === 'text' ? (
        <Writing {...props} />
      ) : (
        <View accessibilityRole="radiogroup" aria-label={error ? `${title} (${error})` : title}>
          {type === 'threeChoices' ? (
            <Faces value={value} onChange={choose} />
          ) : (
            <View style={styles.channels}>
              {channels.map((channel) => (
                <ChoiceCard
                  key={channel.key}
                  label={strings[channel.key]}
                  isChosen={channel.value === value}
                  onPress={() => choose(channel.value)}
                />
              ))}
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const Writing = ({ title, value, onChange, placeholder, onFocus }: ItemSelectorV4Props) => (
  <WritingField
    accessibilityLabel={title}
    placeholder={placeholder}
    value={typeof value === 'string' ? value : ''}
    // Blanks alone are no answer.
    onChangeText={(text) => {
      // An empty text has to pass, or the field could not be cleared. Three blanks are dropped,
      // while "Sleep " passes as it was typed, with its blank at the end.
      if (!text || text.trim()) onChange(text);
    }}
    onFocus={onFocus}
    containerStyle={styles.field}
    inputStyle={styles.input}
  />
);

/**
 * The values leave gaps: the middle face is worth 3, not 2. The best stands first. Being a
 * function, it reads the labels anew at each render, in the current language.
 */
const faces = () => [
  { value: 5, label: strings.verySatisfied, icon: happyRate },
  { value: 3, label: strings.satisfied, icon: mediumRate },
  { value: 1, label: strings.notSatisfied, icon: sadRate },
];

/**
 * The prop is renamed to `chosen` because `value` inside the loop is the worth of the single face.
 */
function Faces({ value: chosen, onChange }: Pick<ItemSelectorV4Props, 'value' | 'onChange'>) {
  const { white } = useColors();
  return (
    <Row style={styles.faces}>
      {faces().map(({ value, label, icon }) => (
        <Touchable
          key={value}
          accessibilityRole="radio"
          aria-checked={value === chosen}
          aria-label={label}
          activeOpacity={0.7}
          onPress={() => onChange(value)}
          style={styles.face}
        >
          <AnimatedColorView state={value === chosen} colorRange={[white, '#FFEEC3']} style={styles.disc}>
            <AppIcon icon={icon} size={32} />
          </AnimatedColorView>
          <AppText look="note" strong={value === chosen} textAlign="center">
            {label}
          </AppText>
        </Touchable>
      ))}
    </Row>
  );
}

/**
 * Where `width` leaves numbers as they are, the disc measures 8 + 32 + 8 = 48, and its radius of
 * 24 makes it a circle. `textAlignVertical` matters on Android, where text would otherwise start
 * halfway down the tall field.
 */
const styles = StyleSheet.create({
  item: { gap: down.near },
  channels: { gap: down.close },
  field: { marginBottom: 0 },
  input: { minHeight: height(96), textAlignVertical: 'top' },
  faces: { gap: across.close },
  face: { flex: 1, alignItems: 'center', gap: down.tight },
  disc: { padding: width(8), borderRadius: width(24) },
});
