import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Modal, type View } from 'react-native';
import { type BackHandler, makeBackHandlers } from '@/platform/back';
import { isIos } from '@/platform/device';
import { TopLayer } from '@/platform/top-layer/TopLayer.native';
import { PresenterContext, useModalTurn } from './modal-turn';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { useIsPlaceInFront } from './use-place';
import { WindowContext } from './window-context';

export interface SheetWindowProps {
  /** The phone's back key, Escape and the browser's back button, unless a sheet in the window answers them. */
  onRequestClose: () => void;
  /** What a screen reader calls it; the first heading, or else the first text, when there is none. */
  name?: string;
  children: ReactNode;
}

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
 * away; only the phone is told to hide it. iOS does so at once, Android when it puts the covered screen aside. Where an
 * iPhone would show no further window of its own, this one lies in the top layer.
 */
export function SheetWindow({ onRequestClose, name, children }: SheetWindowProps) {
  const isInFront = useIsPlaceInFront();
  useCountedWindow(isInFront);
  const [back] = useState(makeBackPresses);
  const system = useRef<View>(null);
  const { place, hasTurn, presenter } = useModalTurn(isInFront);
  const isShown = isInFront && hasTurn;
  useEffect(() => system.current?.setNativeProps({ visible: isShown } as object), [isShown, place]);

  // A window drawn outside that screen would stay on Android and take all touches.
  const host = use(NavigationContext);
  const [isOfHost] = useState(() => host?.isFocused() ?? false);
  if (!place || (!isInFront && !isIos && !isOfHost)) return null;

  const contents = (
    <PresenterContext value={presenter}>
      <WindowContext value={{ isInFront, onBackPress: back.onBackPress }}>{children}</WindowContext>
    </PresenterContext>
  );
  if (place === 'top-layer') return <TopLayer isShown={isInFront}>{contents}</TopLayer>;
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
      {contents}
    </Modal>
  );
}
