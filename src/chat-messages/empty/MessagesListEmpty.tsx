import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { useConversation, useIsEventChat } from '@/shared/conversation/conversation';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { offlineIcon } from '@/ui-kit/lists/note-icons';
import { EmptyPanel } from './EmptyPanel';

/** In place of the messages: while they load, without a connection, and in a group until somebody writes. */
export function MessagesListEmpty() {
  const { chatLoading, isOffline } = useConversation();
  const isEvent = useIsEventChat();
  if (isOffline) {
    return <ListNote icon={offlineIcon} title={strings.noInternet} hint={strings.noInternetDesc} />;
  }
  if (!chatLoading) return isEvent ? <EmptyPanel /> : null;
  return (
    <View style={styles.waiting}>
      <AppSpinner />
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
