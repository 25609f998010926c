import { useIsMutating } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { askQuestionUseCase } from '@/server/consultants';
import { writeErrorText } from '@/server/failures';
import { queryClient, useServerMutation } from '@/server/query';
import { useDraft } from '@/shared/drafts';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { AppText } from '@/ui-kit/text/AppText';

interface AskConsultantBottomSheetProps {
  state: ReturnType<typeof useSheet>;
  consultantId: string;
}

const unwritten = { text: '' };

/**
 * Asks the consultant a question. What was written and not sent is still there later. A reply that comes after the sheet
 * was closed shows in the next opening only while that still holds the same question.
 */
export function AskConsultantBottomSheet({ state, consultantId }: AskConsultantBottomSheetProps) {
  const [{ text }, change, current] = useDraft(`question to ${consultantId}`, unwritten);
  const [opening, setOpening] = useState({ number: 0, isSent: false });
  const useCase = askQuestionUseCase({ consultantId });
  const post = useServerMutation(useCase);
  // The page with all questions has a sheet of its own, with the same draft.
  const posts = { mutationKey: useCase.mutationKey };
  const isSending = useIsMutating(posts, queryClient) > 0;
  const [wasVisible, setWasVisible] = useState(state.visible);
  if (state.visible !== wasVisible) {
    setWasVisible(state.visible);
    setOpening({ number: opening.number + 1, isSent: false });
  }

  const write = (changed: string) => {
    change({ text: changed });
    if (post.error) post.reset();
  };
  const send = async () => {
    if (queryClient.isMutating(posts)) return;
    try {
      await post.mutateAsync({ question: text });
    } catch {
      // The form says why.
      return;
    }
    const isSame = current().text === text;
    if (isSame) change(unwritten);
    setOpening((last) => ({ ...last, isSent: isSame || last.number === opening.number }));
  };
  return state.visible ? (
    <AskQuestionController
      {...{ state, text, isSending, write }}
      isSent={opening.isSent}
      failure={post.error ? writeErrorText(post.error) : ''}
      send={() => void send()}
    />
  ) : null;
}

interface AskQuestionControllerProps {
  state: ReturnType<typeof useSheet>;
  text: string;
  isSending: boolean;
  isSent: boolean;
  failure: string;
  write: (text: string) => void;
  send: () => void;
}

function AskQuestionController(props: AskQuestionControllerProps) {
  const { state, text, isSending, isSent, failure, write, send } = props;
  const [isMissing, setIsMissing] = useState(false);
  const action = isSent ? (
    <ActionButton btnText={strings.finish} onPress={() => state.close()} />
  ) : (
    <ActionButton
      btnText={strings.send}
      isLoading={isSending}
      onPress={() => (text.trim() ? send() : setIsMissing(true))}
    />
  );
  return (
    <Sheet state={state} title={strings.askConsultant} hidesTitle={isSent} action={action}>
      {isSent ? (
        <SuccessAskQuestion />
      ) : (
        <AskConsultantForm
          text={text}
          onChangeText={(changed) => {
            write(changed);
            setIsMissing(false);
          }}
          errorMessage={isMissing ? strings.questionMissing : failure}
        />
      )}
    </Sheet>
  );
}

function SuccessAskQuestion() {
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <SuccessNews
      title={strings.questionSubmittedTitle}
      text={strings.questionSubmittedDescription}
      variant="GrayBase"
      look="subject"
      size={height(180)}
      style={{ paddingBottom: down.edge }}
    />
  );
}

const LENGTH = 140;

interface AskConsultantFormProps {
  text: string;
  onChangeText: (text: string) => void;
  errorMessage: string;
}

function AskConsultantForm({ text, onChangeText, errorMessage }: AskConsultantFormProps) {
  const { RedBase } = useColors();
  return (
    <>
      <AppText look="text">{strings.askConsultantDescriptionBottomSheet}</AppText>
      <AppText look="text" variant="GrayBase" style={styles.privacy}>
        {strings.askConsultantPrivacy}
      </AppText>
      <WritingField
        label={strings.askConsultantTitleBottomSheet}
        placeholder={strings.askConsultantPlaceholder}
        value={text}
        onChangeText={onChangeText}
        maxLength={LENGTH}
        autoCapitalize="none"
        error={errorMessage}
        rightItem={<Counter count={text.length} />}
        containerStyle={styles.field}
        inputStyle={[styles.input, errorMessage ? { color: RedBase } : null]}
      />
    </>
  );
}

const Counter = ({ count }: { count: number }) => (
  <AppText look="tiny" variant="GrayBase" style={styles.counter}>
    {strings.formatString(strings.wordsWithVal, { val: count, questionLength: LENGTH })}
  </AppText>
);

const styles = StyleSheet.create({
  privacy: { marginTop: down.tight, marginBottom: down.edge },
  field: { marginBottom: 0 },
  input: { minHeight: height(120), textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end' },
});
