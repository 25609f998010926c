import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { getBigModalKeyboardVerticalOffset } from '@/foundation/sizing';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { HEADER_HEIGHT } from './header-height';
import { useIsLow } from './use-is-low';

/**
 * The contents of a page scroll if the keyboard leaves little room. The footer stays in sight, unless it
 * would take the room of the contents.
 */
export function PageLayout({ footer, children }: { footer: ReactNode; children: ReactNode }) {
  const isLow = useIsLow();
  return (
    <AppKeyboardAvoiding
      keyboardVerticalOffset={getBigModalKeyboardVerticalOffset(0) + HEADER_HEIGHT}
      scrollViewProps={{ contentContainerStyle: styles.contents }}
      childAfterScrolling={isLow ? null : <View style={[styles.footer, styles.below]}>{footer}</View>}
    >
      {children}
      {isLow ? <View style={styles.footer}>{footer}</View> : null}
    </AppKeyboardAvoiding>
  );
}

const styles = StyleSheet.create({
  contents: { paddingHorizontal: across.edge, paddingTop: down.apart, paddingBottom: down.edge },
  footer: { paddingVertical: down.edge },
  below: { paddingHorizontal: across.edge },
});
