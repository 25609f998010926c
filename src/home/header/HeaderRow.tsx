import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { Row } from '@/ui-kit/view/Row';

/** Stands still above the home. */
export const HeaderRow = ({ children }: { children: ReactNode }) => (
  <Row alignItems="center" justifyContent="space-between" variant="WhiteBase" style={styles.header}>
    {children}
  </Row>
);

const styles = StyleSheet.create({
  header: {
    // The same whatever stands in it.
    height: height(64),
    paddingTop: down.tight,
    gap: across.close,
    paddingHorizontal: across.edge,
    zIndex: 1,
  },
});
