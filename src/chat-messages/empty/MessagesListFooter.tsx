import { StyleSheet, View } from 'react-native';
import { useEventChatContext } from '@/foundation/contexts';
import { height } from '@/foundation/sizing';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';

const SPINNER = 37;

/** Above the oldest message of a group. It keeps its room until nothing older is left, so that nothing moves. */
export function MessagesListFooter() {
  const { paginatedLoading, isLastMessages } = useEventChatContext();
  if (!paginatedLoading && isLastMessages) return null;
  return <View style={styles.room}>{paginatedLoading ? <AppSpinner size={SPINNER} /> : null}</View>;
}

const styles = StyleSheet.create({ room: { height: height(SPINNER), marginVertical: height(8) } });
