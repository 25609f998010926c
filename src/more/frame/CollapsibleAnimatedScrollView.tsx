import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { useNoLoginUser } from '@/foundation/here';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { HEADER_HEIGHT, TAB_BAR_HEIGHT, useCollapsibleTabView } from './collapsing';

interface CollapsibleAnimatedScrollViewProps {
  /** Of the page in the row of pages. */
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
      // The others are moved behind the patient's back: reported by them, the header would run back and forth.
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
      // What has the focus doesn't come to rest behind the bar of tabs, nor behind the card of a running session.
      style={[
        styles.list,
        { scrollPaddingTop: TAB_BAR_HEIGHT, scrollPaddingBottom: paddingBottom } as object,
      ]}
      contentContainerStyle={{
        // What the first row says above itself, such as "copied", isn't hidden by the bar.
        paddingTop: HEADER_HEIGHT + (isGuest ? height(30) : TAB_BAR_HEIGHT + down.edge),
        paddingBottom,
        // However short the page is, the header can go.
        minHeight: viewport && viewport + HEADER_HEIGHT,
      }}
    >
      {children}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
