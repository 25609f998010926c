import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { FadeIn } from '@/platform/motion';
import { AppText } from '@/ui-kit/text/AppText';
import { HelpLines } from '../answers/HelpLines';
import { AnswerGrid, DatePicker, MCQAnswer, TextInputAnswer, YesOrNoAnswer } from './Answers';
import { isClosed, leadsOn } from './asked-pages';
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
  /** Goes on in a moment, unless it is called with false before that. */
  setPage: (goesOn: boolean) => void;
  /** A choice was made a moment ago, and the page is about to go on. */
  isGoingOn: boolean;
}

/** One page of questions. Some show more of them once the first is answered with "yes". */
export function QuestionsPage(props: QuestionsPageProps) {
  const { data, selectedValues } = props;
  const shown = isClosed(data, selectedValues) ? data.questions.slice(0, 1) : data.questions;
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
              setPage={(value) => setPage(leadsOn(data, question, value, selectedValues))}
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
      {hint && !isClosed(data, selectedValues) ? (
        <HelpLines message={hint.text} danger={hint.danger} />
      ) : null}
    </>
  );
}

const stay = () => {};

const styles = StyleSheet.create({ question: { gap: down.edge }, heading: { gap: down.tight } });
