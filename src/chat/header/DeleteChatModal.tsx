import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatContext } from '@/foundation/contexts';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { errorText } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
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
      <View style={styles.question}>
        <SheetMessage>{strings.sureToDelete2}</SheetMessage>
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.deleteChatNote}
        </AppText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ question: { alignItems: 'center', gap: down.close } });
