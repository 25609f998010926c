import { StyleSheet, View } from 'react-native';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ListFooterProps {
  isFetchingNextPage: boolean;
  /** There is no next page. */
  showEndMessage: boolean;
  /** Nothing floats over the bottom of the list. */
  hideFooter?: boolean;
  /** Kept free below the last row, in place of the two usual heights: points of the design canvas. */
  room?: number;
  /** The next page waits for a connection. */
  isOffline?: boolean;
  /** Given when the next page couldn't be read. */
  onRetry?: () => void;
}

/** The height of each ending, kept free so that the list doesn't jump when one comes. */
const LINE = 68;

/** What stands under the last row, with room below for what floats over the list. */
export function ListFooter({ hideFooter, room = hideFooter ? 88 : 104, ...ending }: ListFooterProps) {
  const { bottom } = useCustomInsets();
  const paddingBottom = height(room) + bottom;
  return (
    <View style={{ minHeight: paddingBottom + height(LINE), paddingBottom }}>
      <Ending {...ending} />
    </View>
  );
}

function Ending({ isFetchingNextPage, showEndMessage, isOffline, onRetry }: ListFooterProps) {
  if (showEndMessage || isOffline) {
    return (
      <AppText look="note" variant="Black02" textAlign="center" style={styles.line}>
        {showEndMessage ? strings.listEnd : strings.noInternet}
      </AppText>
    );
  }
  if (isFetchingNextPage) return <AppSpinner size={36} style={styles.line} />;
  if (!onRetry) return null;
  return (
    <Touchable onPress={onRetry} hitSlop={12} style={[styles.line, styles.retry]}>
      <AppText look="text" strong variant="BlueBase">
        {strings.tryAgain}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { marginVertical: height(16) },
  retry: { alignSelf: 'center' },
});
