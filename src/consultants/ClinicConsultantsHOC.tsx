import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useSharedValue,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { CalendarModalContainer, TimeSlotStrip } from '@/consultants/day-filter/HeaderCalendar';
import { FiltersListContainer } from '@/consultants/filter-bar/FiltersListContainer';
import { BottomSwitch } from '@/consultants/list/BottomSwitch';
import { typesOfRoute } from '@/consultants/list/consultant-types';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { RamadanGoldenWarrantyBanner } from '@/consultants/list/RamadanGoldenWarrantyBanner';
import { SearchInput } from '@/consultants/name-search/SearchInput';
import { useConsultants, useConsultantSearch } from '@/consultants/search/use-consultants';
import { useRtl } from '@/foundation/language';
import { useRouteParams } from '@/foundation/navigation/hooks';
import {
  fontSize,
  height,
  useCustomInsets,
  heightForReAnimated,
  screenHeight,
  width,
  widthForReAnimated,
} from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { inkOn, useColors } from '@/foundation/theme';
import { HalvioPlusSubscriptionContainer } from '@/membership/usage';
import { type TimeWindow, useFindConsultantType } from '@/server/consultants';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { searchGrayIcon } from '@/ui-kit/icons';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { usePinnedEnd } from '@/ui-kit/lists/use-pinned-end';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** The consultants of a clinic, under its colour and its name. */
export function ClinicConsultantsHOC() {
  const opened = useRouteParams<'new-consultants-screen'>();
  const { clinicName = '', consultantTypeIds = [] } = opened;
  const ground = opened.clinicColor || '#2970FF';
  const { choices, choose } = useConsultantSearch(opened);
  const [typeId, setTypeId] = useTypeOfTab(consultantTypeIds[0]);
  const list = useConsultants('clinics', { opened, ...choices, tabTypeId: typeId });

  const { name, subcategory, selectedTimeSlots } = choices;
  const setSelectedTimeSlots = (slots: TimeWindow) => choose({ selectedTimeSlots: slots });
  // The patient looks for one consultant in particular: the switch between types is hidden, but its choice
  // stays.
  const isNarrowed = Boolean(subcategory || name || selectedTimeSlots.length);

  const { top } = useCustomInsets();
  const [showInput, setShowInput] = useState(false);
  const [bannerHeight, setBannerHeight] = useState(0);
  const [filtersHeight, setFiltersHeight] = useState(0);
  const calendar = useSheet();
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => scrollY.set(y));
  const pinned = usePinnedEnd(scrollY, HEADER_HEIGHT + bannerHeight);

  const header = (
    <Animated.View style={pinned.style}>
      <ListHeaderComponent
        ground={ground}
        scrollY={scrollY}
        selectedTimeSlots={selectedTimeSlots}
        setSelectedTimeSlots={setSelectedTimeSlots}
        onCalendarPress={() => calendar.open()}
      />
      <VariantView
        variant="WhiteBase"
        style={styles.banner}
        onLayout={({ nativeEvent }) => setBannerHeight(nativeEvent.layout.height)}
      >
        <RamadanGoldenWarrantyBanner />
      </VariantView>
      <VariantView
        variant="WhiteBase"
        onLayout={({ nativeEvent }) => setFiltersHeight(nativeEvent.layout.height)}
      >
        <HalvioPlusSubscriptionContainer
          withBottomBorder
          scrollY={scrollY}
          inputRange={[HEADER_HEIGHT, HEADER_HEIGHT + 100]}
        />
        <FiltersListContainer opened={opened} choices={choices} choose={choose} />
      </VariantView>
    </Animated.View>
  );

  return (
    <View style={[styles.fill, { paddingTop: top, backgroundColor: ground }]}>
      <AppStatusBar barStyle={inkOn(ground) === 'WhiteBase' ? 'light-content' : 'dark-content'} />
      <LinesComponent />
      <ScreenHeaderComponent ground={ground} name={name} setShowInput={setShowInput} />
      <SearchInput
        show={showInput}
        setShow={setShowInput}
        name={name}
        setName={(next) => choose({ name: next })}
      />
      <ClinicTitle ground={ground} name={clinicName} top={top} scrollY={scrollY} />
      <View style={styles.list}>
        <VariantView variant="WhiteSurface" style={styles.beyondEnd} />
        <FooterComponent
          consultantTypeIds={consultantTypeIds}
          typeId={typeId}
          setTypeId={setTypeId}
          hide={isNarrowed}
        />
        <ConsultantRows
          list={list}
          opened={opened}
          choices={choices}
          offersHelp
          hideFooter={isNarrowed || consultantTypeIds.length < 2}
          header={header}
          headerFrame={pinned.list}
          headerRoom={filtersHeight}
          onScroll={onScroll}
        />
      </View>
      <CalendarModalContainer calendarModal={calendar} setSelectedTimeSlots={setSelectedTimeSlots} />
    </View>
  );
}

/**
 * The consultant type that the list shows: at first that of the clinic's first tab. The filter screen counts consultants
 * of all types, so the list shows all of them after a choice was applied there, until the patient taps a tab.
 */
function useTypeOfTab(first: string | undefined) {
  const selection = useAppSelector(appliedSelection);
  const [chosen, setChosen] = useState<{ typeId?: string; selection: typeof selection }>({
    typeId: first,
    selection: null,
  });
  const typeId = chosen.selection === selection ? chosen.typeId : selection ? undefined : first;
  return [typeId, (next: string) => setChosen({ typeId: next, selection })] as const;
}

interface FooterComponentProps {
  consultantTypeIds: string[];
  typeId: string | undefined;
  setTypeId: (typeId: string) => void;
  hide: boolean;
}

/** The switch between the types of consultants that the clinic has. One type needs none. */
function FooterComponent({ consultantTypeIds, typeId, setTypeId, hide }: FooterComponentProps) {
  const { data = [] } = useFindConsultantType(consultantTypeIds.length > 1);
  const options = consultantTypeIds.length > 1 ? typesOfRoute(data, consultantTypeIds) : [];
  return (
    <BottomSwitch options={options} value={typeId} onChange={setTypeId} hide={hide || options.length < 2} />
  );
}

/** The part of the list header that has the clinic's colour, and the way on which the title shrinks. */
const HEADER_HEIGHT = height(170);
const BAR_HEIGHT = height(56);

interface ScreenHeaderComponentProps {
  /** The clinic's colour. */
  ground: string;
  /** The name that the list searches for. */
  name: string;
  setShowInput: (show: boolean) => void;
}

/** The way back and the way to the search, on the clinic's colour. The title comes in between by itself. */
function ScreenHeaderComponent({ ground, name, setShowInput }: ScreenHeaderComponentProps) {
  const { WhiteBase, BlackBase, [inkOn(ground)]: ink } = useColors();
  // The field is out of sight while the list keeps to its name.
  const label = name ? `${strings.searchForConsultant}: ${name}` : strings.searchForConsultant;
  return (
    <AppHeader
      hideBorder
      colorFont={ink}
      style={styles.bar}
      titleComponent={<></>}
      secondIconComponent={
        <AppPressableIcon
          icon={searchGrayIcon}
          svgProps={{ stroke: name ? BlackBase : ink }}
          onPress={() => setShowInput(true)}
          touchableProps={{
            hitSlop: 6,
            accessibilityLabel: label,
            style: [styles.search, name ? { backgroundColor: WhiteBase } : null],
          }}
        />
      }
    />
  );
}

interface ClinicTitleProps {
  ground: string;
  name: string;
  /** The upper edge of the header bar. */
  top: number;
  scrollY: SharedValue<number>;
}

const SMALL = 17 / 28;
const way = [0, HEADER_HEIGHT];

/** The clinic's name: large above its list, and next to the way back once the list has scrolled. */
function ClinicTitle({ ground, name, top, scrollY }: ClinicTitleProps) {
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
        styles.place,
        { top: top + height(68) },
        rtl ? { right: width(16) } : { left: width(16) },
        moved,
      ]}
    >
      <AppText
        look="title"
        size={isLong ? 25 : undefined}
        variant={inkOn(ground)}
        numberOfLines={isLong ? 2 : 1}
        accessibilityRole="header"
        aria-level={1}
        // On a low phone heights shrink more than letters, and two lines would run into each other.
        style={{ lineHeight: isLong ? Math.max(height(30), fontSize(30)) : height(50) }}
      >
        {name}
      </AppText>
    </Animated.View>
  );
}

interface ListHeaderComponentProps {
  ground: string;
  scrollY: SharedValue<number>;
  selectedTimeSlots: TimeWindow;
  setSelectedTimeSlots: (slots: TimeWindow) => void;
  /** Opens the calendar sheet, which the host draws. */
  onCalendarPress: () => void;
}

/** On the clinic's colour: room for the title, and the days below it. They fade before the bar reaches them. */
function ListHeaderComponent({ scrollY, ...calendar }: ListHeaderComponentProps) {
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, HEADER_HEIGHT / 1.5], [1, 0], Extrapolation.CLAMP),
  }));
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.content, fading]}>
        <TimeSlotStrip {...calendar} />
      </Animated.View>
    </View>
  );
}

const rings = Array.from({ length: 12 }, (_, at) => width(40) * (at + 1));

/** Rings that spread from a corner of the header, barely lighter than the clinic's colour. */
function LinesComponent() {
  const rtl = useRtl();
  const side = rtl ? { right: width(-80) } : { left: width(-80) };
  return (
    <View pointerEvents="none" style={styles.area}>
      {rings.map((diameter) => (
        <View key={diameter} style={[styles.ring, side, { width: diameter, height: diameter }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { paddingBottom: height(8) },
  list: { flex: 1, overflow: 'hidden' },
  /** Shows when the list is pulled beyond its end. */
  beyondEnd: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '33%' },
  bar: { height: BAR_HEIGHT, paddingVertical: 0, paddingHorizontal: width(16) },
  // The disc reaches into the margin, so that the icon stays where it is.
  search: { padding: width(6), margin: -width(6), borderRadius: width(18) },
  place: { position: 'absolute', zIndex: 1, maxWidth: width(382) },
  header: { height: HEADER_HEIGHT, paddingHorizontal: width(16), paddingBottom: height(16) },
  content: { flex: 1, justifyContent: 'flex-end' },
  area: { position: 'absolute', top: 0, left: 0, right: 0, height: screenHeight / 3, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    bottom: height(-40),
    borderWidth: 1.5,
    borderRadius: 1000,
    borderColor: 'rgba(255,255,255,0.08)',
  },
});
