import { type ReactNode, useEffect, useReducer, useState } from 'react';
import { AccessibilityInfo, type PointerEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAfter } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { Page } from '@/ui-kit/pages/PageRow';
import { clipped } from '@/ui-kit/view/clipped';
import { Touchable } from '@/ui-kit/view/Touchable';
import { BANNER_ROOM, SMALLER, useBannerSizes } from './banner-sizes';

const refuse = (event: Event) => event.preventDefault();

/** A mouse would take a picture along in a browser, instead of turning the row. */
function keepPictures(row: View | null) {
  const element = row as unknown as Partial<HTMLElement> | null;
  element?.addEventListener?.('dragstart', refuse);
}

interface BannerCarouselProps<Item> {
  items: Item[];
  idOf: (item: Item) => string;
  renderItem: (item: Item) => ReactNode;
  /** Moves on by itself, unless a card has the pointer or the focus. */
  isPlaying: boolean;
  /** Set while the row follows a finger or a mouse: cards take no taps then. */
  isDragged: SharedValue<boolean>;
  /** How high it is. */
  room?: number;
}

/** One card in the middle with its neighbours peeking in, in the direction of reading. After the last comes the first. */
export function BannerCarousel<Item>(props: BannerCarouselProps<Item>) {
  const { items, idOf, renderItem, isPlaying, isDragged, room = BANNER_ROOM } = props;
  const { card, step, reach } = useBannerSizes();
  const { hasAttention, watched } = useAttention();
  const [hasTurnedByTap, setHasTurnedByTap] = useState(false);
  const { place, turnTo, itemAt } = useEndlessRow(items, idOf);
  const isAlone = items.length === 1;
  const { position, swipe } = useEndlessTurn({
    place,
    step,
    isDragged,
    isPlaying: isPlaying && !isAlone && !hasAttention,
    onTurn(next) {
      setHasTurnedByTap(false);
      turnTo(next);
    },
  });
  const beside = isAlone ? 0 : reach;
  const places = Array.from({ length: 2 * beside + 1 }, (_, index) => place - beside + index);
  return (
    <GestureHandlerRootView style={[styles.row, { height: room }]}>
      <GestureDetector gesture={swipe.enabled(!isAlone)} touchAction="pan-y">
        <View ref={keepPictures} collapsable={false} {...watched} style={styles.row}>
          {places.map((at) => (
            <Place key={`${at} ${idOf(itemAt(at))}`} {...{ at, position, step, card }}>
              <Page isActive={at === place} takesFocus={hasTurnedByTap} isWide>
                <View style={styles.middle}>{renderItem(itemAt(at))}</View>
              </Page>
              {Math.abs(at - place) === 1 ? (
                <Touchable
                  aria-label={at > place ? strings.next : strings.previous}
                  style={StyleSheet.absoluteFill}
                  onPress={() => {
                    if (isDragged.get()) return;
                    setHasTurnedByTap(true);
                    turnTo(at);
                  }}
                />
              ) : null}
            </Place>
          ))}
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

interface PlaceProps {
  at: number;
  /** The place that is in the middle of the row. */
  position: SharedValue<number>;
  step: { first: number; further: number };
  card: number;
  children: ReactNode;
}

function Place({ at, position, step: { first, further }, card, children }: PlaceProps) {
  const side = useRtl() ? -1 : 1;
  const moved = useAnimatedStyle(() => {
    const away = at - position.get();
    const far = first + further;
    const x = interpolate(away, [-2, -1, 0, 1, 2], [-far, -first, 0, first, far]);
    const scale = interpolate(Math.abs(away), [0, 1], [1, SMALLER], 'clamp');
    return { transform: [{ translateX: side * x }, { scale }] };
  }, [at, side, first, further]);
  return (
    <Animated.View style={[styles.place, { width: card, marginLeft: -card / 2 }, moved]}>
      {children}
    </Animated.View>
  );
}

/**
 * Places in a row without ends, numbered from 0 in both directions, that the items fill again and again. The item in
 * view stays there when the list changes, as when more of it has been loaded.
 */
function useEndlessRow<Item>(items: Item[], idOf: (item: Item) => string) {
  const [row, setRow] = useState({ place: 0, start: 0, shown: items[0] && idOf(items[0]) });
  const indexAt = (at: number, start: number) =>
    (((at - start) % items.length) + items.length) % items.length;

  const { place, start, shown } = row;
  const current = items[indexAt(place, start)];
  if (current && idOf(current) !== shown) {
    const index = items.findIndex((item) => idOf(item) === shown);
    setRow(index < 0 ? { ...row, shown: idOf(current) } : { ...row, start: place - index });
  }
  const itemAt = (at: number) => items[indexAt(at, start)]!;
  return {
    place,
    itemAt,
    turnTo: (next: number) => setRow({ place: next, start, shown: idOf(itemAt(next)) }),
  };
}

const turning = { duration: 1100, easing: Easing.out(Easing.cubic) };
/** Long enough to read a card, its arrival included. */
const STAY = 6000;
/** A mouse that lets go still clicks after that. */
const CLICK = 50;

interface EndlessTurn {
  /** The place in the middle. */
  place: number;
  step: { first: number };
  isPlaying: boolean;
  isDragged: SharedValue<boolean>;
  onTurn: (place: number) => void;
}

/** Turns a row by itself and by hand, one place at a time. `position` says what is in the middle on the way. */
function useEndlessTurn({ place, step: { first }, isPlaying, isDragged, onTurn }: EndlessTurn) {
  const forward = useRtl() ? 1 : -1;
  const position = useSharedValue(place);
  const grabbed = useSharedValue(place);
  const drags = useSharedValue(0);
  const [released, release] = useReducer((times: number) => times + 1, 0);
  useEffect(() => position.set(withTiming(place, turning)), [position, place, released]);

  const goOn = () => {
    if (!isDragged.get()) onTurn(place + 1);
  };
  useAfter(isPlaying ? STAY : undefined, goOn, [place, released]);

  const letGo = (steps: number) => {
    if (steps) onTurn(place + steps);
    release();
    const last = drags.get();
    // By then another drag may have begun, which must not end in a tap either.
    setTimeout(() => {
      if (drags.get() === last) isDragged.set(false);
    }, CLICK);
  };
  const swipe = Gesture.Pan()
    // A scroll of the page may begin on a card.
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(() => {
      isDragged.set(true);
      drags.set(drags.get() + 1);
      grabbed.set(position.get());
    })
    .onUpdate(({ translationX }) => {
      const wanted = grabbed.get() + (forward * translationX) / first;
      position.set(Math.min(Math.max(wanted, place - 1), place + 1));
    })
    .onEnd(({ velocityX }, isDone) => {
      const thrown = isDone ? position.get() - place + (forward * velocityX * 0.2) / first : 0;
      // A third of the way is enough to turn.
      scheduleOnRN(letGo, Math.sign(thrown) * Math.min(Math.floor(Math.abs(thrown) + 2 / 3), 1));
    });
  return { position, swipe };
}

/** Browsers don't tell; there the focus does. */
function useScreenReader() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (!isPhoneApp) return undefined;
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn, () => {});
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => changes.remove();
  }, []);
  return isOn;
}

/** Whether a view has the pointer, the focus or a screen reader: it should then stay where it is. */
function useAttention() {
  const isHeard = useScreenReader();
  const [isPointedAt, setIsPointedAt] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // A finger is gone once it has let go.
  const point = (isThere: boolean) => (event: PointerEvent) => {
    if (event.nativeEvent.pointerType === 'mouse') setIsPointedAt(isThere);
  };
  return {
    hasAttention: isHeard || isPointedAt || isFocused,
    watched: {
      onPointerEnter: point(true),
      onPointerLeave: point(false),
      onFocus({ target }: { target: unknown }) {
        // A mouse leaves the focus behind where it has pressed.
        if ((target as Partial<Element>).matches?.(':focus-visible')) setIsFocused(true);
      },
      onBlur: () => setIsFocused(false),
    },
  };
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, alignSelf: 'stretch', ...clipped },
  place: { position: 'absolute', top: 0, bottom: 0, left: '50%' },
  middle: { flex: 1, justifyContent: 'center' },
});
