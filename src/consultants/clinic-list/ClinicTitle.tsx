import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { height, width } from '@/foundation/sizing';
import { AppText } from '@/ui-kit/text/AppText';
import { BAR_HEIGHT, HEADER_HEIGHT } from './header-height';

interface ClinicTitleProps {
  name: string;
  /** The upper edge of the header bar. */
  top: number;
  scrollY: SharedValue<number>;
}

const SMALL = 17 / 28;
const way = [0, HEADER_HEIGHT];

/** The clinic's name: large above its list, and next to the way back once the list has scrolled. */
export function ClinicTitle({ name, top, scrollY }: ClinicTitleProps) {
  const rtl = useRtl();
  const [size, setSize] = useState({ width: 0, height: 0 });
  const isLong = name.length > 30;

  const moved = useAnimatedStyle(() => {
    const y = scrollY.get();
    const up = height(-67) + (BAR_HEIGHT - size.height) / 2;
    const aside = (rtl ? -1 : 1) * (width(40) - (size.width * (1 - SMALL)) / 2);
    const along = (end: number, start = 0) => interpolate(y, way, [start, end], Extrapolation.CLAMP);
    return {
      transform: [
        // The title follows the list when it is pulled down.
        { translateY: y < 0 ? -y : along(up) },
        { translateX: along(aside) },
        { scale: along(SMALL, 1) },
      ],
    };
  }, [size, rtl]);

  return (
    <Animated.View
      pointerEvents="none"
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[
        styles.place,
        { top: top + height(68) },
        rtl ? { right: width(16) } : { left: width(16) },
        moved,
      ]}
    >
      <AppText
        size={isLong ? 25 : 28}
        weight="500"
        variant="WhiteBase"
        numberOfLines={isLong ? 2 : 1}
        accessibilityRole="header"
        style={{ lineHeight: height(isLong ? 30 : 50) }}
      >
        {name}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', zIndex: 1, maxWidth: width(382) } });
