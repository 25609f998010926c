import { Children, useRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { invertedStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { width } from '@/foundation/sizing';
import { edge, type StripScrollProps } from './strip-scroll-props';

/**
 * Scrolled further than this, the strip takes the room of the labels beside it, if it has enough chips to
 * fill that.
 */
const PAST = 10;

/** The chips that scroll beside the fixed ones. In Arabic all of it is turned round, so that it begins at the right. */
export function StripScroll({ itemWidth, setHide, children }: StripScrollProps) {
  const rtl = useRtl();
  const turned = invertedStyle(rtl);
  const wasHidden = useRef(false);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isLong = contentSize.width > layoutMeasurement.width + itemWidth;
    const hide = contentOffset.x > PAST && (isLong || wasHidden.current);
    if (hide === wasHidden.current) return;
    wasHidden.current = hide;
    setHide(hide);
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={[styles.strip, rtl ? { marginLeft: -edge } : { marginRight: -edge }, turned]}
      contentContainerStyle={styles.chips}
    >
      {Children.map(children, (chip) => (
        <View style={turned}>{chip}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ strip: { flex: 1 }, chips: { gap: width(8), paddingRight: edge } });
