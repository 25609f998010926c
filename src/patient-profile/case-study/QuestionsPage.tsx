import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { asText } from '@/server/app-types';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { HelpLines } from '../answers/HelpLines';
import { YearAnswer } from '../answers/QuestionsPicker';
import { TextAnswer } from '../answers/TextAnswer';
import { completesPage, hidesQuestions } from './asked-pages';
import {
  type CaseStudyPage,
  type CaseStudyQuestion,
  type SelectedValues,
  type UpdateSelectedValues,
} from './types';

interface QuestionsPageProps {
  data: CaseStudyPage;
  selectedValues: SelectedValues;
  updateSelectedValues: UpdateSelectedValues;
  /** Goes on to the next page in a moment. A call with false stops that. */
  setPage: (goesOn: boolean) => void;
  /** A choice was made a moment ago, and the page is about to go on. */
  isGoingOn: boolean;
}

/** One page of questions. Some show more of them once the first is answered with "yes". */
export function QuestionsPage(props: QuestionsPageProps) {
  const { data, selectedValues } = props;
  const shown = hidesQuestions(data, selectedValues) ? data.questions.slice(0, 1) : data.questions;
  const isAsked = ({ questionKey }: CaseStudyQuestion) =>
    questionKey !== 'growWithExplanation' || selectedValues.growWith === 'others';
  return (
    <>
      {data.pageTitle ? (
        <AppText accessibilityRole="header" look="headline">
          {data.pageTitle.text}
        </AppText>
      ) : null}
      {shown.filter(isAsked).map((question) => (
        <FadeIn key={question.id} duration={300} style={styles.question}>
          <Question {...props} question={question} />
        </FadeIn>
      ))}
    </>
  );
}

function Question({ question, ...props }: QuestionsPageProps & { question: CaseStudyQuestion }) {
  const { data, selectedValues, updateSelectedValues, setPage, isGoingOn } = props;
  const { questionKey, questionType, questionTitle, answers = [], hint } = question;
  const answer = selectedValues[questionKey];
  const field = { item: question, selectedValues, updateSelectedValues };

  const drawAnswers = () => {
    if (questionType === 'text-input') return <TextInputAnswer {...field} />;
    if (questionType === 'picker') return <DatePicker {...field} />;
    if (questionType === 'mcq') {
      return (
        <AnswerGrid isPaired>
          {answers.map((item) => (
            <MCQAnswer
              key={item.value}
              {...{ item, updateSelectedValues, questionKey }}
              isSelected={Array.isArray(answer) && answer.includes(item.value)}
            />
          ))}
        </AnswerGrid>
      );
    }
    return (
      <View accessibilityRole="radiogroup" aria-label={questionTitle.text}>
        <AnswerGrid isPaired={answers.length >= 4}>
          {answers.map((item) => (
            <YesOrNoAnswer
              key={item.value}
              {...{ item, updateSelectedValues, questionKey }}
              isSelected={String(answer) === item.value}
              setPage={(value) => setPage(completesPage(data, question, value, selectedValues))}
              // The second tap of a hasty finger doesn't take back what the first has chosen.
              onPress={isGoingOn && String(answer) === item.value ? stay : undefined}
            />
          ))}
        </AnswerGrid>
      </View>
    );
  };

  return (
    <>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" look="headline">
          {questionTitle.text}
        </AppText>
        {questionTitle.title ? (
          <AppText look="text" variant="GrayBase">
            {questionTitle.title}
          </AppText>
        ) : null}
      </View>
      {drawAnswers()}
      {hint && !hidesQuestions(data, selectedValues) ? (
        <HelpLines message={hint.text} danger={hint.danger} />
      ) : null}
    </>
  );
}

const stay = () => {};

interface AnswerProps {
  item: { text: string; value: string };
  isSelected: boolean;
  updateSelectedValues: UpdateSelectedValues;
  questionKey: string;
}

/** One of several answers that can stand together. */
const MCQAnswer = ({ item, isSelected, updateSelectedValues, questionKey }: AnswerProps) => (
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
  /** Receives what is chosen now, or null when the answer was taken back. */
  setPage?: (value: string | null) => void;
  /** Called in place of choosing. */
  onPress?: () => void;
}

/** One of several answers that exclude each other. Pressed again, it is taken back. */
function YesOrNoAnswer(props: YesOrNoAnswerProps) {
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
function AnswerGrid({ isPaired, children }: { isPaired: boolean; children: ReactNode[] }) {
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

function TextInputAnswer({ item, updateSelectedValues, selectedValues }: FieldProps) {
  const isNumber = item.questionKey === 'orderBetweenBrothers';
  // Each letter is stored at once: the button that leads on doesn't always end the editing of the field.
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

const DatePicker = ({ item, updateSelectedValues, selectedValues }: FieldProps) => (
  <YearAnswer
    value={selectedValues[item.questionKey]}
    likely={item.likelyYear}
    onChange={(year) => updateSelectedValues(year, 'picker', item.questionKey)}
  />
);

const styles = StyleSheet.create({
  question: { gap: down.edge },
  heading: { gap: down.tight },
  grid: { flexWrap: 'wrap', rowGap: down.near, columnGap: across.near },
  whole: { width: '100%' },
  half: { flexBasis: '45%', flexGrow: 1 },
  // Makes the card as high as the one beside it.
  card: { flexGrow: 1 },
});
