import { useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { CallCard } from './CallCard';
import { ringing } from './ringing';

/** Draws the call that rings above everything else, notices included. */
export function SystemCallHost() {
  const [call] = useSyncExternalStore(ringing.watch, ringing.get, ringing.get);
  if (!call) return null;
  return createPortal(
    <View style={styles.host}>
      <CallCard key={call.id} call={call} />
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  host: {
    // Only the browser's own styles know a fixed position.
    position: 'fixed' as 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10_001,
    alignItems: 'center',
    padding: 12,
    pointerEvents: 'box-none',
  },
});
