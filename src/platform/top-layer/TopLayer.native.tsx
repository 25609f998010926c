import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useIsSystemSheetOpen } from './system-sheet';

interface TopLayerProps {
  isShown: boolean;
  children: ReactNode;
}

/** Draws above everything on iPhones, an open window of the system included. */
export function TopLayer({ isShown, children }: TopLayerProps) {
  const isSeen = !useIsSystemSheetOpen() && isShown;
  return (
    // A screen reader would be kept inside a layer that is out of sight.
    <FullWindowOverlay {...{ unstable_accessibilityContainerViewIsModal: isSeen }}>
      <View collapsable={false} style={[styles.layer, !isSeen && styles.hidden]}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  // Without room its sheets would lose their height.
  hidden: { opacity: 0, pointerEvents: 'none' },
});
