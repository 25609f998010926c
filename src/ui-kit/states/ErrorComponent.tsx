import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';

const informationMark =
  '<svg width="24" height="24" viewBox="0 0 24 24" stroke="#DB1818" stroke-width="1.2" stroke-linecap="round"><path fill="none" d="M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM12 11v5M11.9 8h.2"/></svg>';

/** Replaces content that couldn't be loaded. */
export function ErrorComponent({ message }: { message: string }) {
  return (
    <LiveView role="alert" style={styles.column}>
      <AppIcon icon={informationMark} size={100} />
      <AppText
        accessibilityRole="header"
        aria-level={1}
        look="body"
        strong
        textAlign="center"
        style={styles.message}
      >
        {message}
      </AppText>
    </LiveView>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  message: { marginTop: down.edge, marginHorizontal: across.far },
});
