import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { across, corner, down, lift, TOUCH } from '@/foundation/look';
import { height, isIpad, width } from '@/foundation/sizing';
import { type ColorName } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { FadeIn } from '@/platform/motion';
import { useLiveWindow } from '@/platform/window';
import { focusWithin } from '@/ui-kit/pages/focus-within';
import { Backdrop } from '@/ui-kit/sheets/Backdrop';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

type Place = { top?: number; bottom?: number; left?: number; right?: number };

const ChooseContext = createContext((action: () => void) => action());

interface MenuProps {
  /** The name of the button, for screen readers. */
  label: string;
  /** What the button looks like. */
  button: ReactNode;
  /** The style of the button. */
  style?: StyleProp<ViewStyle>;
  /** A `MenuItem` each. */
  children: ReactNode;
}

/** A button with a small menu, which opens on the side where there is room. */
export function Menu({ label, button, style, children }: MenuProps) {
  const window = useLiveWindow();
  const trigger = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  const chosen = useRef<() => void>(undefined);

  const open = () =>
    trigger.current?.measureInWindow((x, y, triggerWidth, triggerHeight) => {
      const gap = height(8);
      const right = window.width - x - triggerWidth;
      const isLow = y + triggerHeight / 2 > window.height * 0.7;
      setPlace({
        ...(x < right ? { left: x } : { right }),
        ...(isLow ? { bottom: window.height - y + gap } : { top: y + triggerHeight + gap }),
      });
    });
  const close = () => setPlace(undefined);

  // The chosen item may open a window, and phones only show one at a time.
  useEffect(() => {
    if (place) return;
    const action = chosen.current;
    chosen.current = undefined;
    action?.();
  }, [place]);
  const choose = (action: () => void) => {
    chosen.current = action;
    close();
  };

  return (
    <>
      <Touchable
        ref={trigger}
        aria-label={label}
        aria-haspopup="menu"
        aria-expanded={!!place}
        activeOpacity={0.7}
        hitSlop={8}
        onPress={open}
        style={style}
      >
        {button}
      </Touchable>
      {place ? (
        // In a window of its own, so that a tap anywhere else closes the menu.
        <SheetWindow name={label} onRequestClose={close}>
          <Backdrop onPress={close} />
          <ChooseContext value={choose}>
            <OpenMenu place={place}>{children}</OpenMenu>
          </ChooseContext>
        </SheetWindow>
      ) : null}
    </>
  );
}

function OpenMenu({ place, children }: { place: Place; children: ReactNode }) {
  const menu = useRef<View>(null);
  // From there the arrow keys lead on.
  useEffect(() => focusWithin(menu.current), []);
  return (
    <FadeIn duration={150} style={[styles.menu, place]}>
      <View ref={menu} collapsable={false} accessibilityRole="menu">
        {children}
      </View>
    </FadeIn>
  );
}

interface MenuItemProps {
  label: string;
  /** Called once the menu has closed. */
  onPress: () => void;
  /** Stands before the label. */
  icon?: ReactNode;
  variant?: ColorName;
  /** This is the current choice. */
  isChosen?: boolean;
  isDisabled?: boolean;
}

export function MenuItem(props: MenuItemProps) {
  const { label, onPress, icon, variant, isChosen = false, isDisabled = false } = props;
  const choose = use(ChooseContext);
  return (
    <Touchable
      accessibilityRole="menuitem"
      // Phones know only the second one.
      aria-current={isChosen || undefined}
      aria-selected={(isPhoneApp && isChosen) || undefined}
      disabled={isDisabled}
      activeOpacity={0.7}
      onPress={() => choose(onPress)}
      style={styles.item}
    >
      <Row
        alignItems="center"
        variant={isChosen ? 'Gray02' : undefined}
        style={[styles.row, isDisabled && styles.disabled]}
      >
        {icon}
        <AppText look="body" variant={variant}>
          {label}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    minWidth: width(180),
    maxWidth: width(320),
    paddingVertical: down.tight,
    borderRadius: corner.field,
    backgroundColor: 'white',
    ...lift.menu,
  },
  item: { borderRadius: corner.field, outlineOffset: -4 },
  row: {
    minHeight: Math.max(TOUCH, height(44) * (isIpad ? 1.15 : 1)),
    width: '100%',
    paddingHorizontal: across.edge,
    gap: 16,
  },
  disabled: { opacity: 0.4 },
});
