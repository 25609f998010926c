import { useContext } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { errorText } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Makes sure before all of the patient's own messages are deleted. */
export function DeleteChatModal({ state }: { state: ReturnType<typeof useSheet> }) {
  const { deleteChat, setShowErrorModalMessage } = useContext(ChatContext);
  const start = () => void deleteChat().catch((failure) => setShowErrorModalMessage(errorText(failure)));
  return (
    <Sheet
      state={state}
      title={strings.deleteChat}
      action={
        <ActionButton
          kind="destructive"
          btnText={strings.deleteChat}
          // What is told of the outcome comes in a window of its own.
          onPress={() => state.close(start)}
        />
      }
    >
      <AppText look="body" textAlign="center">
        {strings.deleteChatNote}
      </AppText>
    </Sheet>
  );
}
