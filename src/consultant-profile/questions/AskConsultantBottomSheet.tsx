import { useState } from 'react';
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

/** Asks the consultant a question. What was written and not sent is still there when the sheet opens again. */
export function AskConsultantBottomSheet({ state, consultantId }: AskConsultantBottomSheetProps) {
  const [text, setText] = useState('');
  const post = useCustomMutation(askQuestionUseCase({ consultantId }));
  return state.visible ? <AskQuestionController {...{ state, text, setText, post }} /> : null;
}

interface AskQuestionControllerProps {
  state: ReturnType<typeof useSheet>;
  text: string;
  setText: (change: (text: string) => string) => void;
  post: ReturnType<typeof useCustomMutation<{ question: string }, void>>;
}

/** One opening of the sheet. A reply that comes after it was closed changes nothing in the next one. */
function AskQuestionController({ state, text, setText, post }: AskQuestionControllerProps) {
  const [isSent, setIsSent] = useState(false);
  const [isMissing, setIsMissing] = useState(false);

  const write = (changed: string) => {
    setText(() => changed);
    setIsMissing(false);
    if (post.error) post.reset();
  };
  const send = () => {
    if (post.isLoading) return;
    if (!text.trim()) return setIsMissing(true);
    post.mutate(
      { question: text },
      {
        onSuccess: () => {
          Keyboard.dismiss();
          setIsSent(true);
          setText((current) => (current === text ? '' : current));
        },
      },
    );
  };

  const failure = post.error ? errorText(post.error) : '';
  const action = isSent ? (
    <ActionButton btnText={strings.finish} onPress={() => state.close()} />
  ) : (
    <ActionButton btnText={strings.send} isLoading={post.isLoading} onPress={send} />
  );
  return (
    <Sheet state={state} title={strings.askConsultant} action={action}>
      {isSent ? (
        <SuccessAskQuestion />
      ) : (
        <AskConsultantForm
          text={text}
          onChangeText={write}
          errorMessage={isMissing ? strings.required : failure}
        />
      )}
    </Sheet>
  );
}

const SuccessAskQuestion = () => (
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
