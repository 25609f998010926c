import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import { type BackHandler, onBackPress } from '@/platform/back';
import { useDialogLayer } from './use-dialog';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { InSheetContext } from '@/foundation/sizing';
import { useIsPlaceInFront } from './use-place';
import { WindowContext } from './window-context';
import { type SheetWindowProps } from './SheetWindow.native';

function makeBackPresses() {
  let holdsSheet = false;
  return {
    holdsSheet: () => holdsSheet,
    onBackPress(handler: BackHandler) {
      holdsSheet = true;
      return onBackPress(handler);
    },
  };
}

/**
 * A transparent layer for one sheet, above the header, the tab bar and everything else. It belongs to the
 * screen over which it opened. While another screen is in front it is hidden, and keeps what was entered.
 */
export function SheetWindow({ onRequestClose, name, children }: SheetWindowProps) {
  const isInFront = useIsPlaceInFront();
  useCountedWindow(isInFront);
  const [back] = useState(makeBackPresses);
  const layer = useRef<View>(null);
  useDialogLayer(layer, { isInFront, name, isWindow: true });

  const onBack = useEffectEvent(() => {
    if (isInFront) onRequestClose();
    return isInFront;
  });
  // The sheets inside were added before, and one of them answers the back key.
  useEffect(() => (back.holdsSheet() ? undefined : onBackPress(() => onBack())), [back]);

  return createPortal(
    <View ref={layer} style={[styles.window, !isInFront && styles.hidden]}>
      <WindowContext value={{ isInFront, onBackPress: back.onBackPress }}>
        <InSheetContext value={false}>{children}</InSheetContext>
      </WindowContext>
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  // Only the browser's own styles know a fixed position and hiding.
  window: { ...StyleSheet.absoluteFill, position: 'fixed' as 'absolute', zIndex: 9999 },
  // Parts that were faded in make themselves visible again, so the whole window also goes behind the app.
  hidden: { visibility: 'hidden', contentVisibility: 'hidden', zIndex: -1 } as object,
});
