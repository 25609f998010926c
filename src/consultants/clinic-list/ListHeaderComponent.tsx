import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { HeaderCalendar, type HeaderCalendarProps } from '@/consultants/filters/clinic-day/HeaderCalendar';
import { height, width } from '@/foundation/sizing';
import { HEADER_HEIGHT } from './header-height';

interface ListHeaderComponentProps extends HeaderCalendarProps {
  scrollY: SharedValue<number>;
}

/** On the clinic's colour: room for the title, and the days below it. They fade before the bar reaches them. */
export function ListHeaderComponent({ scrollY, ...calendar }: ListHeaderComponentProps) {
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, HEADER_HEIGHT / 1.5], [1, 0], Extrapolation.CLAMP),
  }));
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.content, fading]}>
        <HeaderCalendar {...calendar} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, paddingHorizontal: width(16), paddingBottom: height(16) },
  content: { flex: 1, justifyContent: 'flex-end' },
});
