import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTakesLong } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { useHoldBack, useReplaceThis } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { type RelationRole, useAddNRS } from '@/server/assessments';
import { useGuestStep } from '@/shared/guest-step';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { QuestionFrame } from '../questions/QuestionFrame';
import { saveProblem } from '../scales/save-problem';
import { questions } from './questions';

type Answers = Partial<Record<string, string | number>>;

const KEPT = 'answers of nrs';
const ground = { ground: ['#0A1326', '#0A1326'], ink: 'WhiteBase' } as const;

/** The questions about a relationship. The last answer sends them all, and the result takes this screen's place. */
export default function NRSScreen() {
  const [answers, setAnswers] = useState<Answers>(() => leftUnsaved<Answers>(KEPT, A_DAY) ?? {});
  const [startAt] = useState(() => {
    const open = questions.findIndex(({ key }) => !answers[key]);
    return open < 0 ? questions.length - 1 : open;
  });
  useUnsaved(KEPT, answers);
  const { mutateAsync, isPending } = useAddNRS();
  const takesLong = useTakesLong(1000, isPending);
  const replaceThis = useReplaceThis();
  const problem = useSheet<string>();
  const isSent = useRef(false);
  useHoldBack(isPending);

  const submit = useGuestStep(
    (given: Answers) =>
      void locked('nrs', async () => {
        // After a sign-in the step comes late, and the patient may have pressed again meanwhile.
        if (isSent.current) return;
        try {
          const { status } = await mutateAsync(given);
          isSent.current = true;
          replaceThis('nrs-result', { result: status as RelationRole });
        } catch (error) {
          problem.open(saveProblem(error));
        }
      }),
  );
  return (
    <QuestionFrame
      title={strings.nrsTitle}
      look={ground}
      contents={{ questions }}
      startAt={startAt}
      exitType="nrs"
      losesAnswers
      isBusy={isPending}
      chosen={({ key, choices }) => choices.find(({ value }) => value === answers[key])}
      onChoose={({ key }, { value }, isLast) => {
        const given = { ...answers, [key]: value };
        setAnswers(given);
        if (isLast) submit(given);
      }}
    >
      {takesLong ? (
        <View style={[StyleSheet.absoluteFill, styles.busy]}>
          <AppLoading />
        </View>
      ) : null}
      <ErrorWindow state={problem} />
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({ busy: { backgroundColor: 'rgba(255, 255, 255, 0.7)' } });
