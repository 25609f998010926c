import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { offlineIcon } from '@/ui-kit/lists/note-icons';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { noMessagesIcon } from '../icons';

/** In place of the messages: while they load, without a connection, and in a group until the first message. */
export function MessagesListEmpty() {
  const { chatLoading, isOffline, isEventChat } = useConversation();
  if (isOffline) {
    return <ListNote icon={offlineIcon} title={strings.noInternet} hint={strings.noInternetDesc} />;
  }
  if (!chatLoading) return isEventChat ? <EmptyPanel /> : null;
  return (
    <View style={styles.waiting}>
      <AppSpinner />
    </View>
  );
}

/** Stands where messages will be. */
const EmptyPanel = () => (
  <View style={styles.panel}>
    <VariantView variant="Gray02" style={styles.disc}>
      <AppIcon icon={noMessagesIcon} size={72} />
    </VariantView>
    <AppText variant="GrayBase" size={18} textAlign="center">
      {strings.noMessages}
    </AppText>
  </View>
);

/** In place of the messages of a support ticket. */
export const TicketMessagesListEmpty = () => <EmptyPanel />;

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.far, padding: down.far },
  disc: {
    width: width(120),
    height: width(120),
    borderRadius: width(60),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
