import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { TimeSlotStrip } from '@/consultants/day-filter/HeaderCalendar';
import { useRtl } from '@/foundation/language';
import { height, heightForReAnimated, screenHeight, width, widthForReAnimated } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type TimeWindow } from '@/server/consultants';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { searchGrayIcon } from '@/ui-kit/icons';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { type ModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';

/** The part of the list header that has the clinic's colour, and the way on which the title shrinks. */
export const HEADER_HEIGHT = height(170);
export const BAR_HEIGHT = height(56);

interface ScreenHeaderComponentProps {
  /** The name that the list searches for. */
  name: string;
  setShowInput: (show: boolean) => void;
}

/** The way back and the way to the search, on the clinic's colour. The title comes in between by itself. */
export function ScreenHeaderComponent({ name, setShowInput }: ScreenHeaderComponentProps) {
  const { WhiteBase, BlackBase } = useColors();
  // The field is out of sight while the list keeps to its name.
  const label = name ? `${strings.searchForConsultant}: ${name}` : strings.searchForConsultant;
  return (
    <AppHeader
      hideBorder
      colorFont={WhiteBase}
      style={barStyles.bar}
      titleComponent={<></>}
      secondIconComponent={
        <AppPressableIcon
          icon={searchGrayIcon}
          svgProps={{ stroke: name ? BlackBase : WhiteBase }}
          onPress={() => setShowInput(true)}
          touchableProps={{
            hitSlop: 6,
            accessibilityLabel: label,
            style: [barStyles.search, name ? { backgroundColor: WhiteBase } : null],
          }}
        />
      }
    />
  );
}

const barStyles = StyleSheet.create({
  bar: { height: BAR_HEIGHT, paddingVertical: 0, paddingHorizontal: width(16) },
  // The disc reaches into the margin, so that the icon stays where it is.
  search: { padding: width(6), margin: -width(6), borderRadius: width(18) },
});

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
    const up = heightForReAnimated(-67) + (BAR_HEIGHT - size.height) / 2;
    const aside = (rtl ? -1 : 1) * (widthForReAnimated(40) - (size.width * (1 - SMALL)) / 2);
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
        titleStyles.place,
        { top: top + height(68) },
        rtl ? { right: width(16) } : { left: width(16) },
        moved,
      ]}
    >
      <AppText
        look="title"
        size={isLong ? 25 : undefined}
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

const titleStyles = StyleSheet.create({ place: { position: 'absolute', zIndex: 1, maxWidth: width(382) } });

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

export interface HeaderCalendarProps {
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  /** Opens the calendar sheet, which the host draws. */
  setCalendarModal: (state: ModalState) => void;
}

/** The days above a clinic's list, on the clinic's colour. */
export function HeaderCalendar({ setCalendarModal, ...slots }: HeaderCalendarProps) {
  return (
    <TimeSlotStrip
      {...slots}
      isOnColour
      onCalendarPress={() => setCalendarModal({ show: true, visible: true })}
    />
  );
}

const rings = Array.from({ length: 12 }, (_, at) => width(40) * (at + 1));

/** Rings that spread from a corner of the header, barely lighter than the clinic's colour. */
export function LinesComponent() {
  const rtl = useRtl();
  const side = rtl ? { right: width(-80) } : { left: width(-80) };
  return (
    <View pointerEvents="none" style={ringStyles.area}>
      {rings.map((diameter) => (
        <View key={diameter} style={[ringStyles.ring, side, { width: diameter, height: diameter }]} />
      ))}
    </View>
  );
}

const ringStyles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 0, right: 0, height: screenHeight / 3, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    bottom: height(-40),
    borderWidth: 1.5,
    borderRadius: 1000,
    borderColor: 'rgba(255,255,255,0.08)',
  },
});
