import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { Modal, type View } from 'react-native';
import { type BackHandler, makeBackHandlers } from '@/platform/back';
import { isIos } from '@/platform/device';
import { type SheetWindowProps } from './SheetWindow';
import { useCountedWindow } from './open-windows';
import { useIsPlaceInFront } from './use-place';
import { WindowContext } from './window-context';

function makeBackPresses() {
  const sheets = makeBackHandlers();
  let holdsSheet = false;
  return {
    /** A sheet that is on its way out already lets nothing through to the screen. */
    press: (close: () => void) => (holdsSheet ? void sheets.press() : close()),
    onBackPress(handler: BackHandler) {
      holdsSheet = true;
      return sheets.add(handler);
    },
  };
}

/**
 * A window of the system, which alone hears the back key. To React it stays visible, or it would throw its contents
 * away; only the phone is told to hide it. iOS does so at once, Android when it puts the covered screen aside.
 */
export function SheetWindow({ onRequestClose, name, children }: SheetWindowProps) {
  const isInFront = useIsPlaceInFront();
  useCountedWindow(isInFront);
  const [back] = useState(makeBackPresses);
  const system = useRef<View>(null);
  useEffect(() => system.current?.setNativeProps({ visible: isInFront } as object), [isInFront]);

  // A window drawn outside that screen would stay on Android and take all touches.
  const host = use(NavigationContext);
  const [isOfHost] = useState(() => host?.isFocused() ?? false);
  if (!isInFront && !isIos && !isOfHost) return null;

  return (
    <Modal
      ref={system as never}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape-left', 'landscape-right']}
      accessibilityLabel={name}
      onRequestClose={() => back.press(onRequestClose)}
    >
      <WindowContext value={{ isInFront, onBackPress: back.onBackPress }}>{children}</WindowContext>
    </Modal>
  );
}
