import { strings } from '@/foundation/strings';
import { asText } from '@/server/app-types';
import { AppText } from '@/ui-kit/text/AppText';
import { Choices } from '../answers/Choices';
import { HelpLines } from '../answers/HelpLines';
import { YearAnswer } from '../answers/QuestionsPicker';
import { isYes } from '../answers/stored-choices';
import { TextAnswer } from '../answers/TextAnswer';
import { type IntakeQuestion } from './questions';

interface IntakePageProps {
  question: IntakeQuestion;
  answer: unknown;
  onAnswer: (value: string | number) => void;
  /** A choice, after which the questions go on by themselves. */
  onChoose: (value: string) => void;
}

/** One personal question with what was answered so far. */
export function IntakePage({ question, answer, onAnswer, onChoose }: IntakePageProps) {
  const { questionKey, chooses, date, hint } = question;
  const text = strings[questionKey];
  return (
    <>
      <AppText accessibilityRole="header" look="headline">
        {text}
      </AppText>
      {chooses ? (
        <Choices
          question={text}
          choices={chooses.map(({ value, key }) => ({ value, text: strings[key] }))}
          chosen={String(answer)}
          onChoose={onChoose}
        />
      ) : date ? (
        <YearAnswer value={answer} onChange={onAnswer} />
      ) : (
        <TextAnswer
          question={text}
          placeholder={strings.typeHere2}
          value={asText(answer)}
          onChange={onAnswer}
        />
      )}
      {hint && isYes(answer) ? <HelpLines message={strings[hint.key]} danger={hint.danger} /> : null}
    </>
  );
}
