import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useIsSystemSheetOpen } from './system-sheet';

interface TopLayerProps {
  isShown: boolean;
  children: ReactNode;
}

/** Draws above everything on iPhones, even above an open window of the system. */
export function TopLayer({ isShown, children }: TopLayerProps) {
  const isSeen = !useIsSystemSheetOpen() && isShown;
  return (
    // While the layer is hidden it must not be modal, or a screen reader couldn't leave it.
    <FullWindowOverlay {...{ unstable_accessibilityContainerViewIsModal: isSeen }}>
      <View collapsable={false} style={[styles.layer, !isSeen && styles.hidden]}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  // The layer keeps its size while it is hidden, or its sheets would lose their height.
  hidden: { opacity: 0, pointerEvents: 'none' },
});
