/*
 * Draws a bar with a one-line title between an optional back button and a close button. It holds
 * no state and passes both presses on to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface HeaderProps {
  /** Whom the questions are about. */
  title: string;
  /** Missing where there is no way back. */
  onBack?: () => void;
  /**
   * Required, unlike `onBack`, so the close button is there even on a page without a way back.
   */
  onClose: () => void;
}

/** Back, whom it is about, and the way out. */
export const Header = ({ title, onBack, onClose }: HeaderProps) => (
  <Row alignItems="center" justifyContent="space-between" style={styles.header}>
    <View style={styles.end}>{onBack ? <BackComponent onPress={onBack} /> : null}</View>
    <AppText
      accessibilityRole="header"
      look="body"
      strong
      textAlign="center"
      numberOfLines={1}
      style={styles.title}
    >
      {title}
    </AppText>
    <View style={styles.end}>
      <AppPressableIcon type="close" onPress={onClose} />
    </View>
  </Row>
);

/**
 * Both ends have the same width and the left one is drawn even when empty, so the title stays
 * centred with or without a back button.
 */
const styles = StyleSheet.create({
  header: { paddingVertical: down.near, paddingHorizontal: across.edge, gap: across.close },
  end: { width: width(24), alignItems: 'center' },
  title: { flex: 1 },
});
