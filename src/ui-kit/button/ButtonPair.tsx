import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { ActionButton } from './ActionButton';
import { Row } from '@/ui-kit/view/Row';

type Button = ComponentProps<typeof ActionButton>;

/** Two buttons side by side. Both look secondary, unless they have a `kind` of their own. */
export const ButtonPair = ({ first, second }: { first: Button; second: Button }) => (
  <Row style={styles.row}>
    <ActionButton kind="secondary" {...first} btnStyle={styles.half} />
    <ActionButton kind="secondary" {...second} btnStyle={styles.half} />
  </Row>
);

const styles = StyleSheet.create({ row: { gap: across.near }, half: { flex: 1 } });
