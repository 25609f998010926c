import { cloneElement, useEffect, useEffectEvent, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle, Text } from 'react-native';
import { getFontStyle } from '@/foundation/constants';
import { useAfter } from '@/foundation/here';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type AppRefreshControlProps } from './refresh-types';
import { watchPulls } from './watch-pulls';

const STRIP = 56;
/** Milliseconds. Long enough to be seen even if the answer comes at once. */
const SHORTEST_SPIN = 600;
const BUTTON_STAYS = 4000;
const SETTLING = 'transform 250ms cubic-bezier(0.2, 0, 0, 1)';

const movesLittle = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Browsers have no pull to refresh within a page, and a failed list has no other way to try again. A finger
 * or a pressed mouse pulls the content down. The wheel and the keyboard open a button in the same place.
 */
export function RefreshControl(props: AppRefreshControlProps) {
  const { refreshing = false, onRefresh, enabled = true, inviting = false, progressViewOffset = 0 } = props;
  const frame = useRef<HTMLElement>(null);
  const strip = useRef<HTMLElement>(null);
  const [isStarting, setIsStarting] = useState(false);
  const [isCalled, setIsCalled] = useState(false);
  const canRefresh = enabled && Boolean(onRefresh);
  const isBusy = refreshing || isStarting;
  const staysOpen = canRefresh && inviting;
  const isOpen = canRefresh && (isBusy || isCalled);

  const place = (distance: number, isSettling: boolean) => {
    const content = frame.current?.lastElementChild;
    if (!(content instanceof HTMLElement) || !strip.current) return;
    content.style.transition = isSettling && !movesLittle() ? SETTLING : '';
    content.style.transform = distance ? `translateY(${distance}px)` : '';
    strip.current.style.opacity = String(staysOpen ? 1 : Math.min(1, distance / STRIP));
  };
  const refresh = () => {
    setIsStarting(true);
    setIsCalled(false);
    onRefresh?.();
  };

  const settle = useEffectEvent(() => place(isOpen && !staysOpen ? STRIP : 0, true));
  const pulled = useEffectEvent((distance: number) => place(distance, false));
  const released = useEffectEvent((distance: number) => {
    if (distance < STRIP || isBusy) {
      settle();
      return;
    }
    refresh();
    place(staysOpen ? 0 : STRIP, true);
  });

  useEffect(() => {
    settle();
  }, [isOpen, staysOpen]);

  useAfter(isStarting ? SHORTEST_SPIN : undefined, () => setIsStarting(false));
  useAfter(isCalled ? BUTTON_STAYS : undefined, () => setIsCalled(false));

  useEffect(() => {
    if (!canRefresh || !frame.current) return;
    return watchPulls(frame.current, {
      onPull: (distance) => pulled(distance),
      onRelease: (distance) => released(distance),
      onWheelBeyond: () => setIsCalled(true),
    });
  }, [canRefresh]);

  const placed = splitStyle(props.style);
  const content = props.children;
  return (
    <View ref={frame as Ref<never>} style={[styles.frame, placed.frame, staysOpen && styles.open]}>
      {canRefresh ? (
        <View
          ref={strip as Ref<never>}
          style={[styles.strip, { top: progressViewOffset }, !isOpen && !staysOpen && styles.closed]}
        >
          {isBusy ? (
            <AppSpinner size={24} color={props.tintColor as string} aria-label={strings.refresh} />
          ) : (
            <RefreshButton onPress={refresh} onFocusChange={setIsCalled} />
          )}
        </View>
      ) : null}
      {content ? cloneElement(content, { style: [content.props.style, placed.inside] }) : null}
    </View>
  );
}

/** The styles that place a scroll view among its neighbours, with the values that it has in its frame. */
const placing = {
  alignSelf: 'auto',
  bottom: 'auto',
  flex: undefined,
  flexBasis: 'auto',
  flexGrow: 1,
  flexShrink: 1,
  height: 'auto',
  left: 'auto',
  margin: 0,
  marginBottom: 0,
  marginEnd: 0,
  marginHorizontal: 0,
  marginLeft: 0,
  marginRight: 0,
  marginStart: 0,
  marginTop: 0,
  marginVertical: 0,
  maxHeight: 'none',
  maxWidth: 'none',
  minHeight: 0,
  minWidth: 0,
  position: 'relative',
  right: 'auto',
  top: 'auto',
  width: 'auto',
  zIndex: 0,
} as const;

/** The frame takes the scroll view's place. The scroll view keeps its looks, and fills the frame. */
function splitStyle(style: StyleProp<ViewStyle>) {
  const given = StyleSheet.flatten(style) ?? {};
  const names = (Object.keys(placing) as (keyof typeof placing)[]).filter((name) => name in given);
  return {
    frame: Object.fromEntries(names.map((name) => [name, given[name]])) as ViewStyle,
    inside: Object.fromEntries(names.map((name) => [name, placing[name]])) as ViewStyle,
  };
}

const refreshIcon =
  '<svg width="18" height="18" viewBox="0 0 24 24" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path fill="none" d="M20 5v5h-5M4 19v-5h5M5.1 9.5A7.5 7.5 0 0 1 17.6 6.7L20 10M18.9 14.5A7.5 7.5 0 0 1 6.4 17.3L4 14"/></svg>';

interface RefreshButtonProps {
  onPress: () => void;
  /** A focus by keyboard makes the button visible. */
  onFocusChange: (isFocused: boolean) => void;
}

/** Every list has this button, mostly hidden, so drawing it doesn't ask the store for anything. */
function RefreshButton({ onPress, onFocusChange }: RefreshButtonProps) {
  const { BlueBase, Blue03 } = useColors();
  return (
    <Touchable
      onPress={onPress}
      hitSlop={4}
      onFocus={(event) => {
        const target = event.target as unknown as Element;
        if (target.matches(':focus-visible')) onFocusChange(true);
      }}
      onBlur={() => onFocusChange(false)}
      style={[styles.button, { backgroundColor: Blue03 }]}
    >
      <View style={[styles.row, { flexDirection: strings.getLanguage() === 'ar' ? 'row-reverse' : 'row' }]}>
        <SvgMarkup xml={refreshIcon} stroke={BlueBase} />
        <Text style={[styles.text, getFontStyle('medium'), { color: BlueBase }]}>{strings.refresh}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  open: { paddingTop: STRIP },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: STRIP,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closed: { pointerEvents: 'none' },
  button: { height: 36, borderRadius: 18, paddingHorizontal: width(16), justifyContent: 'center' },
  row: { alignItems: 'center', gap: 8 },
  text: { fontSize: fontSize(15) },
});
