import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useRef, useState } from 'react';
import { Modal, type View } from 'react-native';
import { type BackHandler, makeBackHandlers } from '@/platform/back';
import { isIos } from '@/platform/device';
import { TopLayer } from '@/platform/top-layer/TopLayer.native';
import { PresenterContext, useModalTurn } from './modal-turn';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { InSheetContext } from '@/foundation/sizing';
import { StandingErrors } from '@/ui-kit/view/standing-errors';
import { useIsPlaceInFront } from './use-place';
import { WindowContext } from './window-context';

export interface SheetWindowProps {
  /** Called by the back key, Escape and the browser's back button, unless a sheet inside answers them. */
  onRequestClose: () => void;
  /** The window's name for screen readers. If missing, its first heading is used, or else its first text. */
  name?: string;
  children: ReactNode;
}

function makeBackPresses() {
  const sheets = makeBackHandlers();
  let holdsSheet = false;
  return {
    /** A sheet that is closing still keeps the back key from the screen. */
    press: (close: () => void) => (holdsSheet ? void sheets.press() : close()),
    onBackPress(handler: BackHandler) {
      holdsSheet = true;
      return sheets.add(handler);
    },
  };
}

/**
 * A window of the system, which is the only one to hear the back key. React always sees it as visible, or it
 * would remove the contents. Only the phone is told to hide it: iOS does that at once, Android when it puts
 * the covered screen aside. If an iPhone can't show another window, this one lies in the top layer.
 */
export function SheetWindow({ onRequestClose, name, children }: SheetWindowProps) {
  const [back] = useState(makeBackPresses);
  // Otherwise a button in here would have the phone say what is wrong below.
  const [errors] = useState(() => new Set<() => void>());
  const system = useRef<View>(null);
  const { isInFront, place, hasTurn, presenter } = useModalTurn(useIsPlaceInFront());
  useCountedWindow(isInFront);
  const isShown = isInFront && hasTurn;
  useEffect(() => {
    // Android opens a window anew at any word, even at "hide", once it has gone with its screen.
    if (isIos || isShown) system.current?.setNativeProps({ visible: isShown } as object);
  }, [isShown, place]);

  // On Android a window that was drawn outside this screen would stay, and take all touches.
  const host = use(NavigationContext);
  const [isOfHost] = useState(() => host?.isFocused() ?? false);
  if (!place || (!isInFront && !isIos && !isOfHost)) return null;

  const contents = (
    <PresenterContext value={presenter}>
      <WindowContext value={{ isInFront, onBackPress: back.onBackPress }}>
        <StandingErrors value={errors}>
          <InSheetContext value={false}>{children}</InSheetContext>
        </StandingErrors>
      </WindowContext>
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
