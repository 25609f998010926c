import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { useNoLoginUser } from '@/foundation/here';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { HEADER_HEIGHT, TAB_BAR_HEIGHT, useCollapsibleTabView } from './collapsing';

interface CollapsibleAnimatedScrollViewProps {
  /** The place of this page in the row of pages. */
  index: number;
  children: ReactNode;
}

/** The list of one page of the menu. It begins below the header, which goes away with it. */
export function CollapsibleAnimatedScrollView({ index, children }: CollapsibleAnimatedScrollViewProps) {
  const { position, front, lists } = useCollapsibleTabView();
  const isGuest = useNoLoginUser();
  const paddingBottom = down.apart + useOngoingAppointmentHeight();
  const [viewport, setViewport] = useState(0);
  const onScroll = useAnimatedScrollHandler(
    ({ contentOffset }) => {
      // Lists out of view are moved to match this one. If they reported it, the header would run to and fro.
      if (front.get() === index) position.set(contentOffset.y);
    },
    [index],
  );
  return (
    <Animated.ScrollView
      ref={lists[index]}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setViewport(nativeEvent.layout.height)}
      // Keeps the row with the focus clear of the bar of tabs above and of a running session's card below.
      style={[
        styles.list,
        { scrollPaddingTop: TAB_BAR_HEIGHT, scrollPaddingBottom: paddingBottom } as object,
      ]}
      contentContainerStyle={{
        // The first row can say something above itself, such as "copied". The bar must not hide it.
        paddingTop: HEADER_HEIGHT + (isGuest ? height(30) : TAB_BAR_HEIGHT + down.edge),
        paddingBottom,
        // Even a short page can be scrolled far enough for the header to go.
        minHeight: viewport && viewport + HEADER_HEIGHT,
      }}
    >
      {children}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
