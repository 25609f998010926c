import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { CalendarModalContainer } from '@/consultants/filters/day/CalendarModalContainer';
import { RamadanGoldenWarrantyBanner } from '@/consultants/filters/guarantee/RamadanGoldenWarrantyBanner';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent } from '@/consultants/list/EmptyComponent';
import { HalvioPlusSubscriptionContainer } from '@/consultants/list/HalvioPlusSubscriptionContainer';
import { usePinnedEnd } from '@/ui-kit/lists/use-pinned-end';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { SearchInput } from '@/consultants/name-search/SearchInput';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { height, useCustomInsets } from '@/foundation/sizing';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ClinicTitle } from './ClinicTitle';
import { FiltersListContainer } from './FiltersListContainer';
import { FooterComponent } from './FooterComponent';
import { HEADER_HEIGHT } from './header-height';
import { LinesComponent } from './LinesComponent';
import { ListHeaderComponent } from './ListHeaderComponent';
import { ScreenHeaderComponent } from './ScreenHeaderComponent';
import { type ClinicList } from './use-clinic-list';

/** The consultants of a clinic, under its colour and its name. */
export function ClinicConsultantsComponent({ list, choices }: ClinicList) {
  const { isNarrowed, selectedTimeSlots, setSelectedTimeSlots } = choices;
  const { clinicName = '', clinicColor, consultantTypeIds } = useRouteParams<'new-consultants-screen'>();
  const { top } = useCustomInsets();
  const [showInput, setShowInput] = useState(false);
  const [bannerHeight, setBannerHeight] = useState(0);
  const calendar = useModalState();
  const refresh = useRefresh(list.refresh);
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
      <VariantView variant="WhiteBase">
        <HalvioPlusSubscriptionContainer
          withBottomBorder
          scrollY={scrollY}
          inputRange={[HEADER_HEIGHT, HEADER_HEIGHT + 100]}
        />
        <FiltersListContainer choices={choices} />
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
        <FooterComponent typeId={choices.typeId} setTypeId={choices.setTypeId} hide={isNarrowed} />
        <ConsultantRows
          ref={rows}
          list={list}
          offersHelp
          hideFooter={isNarrowed || (consultantTypeIds?.length ?? 0) < 2}
          empty={<EmptyComponent {...choices.narrowing} />}
          header={header}
          headerFrameStyle={pinned.frameStyle}
          onScroll={onScroll}
          {...refresh}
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
