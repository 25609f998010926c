import { StyleSheet, View } from 'react-native';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { useNoSwipeBack, useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import {
  type FiltrationQuestionsState,
  type HelpFiltrationChoice,
} from '@/foundation/store/slices/filtration-questions';
import { strings } from '@/foundation/strings';
import { QuestionPages } from '@/shared/questions/QuestionPages';
import { useNextStep } from '@/shared/questions/use-next-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { HelpFiltrationDetailsComponent, isAmong } from './HelpFiltrationDetailsComponent';
import { type HelpFiltrationStepItem } from './step-data';

interface HelpFiltrationContentsWrapperProps {
  steps: HelpFiltrationStepItem[];
  /** The place of the question in view. */
  index: number;
  onTurn: (index: number) => void;
  answers: Partial<FiltrationQuestionsState>;
  /** Answers whether the choice stands now. */
  onChoose: (step: HelpFiltrationStepItem, choice: HelpFiltrationChoice) => boolean;
  onEnd: () => void;
  isFromSessionsFlowB?: boolean;
}

/** Questions that lead to a consultant, one on each page. Each can be skipped. */
export function HelpFiltrationContentsWrapper(props: HelpFiltrationContentsWrapperProps) {
  const { steps, answers, isFromSessionsFlowB } = props;
  const navigation = useRootNavigation();
  const last = steps.length - 1;
  const index = Math.min(props.index, last);
  const isTurning = useTurning(index);

  const goOn = () => {
    if (index < last) props.onTurn(index + 1);
    // With a call in front, the patient goes on when they are back.
    else if (navigation.isFocused()) props.onEnd();
  };
  const nextStep = useNextStep(goOn);
  const next = () => {
    nextStep.cancel();
    goOn();
  };
  const back = () => {
    nextStep.cancel();
    if (index) props.onTurn(index - 1);
    // A second quick press must not leave the question that the first one went back to.
    else if (!isTurning) navigation.goBack();
  };
  useBackKey(true, back);
  useNoSwipeBack(index > 0);

  const choose = (step: HelpFiltrationStepItem, choice: HelpFiltrationChoice) => {
    const wasChosen = isAmong(answers[step.key], choice);
    const isChosen = props.onChoose(step, choice);
    if (isChosen && !wasChosen) vibrate();
    if (isChosen && step.movesOn) nextStep.plan();
    else nextStep.cancel();
  };

  return (
    <AppScreenContainer>
      <AppHeader
        hideBorder
        title={strings.question_no_of_length(index + 1, steps.length)}
        action={back}
        secondIconComponent={
          <Touchable onPress={next}>
            <AppText look="text" variant="GrayBase">
              {strings.skip}
            </AppText>
          </Touchable>
        }
      />
      <ProgressLine
        label={strings.progressOfMatching}
        progress={isFromSessionsFlowB ? (index + 1) / steps.length : index / last}
        variant={isFromSessionsFlowB ? 'Blue03' : 'greyBorder'}
        style={styles.bar}
      />
      <QuestionPages pages={steps} idOf={({ key }) => key} index={index} onBack={back}>
        {(step) => (
          <HelpFiltrationDetailsComponent
            item={step}
            selected={answers[step.key] ?? []}
            setSelected={(choice) => choose(step, choice)}
            isFromSessionsFlowB={isFromSessionsFlowB}
          />
        )}
      </QuestionPages>
      <View style={styles.footer}>
        <ActionButton
          kind={answers[steps[index]!.key]?.length ? 'main' : 'secondary'}
          btnText={index === last ? strings.seeSuggestions : strings.next}
          onPress={next}
        />
      </View>
      {isTurning ? <View aria-hidden style={StyleSheet.absoluteFill} /> : null}
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  bar: { height: 4, marginHorizontal: across.edge, borderRadius: 1, overflow: 'hidden' },
  footer: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
