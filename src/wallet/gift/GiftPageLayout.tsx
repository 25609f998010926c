import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { useKeyboardHeight } from '@/platform/keyboard';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';

interface GiftPageLayoutProps {
  /** Stays in sight below the form. */
  action: ReactNode;
  children: ReactNode;
}

/** A page of the gift form, for both the screen and the sheet. */
export function GiftPageLayout({ action, children }: GiftPageLayoutProps) {
  const { bottom } = useCustomInsets();
  // The keyboard covers the phone's own edge.
  const edge = useKeyboardHeight() > 0 ? 0 : bottom;
  return (
    <AppKeyboardAvoiding
      gestureHandler
      childAfterScrolling={<View style={[styles.action, { paddingBottom: edge + down.edge }]}>{action}</View>}
    >
      <View style={styles.form}>{children}</View>
    </AppKeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  action: { paddingHorizontal: across.edge, paddingTop: down.close, gap: down.close },
});
