import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useFindConsultantType, useSearchKeywords } from '@/server/consultants';
import { type OpenedList } from '@/shared/opened-list';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SortModal } from './filter-bar/SortModal';
import { typesOfRoute } from './list/consultant-types';
import { ConsultantsSearchHeader } from './name-search/ConsultantsSearchHeader';
import { useSearchText } from './name-search/use-search-text';
import { useConsultants, type ListChoices, useConsultantSearch } from './search/use-consultants';
import { ConsultantsTapNavigator } from './tabs/ConsultantsTapNavigator';

/** Consultants who hold sessions for two. */
export default function CoupleTherapyScreen() {
  return (
    <AppScreenContainer>
      <PageHeading>{strings.coupleConsultants}</PageHeading>
      <ConsultantsHOC />
    </AppScreenContainer>
  );
}

/** Lists of consultants in tabs. Which tabs there are may have to be asked first. */
export function ConsultantsHOC() {
  const { name } = useRoute();
  const params = useRouteParams<'new-consultants-screen'>();
  const opened = { ...params, isCoupleTherapyScreen: name === 'coupleTherapy-consultants' };
  const lists = useTabbedLists(opened);
  if (!lists.isWaiting) return <ConsultantsComponent lists={lists} opened={opened} />;
  return (
    <View style={styles.waiting}>
      <AppSpinner size={40} />
    </View>
  );
}

/** The tabbed lists under their search field and chips, with the sort sheet that they share. */
function ConsultantsComponent({ lists, opened }: { lists: TabbedLists; opened: OpenedList }) {
  const { choices, choose } = lists;
  const sort = useSheet();
  const [isDoctors, setIsDoctors] = useState(false);
  const [enabledMostSearch, setEnabledMostSearch] = useState(false);
  const keywords = useSearchKeywords();

  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    choose({ name: text });
    void keywords.refetch();
  });
  const filters = { opened, choices, choose, handlePresentModalPress: sort.open };

  return (
    <View style={styles.fill}>
      <AppStatusBar barStyle="dark-content" />
      <ConsultantsSearchHeader
        text={search.text}
        handleInputChange={search.change}
        onFocus={() => setEnabledMostSearch(true)}
        filters={opened.isOffer50Discount ? undefined : filters}
      />
      <ConsultantsTapNavigator
        lists={lists}
        opened={opened}
        keywords={enabledMostSearch ? keywords : undefined}
        handleInputChange={search.change}
        onTabShown={setIsDoctors}
      />
      <SortModal
        state={sort}
        isDoctors={isDoctors}
        setSortBy={(sortBy) => choose({ sortBy })}
        isCompanyConsultants={opened.isCompanyConsultants}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
});

/** One search for all tabs, and what answers each. */
function useTabbedLists(opened: OpenedList) {
  const { consultantTypeIds = [] } = opened;
  const { choices, choose } = useConsultantSearch(opened);

  const types = useFindConsultantType();
  const isWaiting = types.isLoading && !types.isError && consultantTypeIds.length > 0;
  const routeTypes = typesOfRoute(types.data ?? [], consultantTypeIds);
  // Types that the server doesn't know would leave every list empty.
  const ids = isWaiting || routeTypes.length ? consultantTypeIds : [];

  const search = { opened, ...choices };
  /** A list that no tab shows is never asked for. */
  const kindAt = (at: number, kind: string) => (at < (ids.length || 2) ? kind : null);
  // The doctors' list gives way to a search. The tab of a type has no other list that could show what is found.
  const firstKind = ids.length ? 'therapists' : 'doctors';
  const doctors = useConsultants(kindAt(0, firstKind), { ...search, tabTypeId: ids[0] });
  const therapists = useConsultants(kindAt(1, 'therapists'), { ...search, tabTypeId: ids[1] });
  const doctors2 = useConsultants(kindAt(2, 'doctors2'), { ...search, tabTypeId: ids[2] });

  return {
    isWaiting,
    routeTypes,
    doctors,
    therapists,
    /** The list of a tab, by its name. */
    getData(tab: string) {
      if (tab === 'doctors' || tab === ids[0]) return doctors;
      return tab === 'therapists' || tab === ids[1] ? therapists : doctors2;
    },
    choices,
    choose(change: Partial<ListChoices>) {
      const { sortBy, subcategory } = change;
      const order = sortBy?.cost ? 'cost' : sortBy?.rate ? 'rate' : undefined;
      if (order && sortBy?.[order] !== choices.sortBy[order]) report(consultantEvents.sorted, { by: order });
      if (subcategory && subcategory !== choices.subcategory) report(consultantEvents.subcategoryChosen);
      choose(change);
    },
  };
}

export type TabbedLists = ReturnType<typeof useTabbedLists>;
