import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';

/** The strip at the top of a sheet with the bar that says: this can be dragged. */
export function SheetHandle() {
  return (
    <View style={styles.strip}>
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: height(25), alignItems: 'center', justifyContent: 'center' },
  bar: { width: width(48), height: height(5), borderRadius: height(5), backgroundColor: '#CACDD3' },
});
