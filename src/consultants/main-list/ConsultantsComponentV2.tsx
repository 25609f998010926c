import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { EmptyComponent } from '@/consultants/list/EmptyComponent';
import { HalvioPlusSubscriptionContainer } from '@/consultants/list/HalvioPlusSubscriptionContainer';
import { useLeavingHeader } from '@/ui-kit/lists/use-leaving-header';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { reportSearch } from '@/consultants/name-search/report-search';
import { useSearchText } from '@/consultants/name-search/use-search-text';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { useSearchKeywords } from '@/server/consultants';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { VariantView } from '@/ui-kit/view/VariantView';
import { FiltersListContainer } from './FiltersListContainer';
import { FooterComponent } from './FooterComponent';
import { ListHeaderComponent } from './ListHeaderComponent';
import { ScreenHeaderComponent } from './ScreenHeaderComponent';
import { TivraCard } from './TivraCard';
import { type MainList } from './use-main-list';

/** The main list of consultants. */
export function ConsultantsComponentV2({ list, choices }: MainList) {
  const { hideHint, setName, type, setType, selectedTimeSlots, setSelectedTimeSlots } = choices;
  const { companyId, transferredAppointmentId, isOffer50Discount } =
    useRouteParams<'new-consultants-screen'>();
  const { top } = useCustomInsets();
  const [showKeywords, setShowKeywords] = useState(false);
  const keywords = useSearchKeywords();
  const refresh = useRefresh(list.refresh);
  const header = useLeavingHeader();

  const search = useSearchText((text) => {
    reportSearch(text);
    setName(text);
    void keywords.refetch();
  });
  const pickKeyword = (value: string) => {
    setName(value);
    search.change(value);
  };

  // What is being typed counts before it is searched for.
  const rows = useReturnToTop(search.text + list.searchId);

  return (
    <VariantView variant="WhiteBase" style={[styles.fill, { paddingTop: top }]}>
      <AppStatusBar translucent barStyle="dark-content" />
      <ScreenHeaderComponent
        text={search.text}
        onChangeText={search.change}
        onFocus={() => setShowKeywords(true)}
        onBlur={() => setShowKeywords(false)}
      />
      <HalvioPlusSubscriptionContainer scrollY={header.scrollY} />
      <FiltersListContainer choices={choices} />
      {companyId ? <TivraCard /> : null}
      <VariantView variant="WhiteSurface" style={styles.list}>
        <FooterComponent type={type} setType={setType} hide={hideHint} />
        <ConsultantRows
          ref={rows}
          list={list}
          card={{ transferredAppointmentId, companyId, isOffer50Discount }}
          offersHelp={!companyId}
          hideFooter={hideHint}
          empty={<EmptyComponent {...choices.narrowing} />}
          header={
            <Animated.View onLayout={header.onLayout} style={header.style}>
              <ListHeaderComponent
                {...{ type, hideHint, selectedTimeSlots, setSelectedTimeSlots }}
                keywords={showKeywords && !keywords.isError ? keywords.data : undefined}
                onPickKeyword={pickKeyword}
                onCloseKeywords={() => setShowKeywords(false)}
              />
            </Animated.View>
          }
          headerFrameStyle={header.frameStyle}
          onScroll={header.onScroll}
          {...refresh}
        />
      </VariantView>
    </VariantView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, list: { flex: 1, overflow: 'hidden' } });
