import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { useIsBigScreen } from '@/foundation/sizing';
import { Row } from '@/ui-kit/view/Row';

interface PlaceholderCardsProps {
  /** The number on a phone. A wide window has twice as many. */
  count: number;
  /** The outline of a card. */
  children: ReactNode;
}

/** Shown in a `PagedList` with `inColumns` until its cards are there. */
export function PlaceholderCards({ count, children }: PlaceholderCardsProps) {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.cards}>
      {Array.from({ length: isBigScreen ? 2 * count : count }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          {children}
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  cards: { flexWrap: 'wrap', gap: across.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
});
