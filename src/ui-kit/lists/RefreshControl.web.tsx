import { cloneElement, useEffect, useEffectEvent, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { splitStyle } from './frame-style';
import { RefreshButton } from './RefreshButton';
import { type AppRefreshControlProps } from './refresh-types';
import { watchPulls } from './watch-pulls';

const STRIP = 56;
/** Long enough to be seen when the answer is there at once. */
const SHORTEST_SPIN = 600;
const BUTTON_STAYS = 4000;
const SETTLING = 'transform 250ms cubic-bezier(0.2, 0, 0, 1)';

const movesLittle = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Browsers have no pull to refresh inside a page, and a failed list has no other way to try again. The content comes
 * down under a finger or a pressed mouse; the wheel and the keyboard bring out a button in the same place.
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

  useEffect(() => {
    if (!isStarting) return;
    const timer = setTimeout(() => setIsStarting(false), SHORTEST_SPIN);
    return () => clearTimeout(timer);
  }, [isStarting]);

  useEffect(() => {
    if (!isCalled) return;
    const timer = setTimeout(() => setIsCalled(false), BUTTON_STAYS);
    return () => clearTimeout(timer);
  }, [isCalled]);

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
});
