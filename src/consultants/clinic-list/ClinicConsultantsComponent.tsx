import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { CalendarModalContainer } from '@/consultants/day-filter/HeaderCalendar';
import { beginningOf } from '@/consultants/day-filter/time-windows';
import { BottomSwitch } from '@/consultants/list/BottomSwitch';
import { typesOfRoute } from '@/consultants/list/consultant-types';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent } from '@/consultants/list/EmptyComponent';
import { HalvioPlusSubscriptionContainer } from '@/consultants/list/HalvioPlusSubscriptionContainer';
import { RamadanGoldenWarrantyBanner } from '@/consultants/list/RamadanGoldenWarrantyBanner';
import { SearchInput } from '@/consultants/name-search/SearchInput';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { FiltersWithSheets } from '@/consultants/sheets/FiltersWithSheets';
import { height, useCustomInsets } from '@/foundation/sizing';
import { useFindConsultantType, useSubcategories } from '@/server/consultants';
import { usePinnedEnd } from '@/ui-kit/lists/use-pinned-end';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ClinicList } from './ClinicConsultantsHOC';
import {
  ClinicTitle,
  HEADER_HEIGHT,
  LinesComponent,
  ListHeaderComponent,
  ScreenHeaderComponent,
} from './ClinicHeader';

/** The consultants of a clinic, under its colour and its name. */
export function ClinicConsultantsComponent({ list, choices, opened }: ClinicList & { opened: OpenedList }) {
  const { isNarrowed, selectedTimeSlots, setSelectedTimeSlots } = choices;
  const { clinicName = '', clinicColor, consultantTypeIds = [], organizationId } = opened;
  const { top } = useCustomInsets();
  const [showInput, setShowInput] = useState(false);
  const [bannerHeight, setBannerHeight] = useState(0);
  const [filtersHeight, setFiltersHeight] = useState(0);
  const calendar = useModalState();
  const rows = useReturnToTop(list.searchId);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => scrollY.set(y));
  const pinned = usePinnedEnd(scrollY, HEADER_HEIGHT + bannerHeight);

  const header = (
    <Animated.View style={pinned.style}>
      <ListHeaderComponent
        scrollY={scrollY}
        selectedTimeSlots={selectedTimeSlots}
        setSelectedTimeSlots={setSelectedTimeSlots}
        setCalendarModal={calendar.setModal}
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
        <FiltersListContainer choices={choices} opened={opened} />
      </VariantView>
    </Animated.View>
  );

  return (
    <View style={[styles.fill, { paddingTop: top, backgroundColor: clinicColor || '#2970FF' }]}>
      <AppStatusBar translucent barStyle="light-content" />
      <LinesComponent />
      <ScreenHeaderComponent name={choices.name} setShowInput={setShowInput} />
      <SearchInput show={showInput} setShow={setShowInput} name={choices.name} setName={choices.setName} />
      <ClinicTitle name={clinicName} top={top} scrollY={scrollY} />
      <View style={styles.list}>
        <VariantView variant="WhiteSurface" style={styles.beyondEnd} />
        <FooterComponent
          consultantTypeIds={consultantTypeIds}
          typeId={choices.typeId}
          setTypeId={choices.setTypeId}
          hide={isNarrowed}
        />
        <ConsultantRows
          ref={rows}
          list={list}
          card={{ organizationId, ...beginningOf(selectedTimeSlots) }}
          offersHelp
          clinic={opened}
          hideFooter={isNarrowed || consultantTypeIds.length < 2}
          empty={<EmptyComponent {...choices.narrowing} />}
          header={header}
          headerFrameStyle={pinned.frameStyle}
          headerRoom={filtersHeight}
          onScroll={onScroll}
        />
      </View>
      <CalendarModalContainer calendarModal={calendar} setSelectedTimeSlots={setSelectedTimeSlots} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { paddingBottom: height(8) },
  list: { flex: 1, overflow: 'hidden' },
  /** Shows when the list is pulled beyond its end. */
  beyondEnd: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '33%' },
});

/** The chips of a clinic: its own sub-categories in its own order. */
function FiltersListContainer({ choices, opened }: Pick<ClinicList, 'choices'> & { opened: OpenedList }) {
  const { subCategories = [] } = opened;
  const { data = [], isLoading, isError } = useSubcategories();
  return (
    <FiltersWithSheets
      isFromClinics
      opened={opened}
      data={subCategories.flatMap((id) => data.find(({ _id }) => _id === id) ?? [])}
      isLoading={isLoading && !isError}
      setSubcategory={choices.setSubcategory}
      sortBy={choices.sortBy}
      setSortBy={choices.setSortBy}
      isHalvioPlusConsultants={choices.isHalvioPlusConsultants}
      setIsHalvioPlusConsultants={choices.setIsHalvioPlusConsultants}
    />
  );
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
