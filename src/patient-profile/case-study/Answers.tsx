import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn } from '@/foundation/text';
import { asText } from '@/server/app-types';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { Row } from '@/ui-kit/view/Row';
import { YearAnswer } from '../answers/QuestionsPicker';
import { TextAnswer } from '../answers/TextAnswer';
import { type CaseStudyQuestion, type SelectedValues, type UpdateSelectedValues } from './types';

interface AnswerProps {
  item: { text: string; value: string };
  isSelected: boolean;
  updateSelectedValues: UpdateSelectedValues;
  questionKey: string;
}

/** One of several answers that can stand together. */
export const MCQAnswer = ({ item, isSelected, updateSelectedValues, questionKey }: AnswerProps) => (
  <ChoiceCard
    isOneOfMany
    label={item.text}
    isChosen={isSelected}
    icon={<CheckBox isChecked={isSelected} size={20} />}
    onPress={() => updateSelectedValues(item.value, 'mcq', questionKey)}
    style={styles.card}
  />
);

interface YesOrNoAnswerProps extends AnswerProps {
  /** Hears what is chosen now; null when the answer was taken back. */
  setPage?: (value: string | null) => void;
  /** Takes the place of choosing. */
  onPress?: () => void;
}

/** One of several answers that exclude each other. Pressed again, it is taken back. */
export function YesOrNoAnswer(props: YesOrNoAnswerProps) {
  const { item, isSelected, updateSelectedValues, questionKey, setPage, onPress } = props;
  const choose = () => {
    const value = isSelected ? null : item.value;
    updateSelectedValues(value, 'yes-no', questionKey);
    setPage?.(value);
  };
  return (
    <ChoiceCard label={item.text} isChosen={isSelected} onPress={onPress ?? choose} style={styles.card} />
  );
}

/** Places answers below each other, or on a wide screen side by side. */
export function AnswerGrid({ isPaired, children }: { isPaired: boolean; children: ReactNode[] }) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.grid}>
      {children.map((answer, at) => (
        <View key={at} style={isBigScreen && isPaired ? styles.half : styles.whole}>
          {answer}
        </View>
      ))}
    </Row>
  );
}

interface FieldProps {
  item: CaseStudyQuestion;
  updateSelectedValues: UpdateSelectedValues;
  selectedValues: SelectedValues;
}

export function TextInputAnswer({ item, updateSelectedValues, selectedValues }: FieldProps) {
  const isNumber = item.questionKey === 'orderBetweenBrothers';
  // Each letter counts at once: the way on doesn't always take the focus away.
  const record = (typed: string) => {
    const text = convertArNumbersToEn(typed);
    updateSelectedValues(isNumber ? text.replace(/\D/g, '') : text, 'text-input', item.questionKey);
  };
  return (
    <TextAnswer
      question={item.questionTitle.text}
      placeholder={item.placeholder ?? strings.typeHere2}
      keyboardType={isNumber ? 'number-pad' : undefined}
      value={asText(selectedValues[item.questionKey])}
      onChange={record}
    />
  );
}

export const DatePicker = ({ item, updateSelectedValues, selectedValues }: FieldProps) => (
  <YearAnswer
    value={selectedValues[item.questionKey]}
    likely={item.likelyYear}
    onChange={(year) => updateSelectedValues(year, 'picker', item.questionKey)}
  />
);

const styles = StyleSheet.create({
  grid: { flexWrap: 'wrap', rowGap: down.near, columnGap: across.near },
  whole: { width: '100%' },
  half: { flexBasis: '45%', flexGrow: 1 },
  // As high as the one beside it.
  card: { flexGrow: 1 },
});
