import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { Page } from '@/ui-kit/pages/PageRow';
import { clipped } from '@/ui-kit/view/clipped';
import { Touchable } from '@/ui-kit/view/Touchable';
import { BANNER_ROOM, SMALLER, useBannerSizes } from './banner-sizes';
import { useAttention } from './use-attention';
import { useEndlessRow } from './use-endless-row';
import { useEndlessTurn } from './use-endless-turn';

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
  /** Moves on by itself, as long as nobody is about to press a card. */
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
  /** Of the row: the place in the middle. */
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

const styles = StyleSheet.create({
  row: { flexGrow: 1, alignSelf: 'stretch', ...clipped },
  place: { position: 'absolute', top: 0, bottom: 0, left: '50%' },
  middle: { flex: 1, justifyContent: 'center' },
});
