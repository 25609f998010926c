import { StyleSheet } from 'react-native';
import { AppText } from '@/ui-kit/text/AppText';
import { rowProps } from './use-wheel-input';
import { ROW_HEIGHT } from './wheel-size';

interface WheelRowsProps {
  id: string;
  items: readonly (string | number)[];
  count: number;
}

/** Apart from the wheel, so that turning it draws none of its rows again. */
export function WheelRows({ id, items, count }: WheelRowsProps) {
  return items.slice(0, count).map((item, row) => (
    <AppText
      key={item}
      {...rowProps(id, row)}
      look="body"
      textAlign="center"
      numberOfLines={1}
      style={styles.row}
    >
      {item}
    </AppText>
  ));
}

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    lineHeight: ROW_HEIGHT,
    userSelect: 'none',
    // Fingers leave a wheel in a browser on a whole row.
    ...({ scrollSnapAlign: 'center' } as object),
  },
});
