import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useRtl } from '@/foundation/language';
import { Row } from '@/ui-kit/view/Row';
import { type SidewaysRowProps } from './sideways-row-props';

/** A row that scrolls sideways and begins at the reading start. */
export function SidewaysRow({ contentContainerStyle, children }: SidewaysRowProps) {
  // The browser begins at the right by itself where the text does; the row inside mirrors itself as everywhere.
  const outside = { dir: useRtl() ? 'rtl' : 'ltr' };
  const inside = { dir: 'ltr' };
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row} {...outside}>
      <View {...inside}>
        <Row style={contentContainerStyle}>{children}</Row>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { flexGrow: 0 } });
