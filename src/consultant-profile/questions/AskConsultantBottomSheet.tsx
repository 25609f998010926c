import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { askQuestionUseCase } from '@/server/consultants';
import { errorText } from '@/server/failures';
import { useCustomMutation } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { AskConsultantForm } from './AskConsultantForm';

interface AskConsultantBottomSheetProps {
  state: ReturnType<typeof useSheet>;
  consultantId: string;
}

/**
 * Asks the consultant a question. What was written and not sent is still there when the sheet opens again. A reply that
 * comes after the sheet was closed shows in the next opening only while that still holds the same question.
 */
export function AskConsultantBottomSheet({ state, consultantId }: AskConsultantBottomSheetProps) {
  const [draft, setDraft] = useState({ text: '', isSent: false, opening: 0 });
  const post = useCustomMutation(askQuestionUseCase({ consultantId }));
  const [wasVisible, setWasVisible] = useState(state.visible);
  if (state.visible !== wasVisible) {
    setWasVisible(state.visible);
    setDraft({ ...draft, isSent: false, opening: draft.opening + 1 });
  }

  const write = (text: string) => {
    setDraft((current) => ({ ...current, text }));
    if (post.error) post.reset();
  };
  const send = () => {
    const { text, opening } = draft;
    const onSuccess = () =>
      setDraft((current) => {
        const isSame = current.text === text;
        const isSent = isSame || current.opening === opening;
        return { ...current, text: isSame ? '' : current.text, isSent };
      });
    if (!post.isLoading) post.mutate({ question: text }, { onSuccess });
  };
  return state.visible ? <AskQuestionController {...{ state, post, write, send, ...draft }} /> : null;
}

interface AskQuestionControllerProps {
  state: ReturnType<typeof useSheet>;
  post: { isLoading: boolean; error: Error | null };
  text: string;
  isSent: boolean;
  write: (text: string) => void;
  send: () => void;
}

function AskQuestionController({ state, post, text, isSent, write, send }: AskQuestionControllerProps) {
  const [isMissing, setIsMissing] = useState(false);
  const failure = post.error ? errorText(post.error) : '';
  const action = isSent ? (
    <ActionButton btnText={strings.finish} onPress={() => state.close()} />
  ) : (
    <ActionButton
      btnText={strings.send}
      isLoading={post.isLoading}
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
    <View role="status" style={{ gap: down.close, paddingBottom: down.edge }}>
      <SuccessLottie size={height(180)} />
      <AppText look="subject" textAlign="center">
        {strings.questionSubmittedTitle}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.questionSubmittedDescription}
      </AppText>
    </View>
  );
}
