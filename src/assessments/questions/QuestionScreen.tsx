import { useEffect, useRef, useState } from 'react';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { chosenOf } from '../scales/answers';
import { findScale } from '../scales/catalogue';
import { type ScaleContents } from '../scales/contents';
import { useKeptAnswers } from '../scales/use-kept-answers';
import { QuestionFrame } from './QuestionFrame';

/** The questions of one of the twelve measures. Each answer is kept at once; the last one leads to the consent. */
function QuestionScreen({ contents }: { contents: ScaleContents }) {
  const scale = findScale('kind', contents.kind)!;
  const dispatch = useAppDispatch();
  const replaceThis = useReplaceThis();
  const { answers, left } = useKeptAnswers(scale);
  const { questions } = contents;
  const isOver = useRef(false);
  useEffect(() => {
    // It tells whom to call, if an answer asks for that, and must open without a connection, too.
    import('../consent/CanShare').catch(() => {});
  }, []);
  const [startAt] = useState(() => {
    if (!left) return 0;
    const open = questions.findIndex((question) => !chosenOf(scale.answers, left, question));
    return open < 0 ? questions.length - 1 : open;
  });
  return (
    <QuestionFrame
      title={strings[scale.name]}
      look={scale}
      contents={contents}
      startAt={startAt}
      exitType={scale.exitType}
      chosen={(question) => chosenOf(scale.answers, answers, question)}
      onChoose={(question, choice, isLast) => {
        dispatch(scale.answers.give(question, choice));
        // The second tap of two quick ones finds this screen on its way out.
        if (!isLast || isOver.current) return;
        isOver.current = true;
        replaceThis('canShare', { test: scale.test });
      }}
    />
  );
}

/** The screen of one measure. */
export const questionsOf = (contents: ScaleContents) => () => <QuestionScreen contents={contents} />;
