import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';

/** Apple's mark stands in a box of its own wherever others have their colours. */
export function ApplePayBox({ children }: { children: ReactNode }) {
  return <View style={styles.box}>{children}</View>;
}

const styles = StyleSheet.create({
  box: {
    width: width(40),
    height: height(20),
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#0A1326',
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
