import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface ListFooterProps {
  isFetchingNextPage: boolean;
  /** There is no next page. */
  showEndMessage: boolean;
  /** Nothing floats over the bottom of the list. */
  hideFooter?: boolean;
  /** Given when the next page couldn't be read. */
  onRetry?: () => void;
}

/** What stands under the last row, with room for what floats over it. */
export function ListFooter({ isFetchingNextPage, showEndMessage, hideFooter, onRetry }: ListFooterProps) {
  return (
    <View style={{ minHeight: height(hideFooter ? 88 : 104) }}>
      <Ending {...{ isFetchingNextPage, showEndMessage, onRetry }} />
    </View>
  );
}

function Ending({ isFetchingNextPage, showEndMessage, onRetry }: ListFooterProps) {
  if (showEndMessage) {
    return (
      <AppText size={13} variant="GrayBase" textAlign="center" style={styles.line}>
        {strings.listEnd}
      </AppText>
    );
  }
  if (isFetchingNextPage) return <AppSpinner style={styles.line} />;
  if (!onRetry) return null;
  return (
    <Touchable onPress={onRetry} hitSlop={12} style={[styles.line, styles.retry]}>
      <AppText size={15} weight="500" variant="BlueBase">
        {strings.tryAgain}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { marginVertical: height(16) },
  retry: { alignSelf: 'center' },
});
