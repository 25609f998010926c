import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as Scroller,
  StyleSheet,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { DownArrowSvg } from '@/ui-kit/icons/arrows';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { Touchable } from '@/ui-kit/view/Touchable';
import { ArticleText } from './ArticleText';

interface ArticleBottomSheetProps {
  isOpenModal: boolean;
  onClose: () => void;
}

/** The article on narcissistic relationships, over the whole screen. */
export const ArticleBottomSheet = ({ isOpenModal, onClose }: ArticleBottomSheetProps) => (
  <Sheet isTall state={useShownSheet(isOpenModal, onClose)} title={strings.article_title_read}>
    <Article />
  </Sheet>
);

/** Where the round button leads. */
type Position = 'end' | 'top';

function Article() {
  const { bottom } = useCustomInsets();
  const scroller = useRef<Scroller>(null);
  const still = useReducedMotion();
  const [position, setPosition] = useState<Position>('end');

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    const isPastHalf = contentOffset.y + layoutMeasurement.height >= contentSize.height / 2;
    setPosition(isPastHalf ? 'top' : 'end');
  };
  const jump = () => {
    if (position === 'end') scroller.current?.scrollToEnd({ animated: !still });
    else scroller.current?.scrollTo({ y: 0, animated: !still });
  };

  return (
    <>
      <JumpButton position={position} onPress={jump} style={{ bottom: bottom + height(46) }} />
      <ScrollView
        ref={scroller as never}
        onScroll={follow}
        scrollEventThrottle={32}
        contentContainerStyle={[styles.text, { paddingBottom: bottom + height(112) }]}
      >
        <ArticleText />
      </ScrollView>
    </>
  );
}

interface JumpButtonProps {
  position: Position;
  onPress: () => void;
  style: { bottom: number };
}

function JumpButton({ position, onPress, style }: JumpButtonProps) {
  const { Gray02 } = useColors();
  const still = useReducedMotion();
  const isBack = position === 'top';
  return (
    <Touchable
      aria-label={isBack ? strings.toStartOfArticle : strings.toEndOfArticle}
      hitSlop={4}
      onPress={onPress}
      style={[styles.jump, { backgroundColor: Gray02 }, style]}
    >
      <Animated.View
        style={[!still && styles.softly, { transform: [{ rotate: isBack ? '180deg' : '0deg' }] }]}
      >
        <AppIcon icon={DownArrowSvg} size={17} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: across.edge, paddingTop: down.far },
  jump: {
    position: 'absolute',
    zIndex: 1,
    left: across.edge,
    width: width(41),
    height: width(41),
    borderRadius: width(41) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  softly: { transitionProperty: 'transform', transitionDuration: 250 } as object,
});
