import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { getBigModalKeyboardVerticalOffset } from '@/foundation/sizing';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { HEADER_HEIGHT } from './header-height';
import { useFitsFieldAndButton, useIsLow } from './use-is-low';

interface PageLayoutProps {
  children: ReactNode;
  footer: ReactNode;
  /** The page has one field. Above a large keyboard its button is worth more than the heading. */
  hasOneField?: boolean;
}

/**
 * The contents of a page scroll if the keyboard leaves little room. The footer stays in sight, unless it
 * would take the room of the contents.
 */
export function PageLayout({ children, footer, hasOneField = false }: PageLayoutProps) {
  const isLow = useIsLow();
  const fits = useFitsFieldAndButton();
  return (
    <AppKeyboardAvoiding
      keyboardVerticalOffset={getBigModalKeyboardVerticalOffset(0) + HEADER_HEIGHT}
      enabledScrollDown={hasOneField && isLow && fits}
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
