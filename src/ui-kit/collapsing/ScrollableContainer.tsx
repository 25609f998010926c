import { type ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { useRtl } from '@/foundation/language';
import { useColors } from '@/foundation/theme';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { RefreshControl } from '@/ui-kit/lists/RefreshControl';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { PageScroller } from './PageScroller';
import { BACKDROP_LIFT, HEADER_HEIGHT, useCollapsingHeader } from './use-collapsing-header';
import { useRefreshRequest } from './use-refresh-request';

export interface ScrollableContainerProps {
  title: string;
  /** Shown at the other end of the title's line. */
  anotherTitle?: ReactNode;
  children?: ReactNode;
  /** A refresh is under way. */
  loading?: boolean;
  setRefetch?: (isAsked: boolean) => void;
  onRefetch?: () => void;
}

const BAR_HEIGHT = height(56);
/** The page begins under the bar: where their edges met between two pixels, white would shine through. */
const OVERLAP = 2;

/** A page under a tall header whose large title shrinks into a bar while the content scrolls over it. */
export function ScrollableContainer(props: ScrollableContainerProps) {
  const { title, anotherTitle, children, loading = false } = props;
  const { top } = useCustomInsets();
  const rtl = useRtl();
  const style = useStyle();
  const motion = useCollapsingHeader();
  const refresh = useRefreshRequest(props);
  usePageTitle(title);

  return (
    <View style={style.container}>
      <AppStatusBar barStyle="light-content" translucent />
      <View style={[style.page, { marginTop: top + BAR_HEIGHT - OVERLAP }]}>
        <Animated.View style={[style.scrollableArea, motion.backdrop]} />
        <PageScroller
          style={StyleSheet.absoluteFill}
          contentContainerStyle={style.content}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={motion.onScroll}
          refreshControl={
            refresh && (
              <RefreshControl
                refreshing={loading}
                onRefresh={refresh}
                tintColor="#fff"
                progressViewOffset={HEADER_HEIGHT}
              />
            )
          }
        >
          <View style={style.sheet}>{children}</View>
        </PageScroller>
      </View>
      <View style={[style.header, { height: top + BAR_HEIGHT, paddingTop: top }]}>
        <Animated.View style={[style.shade, motion.shade]} />
        <Row style={style.bar}>
          <BackComponent colorFont="#fff" />
        </Row>
        <Animated.View
          style={[style.headerTitle, { top }, rtl ? style.titleFromRight : style.titleFromLeft, motion.title]}
        >
          <AppText
            animated
            accessibilityRole="header"
            weight="500"
            variant="white"
            numberOfLines={1}
            style={motion.titleText as TextStyle}
          >
            {title}
          </AppText>
        </Animated.View>
        {anotherTitle ? (
          <Animated.View
            style={[style.headerTitle, { top }, rtl ? style.endLeft : style.endRight, motion.companion]}
          >
            {anotherTitle}
          </Animated.View>
        ) : null}
      </View>
    </View>
  );
}

const REACH = height(160);

/** Beside the back arrow; the large title, further out, stands at the page's margin. */
const titleStart = width(16) + height(40);

function useStyle() {
  const { BlueBase, white } = useColors();
  return StyleSheet.create({
    container: { flex: 1, backgroundColor: white },
    page: { flex: 1, overflow: 'hidden' },
    header: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      justifyContent: 'center',
      backgroundColor: BlueBase,
    },
    bar: { paddingHorizontal: across.edge },
    headerTitle: { position: 'absolute', height: BAR_HEIGHT, justifyContent: 'center' },
    titleFromRight: { right: titleStart, left: titleStart },
    titleFromLeft: { left: titleStart, right: titleStart },
    endLeft: { left: width(16) },
    endRight: { right: width(16) },
    scrollableArea: {
      position: 'absolute',
      // Reaches behind the bar and behind the sheet, so that a pulled page opens no gap.
      top: BACKDROP_LIFT - REACH,
      left: 0,
      right: 0,
      height: REACH + HEADER_HEIGHT + REACH,
      backgroundColor: BlueBase,
    },
    content: { flexGrow: 1, paddingTop: OVERLAP + HEADER_HEIGHT },
    sheet: {
      flexGrow: 1,
      paddingTop: down.apart,
      backgroundColor: 'white',
      borderTopLeftRadius: width(16),
      borderTopRightRadius: width(16),
    },
    shade: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: -1,
      height: 1,
      backgroundColor: 'rgba(10,19,38,0.12)',
    },
  });
}
