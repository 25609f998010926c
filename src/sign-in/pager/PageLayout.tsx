import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBigModalKeyboardVerticalOffset, height, width } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { HEADER_HEIGHT } from './header-height';

/** The contents of a page scroll when the keyboard leaves little room; what the page is left by stays in sight. */
export function PageLayout({ footer, children }: { footer: ReactNode; children: ReactNode }) {
  return (
    <AppKeyboardAvoiding
      behavior={isIos ? 'padding' : 'height'}
      keyboardVerticalOffset={getBigModalKeyboardVerticalOffset(0) + HEADER_HEIGHT}
      scrollViewProps={{ contentContainerStyle: styles.contents }}
      childAfterScrolling={<View style={styles.footer}>{footer}</View>}
    >
      {children}
    </AppKeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  contents: { paddingHorizontal: width(16), paddingTop: height(24), paddingBottom: height(16) },
  footer: { paddingHorizontal: width(16), paddingVertical: height(16) },
});
