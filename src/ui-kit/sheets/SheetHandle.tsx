import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';

export const SHEET_HANDLE = height(25);

/** The strip at the top of a sheet, with a bar that shows that it can be dragged. */
export function SheetHandle() {
  return (
    <View style={styles.strip}>
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: SHEET_HANDLE, alignItems: 'center', justifyContent: 'center' },
  bar: { width: width(48), height: height(5), borderRadius: height(5), backgroundColor: '#CACDD3' },
});
