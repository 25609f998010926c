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
  /** Room below the last row in points of the design, instead of the usual height. */
  room?: number;
  /** The next page waits for a connection. */
  isOffline?: boolean;
  /** Missing unless the next page couldn't be read. */
  onRetry?: () => void;
}

/** The height of all endings, so that the list doesn't jump when one appears. */
const LINE = 68;

/** Stands under the last row. Below it is room for what floats over the list. */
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
