import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';

interface GiftPageLayoutProps {
  /** Stays in sight below the form. */
  action: ReactNode;
  children: ReactNode;
}

/** A page of the gift form, on the screen and in the sheet alike. */
export function GiftPageLayout({ action, children }: GiftPageLayoutProps) {
  const { bottom } = useCustomInsets();
  const page = useRef<View>(null);
  // How far the keyboard covers the page depends on what stands above it.
  const [above, setAbove] = useState(0);
  return (
    <View
      ref={page}
      onLayout={() => page.current?.measureInWindow((_x, y) => setAbove(Math.max(0, y)))}
      style={styles.page}
    >
      <AppKeyboardAvoiding
        gestureHandler
        keyboardVerticalOffset={above}
        childAfterScrolling={
          <View style={[styles.action, { paddingBottom: Math.max(bottom, down.edge) }]}>{action}</View>
        }
      >
        <View style={styles.form}>{children}</View>
      </AppKeyboardAvoiding>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  action: { paddingHorizontal: across.edge, paddingTop: down.close, gap: down.close },
});
