import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { QuestionItem } from './QuestionItem';
import { ProgramQuestionContext, useProgramQuestionsContext } from './quiz-context';
import { getIsContinueDisabledValue, useHasArrived, useQuiz } from './use-quiz';

/** An exercise of a program that the patient has joined, one question on a page. */
export default function ProgramQuestionsScreen() {
  const { quizId = '', programSubscriptionId = '', mileStoneId = '' } = useRouteParams<'program-questions'>();
  return (
    <ProgramQuestionsHOC
      key={`${quizId} ${programSubscriptionId}`}
      {...{ quizId, programSubscriptionId, mileStoneId }}
    />
  );
}

type QuizIds = Parameters<typeof useQuiz>[0];

function ProgramQuestionsHOC(ids: QuizIds) {
  return useHasArrived(ids) ? <ProgramQuestions {...ids} /> : <NoQuestions isLoading />;
}

function ProgramQuestions(ids: QuizIds) {
  const quiz = useQuiz(ids);
  if (!quiz.questionsWithAnswers.length) return <NoQuestions {...quiz} />;
  return (
    <ProgramQuestionContext value={quiz}>
      <PageHeading>{strings.quiz}</PageHeading>
      <QuestionsList />
      <ResultModal />
      <ErrorWindow
        state={quiz.problem}
        buttonTitle={strings.tryAgain}
        onPress={() => quiz.problem.close(quiz.goOn)}
      />
    </ProgramQuestionContext>
  );
}

interface NoQuestionsProps {
  isLoading: boolean;
  isError?: boolean;
  isPaused?: boolean;
  refetch?: () => void;
}

function NoQuestions({ isLoading, isError = false, isPaused = false, refetch }: NoQuestionsProps) {
  return (
    <AppScreenContainer>
      <AppHeader title={strings.quiz} />
      {isError || isPaused ? (
        <LoadProblem title={strings.quizNotLoaded} isOffline={isPaused} onRetry={() => refetch?.()} />
      ) : isLoading ? (
        <AppLoading />
      ) : (
        <ListNote icon={emptyIcon} title={strings.quizEmpty} />
      )}
    </AppScreenContainer>
  );
}

/** Questions are on the blue half, answers on the white one. Both halves stay while the pages turn. */
function QuestionsList() {
  const { questionsWithAnswers, page } = useProgramQuestionsContext();
  const { bottom } = useCustomInsets();
  const { BlueBase, WhiteBase } = useColors();
  return (
    <AppScreenContainer backgroundColor={BlueBase} bottomInsets={0}>
      <AppStatusBar barStyle="light-content" />
      <AboveKeyboard>
        <View style={styles.halves}>
          <View style={styles.header}>
            <AppHeader hideBorder colorFont={WhiteBase} />
          </View>
          <VariantView variant="WhiteBase" style={styles.panel} />
          <QuestionPages
            pages={questionsWithAnswers}
            idOf={({ _id }) => _id}
            index={page}
            Container={HiddenPage}
          >
            {(question) => (
              <QuestionItem item={question} isInFront={question === questionsWithAnswers[page]} />
            )}
          </QuestionPages>
        </View>
        <VariantView variant="WhiteBase" style={{ paddingBottom: bottom }}>
          <Footer />
        </VariantView>
      </AboveKeyboard>
    </AppScreenContainer>
  );
}

const HiddenPage = ({ children }: { children: ReactNode }) => (
  <View {...hiddenFromRecordings} style={styles.page}>
    {children}
  </View>
);

function Footer() {
  const { questionsWithAnswers, page, isSending, goOn, goBack } = useProgramQuestionsContext();
  return (
    <>
      <ProgressLine progress={(page + 1) / questionsWithAnswers.length} label={strings.progressOfQuestions} />
      <Row alignItems="center" justifyContent="space-between" style={styles.footer}>
        {page ? (
          <Touchable
            accessibilityLabel={strings.previousQuestion}
            onPress={goBack}
            hitSlop={across.edge}
            activeOpacity={0.7}
          >
            <AppText look="body">{strings.back}</AppText>
          </Touchable>
        ) : (
          <View />
        )}
        <ActionButton
          btnText={strings.continue}
          enabled={!getIsContinueDisabledValue(questionsWithAnswers[page])}
          isLoading={isSending}
          onPress={goOn}
          btnStyle={styles.button}
        />
      </Row>
    </>
  );
}

/** All answers have arrived. The button leaves the exercise; closing the sheet shows the answers again. */
function ResultModal() {
  const { result, leave } = useProgramQuestionsContext();
  return (
    <Sheet
      state={result}
      title={strings.questionsSuccessfullyAnswered}
      hidesTitle
      action={<ActionButton btnText={strings.ok} onPress={() => result.close(leave)} />}
    >
      <AppText role="status" look="subject" textAlign="center" style={styles.result}>
        {strings.questionsSuccessfullyAnswered}
      </AppText>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  halves: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  panel: {
    position: 'absolute',
    top: '50%',
    bottom: 0,
    left: 0,
    right: 0,
    marginTop: -corner.sheet,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
  },
  page: { flex: 1 },
  footer: {
    ...phoneWidth,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
  },
  button: { width: width(183) },
  result: { paddingVertical: down.edge },
});
