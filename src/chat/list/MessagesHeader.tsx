import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  FadeIn,
  FadeOut,
  interpolate,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { encryptedIcon, fixedMessageIcon } from '@/chat-messages/icons';
import { type ListPlace, type ScrollWatcher } from '@/chat-messages/list';
import { useChatContext } from '@/chat/chat-context';
import { across, down } from '@/foundation/look';
import { height, useHeight, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { textOf } from '@/server/app-types';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { atRest, follow, isBeyond, restOf, showsNotices } from './bar-drag';

interface MessagesHeaderProps extends Pick<HeaderBar, 'position' | 'rowHeight'> {
  setShow: (show: boolean) => void;
}

/** Says that the chat is encrypted. In the chat of a program a second page welcomes the patient to it. */
export function MessagesHeader({ position, rowHeight, setShow }: MessagesHeaderProps) {
  const program = useChatContext().appointment.program;
  const { WhiteBase, Gray03 } = useColors();
  const pages = useRef<Animated.ScrollView>(null);
  const scrolled = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y));

  const boxStyle = useAnimatedStyle(() => ({
    height: rowHeight.get(),
    transform: [{ translateY: -position.get() - 1 }],
    // Once the bar is out of sight, the keyboard can't reach it either.
    ...({ visibility: position.get() < rowHeight.get() ? 'visible' : 'hidden' } as ViewStyle),
  }));
  const pageStyle = useAnimatedStyle(() => ({ minHeight: rowHeight.get() }));
  const measureRow = useHeight((next) => rowHeight.set(withTiming(next)));
  const turnPage = () =>
    scrolled.get() > height(60)
      ? pages.current?.scrollTo({ y: 0, animated: true })
      : pages.current?.scrollToEnd({ animated: true });

  return (
    <Animated.View
      entering={FadeIn.delay(200)}
      exiting={FadeOut.duration(700)}
      pointerEvents="box-none"
      style={styles.layer}
    >
      <Animated.View
        style={[styles.box, { backgroundColor: WhiteBase, borderBottomColor: Gray03 }, boxStyle]}
      >
        <Row alignItems="center" style={styles.row}>
          {program ? (
            <Pressable
              accessibilityRole="button"
              aria-label={strings.pinnedMessage}
              hitSlop={10}
              onPress={turnPage}
              style={styles.marks}
            >
              <PageMark scrolled={scrolled} rowHeight={rowHeight} opacity={[1, 0.4]} />
              <PageMark scrolled={scrolled} rowHeight={rowHeight} opacity={[0.4, 1]} />
            </Pressable>
          ) : (
            <View style={styles.marks}>
              <PageMark scrolled={scrolled} rowHeight={rowHeight} opacity={[1, 0.4]} />
            </View>
          )}
          <Animated.ScrollView
            ref={pages}
            pagingEnabled
            bounces={false}
            scrollEnabled={Boolean(program)}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            onScroll={onScroll}
            scrollEventThrottle={16}
            style={styles.pages}
          >
            <Animated.View style={[styles.page, pageStyle]}>
              <Row alignItems="center" style={styles.notice} onLayout={measureRow}>
                <AppText look="note" style={styles.text}>
                  {strings.OurMessagesAreEncrypted}
                </AppText>
                <Touchable activeOpacity={0.7} hitSlop={8} onPress={() => setShow(false)}>
                  <AppText look="note" strong variant="BlueBase">
                    {strings.close}
                  </AppText>
                </Touchable>
                <AppIcon icon={encryptedIcon} size={20} />
              </Row>
            </Animated.View>
            {program ? (
              <Animated.View style={[styles.page, pageStyle]}>
                <Row alignItems="center" style={styles.notice}>
                  <AppText look="note" numberOfLines={3} style={styles.text}>
                    {`${strings.pinnedMessage}\n${strings.welcomeToMessage} ${textOf(program.name)}`}
                  </AppText>
                  <AppIcon icon={fixedMessageIcon} size={20} />
                </Row>
              </Animated.View>
            ) : null}
          </Animated.ScrollView>
        </Row>
      </Animated.View>
    </Animated.View>
  );
}

interface PageMarkProps {
  scrolled: SharedValue<number>;
  rowHeight: SharedValue<number>;
  /** On the first page, and on the second. */
  opacity: [number, number];
}

function PageMark({ scrolled, rowHeight, opacity }: PageMarkProps) {
  const { BlueBase } = useColors();
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrolled.get(), [0, rowHeight.get()], opacity, Extrapolation.CLAMP),
  }));
  return <Animated.View style={[styles.mark, { backgroundColor: BlueBase }, style]} />;
}

/** With this many messages the notices above the oldest one may be out of sight. */
const MANY = 8;

/** The bar above the messages, until the patient closes it. The next opening of the chat shows it again. */
export function MessagesHeaderContainer(bar: Pick<HeaderBar, 'position' | 'rowHeight'>) {
  const [show, setShow] = useState(true);
  const { messages } = useChatContext();
  const stored = messages.filter(({ key }) => key).length;
  return show && stored >= MANY ? <MessagesHeader {...bar} setShow={setShow} /> : null;
}

/** Moves the bar above the messages as they are scrolled, without drawing anything again. */
export function useHeaderBar() {
  /** How far it is pushed up: from 0 to its whole height. */
  const position = useSharedValue(0);
  const rowHeight = useSharedValue(height(83));
  /** The height of the notices above the oldest message. */
  const edge = useSharedValue(0);
  const drag = useSharedValue(atRest);
  const place = useSharedValue<ListPlace>({ y: 0, visible: 0, content: 0 });

  // The list attaches it once.
  const [watcher] = useState<ScrollWatcher>(() => ({
    begin: ({ y }: ListPlace) => {
      'worklet';
      drag.set({ ...atRest, noScroll: drag.get().noScroll, prevY: y, prevValue: position.get() });
    },
    move: (next: ListPlace) => {
      'worklet';
      place.set(next);
      if (isBeyond(next) || drag.get().noScroll) return;
      const moved = follow(drag.get(), next, { rowHeight: rowHeight.get(), edge: edge.get() });
      drag.set(moved.drag);
      position.set(moved.position);
    },
    end: () => {
      'worklet';
      position.set(withTiming(restOf(drag.get(), position.get(), rowHeight.get())));
    },
    glide: (begin: ListPlace) => {
      'worklet';
      drag.set({ ...drag.get(), noScroll: isBeyond(begin) });
    },
    rest: () => {
      'worklet';
      drag.set({ ...drag.get(), noScroll: false });
    },
    settle: ({ visible, content }) => {
      'worklet';
      place.set({ ...place.get(), visible, content });
      if (showsNotices(place.get(), edge.get())) position.set(rowHeight.get());
    },
  }));

  const setEdge = (noticesHeight: number) => {
    edge.set(noticesHeight);
    if (showsNotices(place.get(), noticesHeight)) position.set(rowHeight.get());
  };
  return { position, rowHeight, setEdge, watcher };
}

type HeaderBar = ReturnType<typeof useHeaderBar>;

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  box: { overflow: 'hidden', borderBottomWidth: 1 },
  row: { flex: 1, paddingHorizontal: across.edge, gap: across.near },
  marks: { gap: down.tight, justifyContent: 'center' },
  mark: { width: width(2), height: height(20), borderRadius: 1 },
  pages: { flex: 1, alignSelf: 'stretch' },
  page: { justifyContent: 'center' },
  notice: { gap: across.near, paddingVertical: down.near },
  text: { flex: 1 },
});
