import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';

interface ChoicesProps {
  /** What is asked, for a screen reader. */
  question: string;
  choices: readonly { value: string; text: string }[];
  chosen: unknown;
  onChoose: (value: string) => void;
}

/** Answers of which one can be chosen. */
export const Choices = ({ question, choices, chosen, onChoose }: ChoicesProps) => (
  <View accessibilityRole="radiogroup" aria-label={question} style={styles.list}>
    {choices.map(({ value, text }) => (
      <ChoiceCard key={value} label={text} isChosen={chosen === value} onPress={() => onChoose(value)} />
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { gap: down.near } });
