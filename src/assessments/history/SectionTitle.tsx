import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface SectionTitleProps {
  title: string;
  /** What stands below is being read again. */
  isRefetching?: boolean;
  /** At the reading end. */
  children?: ReactNode;
}

/** Above each part of a result. */
export const SectionTitle = ({ title, isRefetching = false, children }: SectionTitleProps) => (
  <Row alignItems="center" style={styles.row}>
    <AppText accessibilityRole="header" look="text" strong style={styles.title}>
      {title}
    </AppText>
    {isRefetching ? <AppSpinner size={18} /> : null}
    <View style={styles.rest} />
    {children}
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: across.tight },
  title: { flexShrink: 1 },
  rest: { flexGrow: 1 },
});
