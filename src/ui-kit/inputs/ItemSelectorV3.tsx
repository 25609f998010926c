import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { dot, outline, ring } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { QuestionTitle } from './QuestionTitle';

const face = (mouth: string) => outline(`${ring}${dot(8.75, 9.75)}${dot(15.25, 9.75)}${mouth}`);

type Answer = number | boolean;
type Option = { value: Answer; label: string; icon?: string };

const optionsOf = (type: ItemSelectorV3Props['type']): Option[] =>
  type === 'MCQ'
    ? [
        {
          value: 5,
          label: strings.answerFully,
          icon: face('M7.5 13.5h9c-.5 2.4-2.2 3.75-4.5 3.75S8 15.9 7.5 13.5z'),
        },
        {
          value: 4,
          label: strings.answerMostly,
          icon: face('M8.25 14.25c.9 1.3 2.2 2 3.75 2s2.85-.7 3.75-2'),
        },
        { value: 3, label: strings.answerPartly, icon: face('M8.5 15.25h7') },
        {
          value: 2,
          label: strings.answerHardly,
          icon: face('M8.25 16.25c.9-1.3 2.2-2 3.75-2s2.85.7 3.75 2'),
        },
        {
          value: 1,
          label: strings.answerNotAtAll,
          icon: face('M7.5 17.25c.5-2.4 2.2-3.75 4.5-3.75s4 1.35 4.5 3.75'),
        },
      ]
    : [
        { value: true, label: strings.yes },
        { value: false, label: strings.no },
      ];

interface ItemSelectorV3Props {
  /** The question. */
  title: string;
  /** Five answers, worth 5 to 1, or yes and no. */
  type: 'MCQ' | 'yesOrNo';
  /** Null until the question is answered. */
  value: Answer | null;
  onChange: (answer: Answer) => void;
  /** Shown with the question. */
  error?: string;
}

/** One question of a survey with its answers. */
export function ItemSelectorV3({ title, type, value, onChange, error }: ItemSelectorV3Props) {
  return (
    <View style={styles.item}>
      <QuestionTitle {...{ title, error }} />
      <Row
        accessibilityRole="radiogroup"
        aria-label={error ? `${title} (${error})` : title}
        style={styles.options}
      >
        {optionsOf(type).map((option) => (
          <Choice
            key={option.label}
            {...option}
            isChosen={option.value === value}
            onPress={() => onChange(option.value)}
          />
        ))}
      </Row>
    </View>
  );
}

interface ChoiceProps extends Option {
  isChosen: boolean;
  onPress: () => void;
}

/** The label stands in the tile, or below it if the tile has an icon. */
function Choice({ label, icon, isChosen, onPress }: ChoiceProps) {
  const ink = isChosen ? 'BlueBase' : 'GrayBase';
  const text = (
    <AppText look={icon ? 'tiny' : 'body'} variant={ink} textAlign="center">
      {label}
    </AppText>
  );
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.choice}
    >
      <VariantView variant={isChosen ? 'Blue03' : 'Gray02'} style={styles.tile}>
        {icon ? <AppIcon icon={icon} variant={ink} variantType="stroke" size={28} /> : text}
      </VariantView>
      {icon ? text : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  item: { gap: down.near },
  options: { gap: across.close },
  choice: { flex: 1, gap: down.tight },
  tile: { height: tall.button, borderRadius: corner.box, alignItems: 'center', justifyContent: 'center' },
});
