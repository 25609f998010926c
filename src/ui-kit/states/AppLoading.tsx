import { StyleSheet, View } from 'react-native';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';

/** Fills a sheet or screen while its data are loading. */
export function AppLoading() {
  return (
    <View style={styles.frame}>
      <AppSpinner />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, justifyContent: 'center' } });
