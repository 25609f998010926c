/*
 * Joins the search field, the filter chips, the tab navigator and one sort sheet into a screen.
 * The chosen name, subcategory, types and order are written through the setters of `lists`, which
 * the navigator also receives, so a change up here reaches the tabs. Kept here are only whether
 * the sort sheet is open, whether the shown tab is the doctors' one, and whether the search field
 * has been focused.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SortModal } from '@/consultants/sheets/SortModal';
import { typeOptions } from '@/consultants/list/consultant-types';
import { useFilterSelection } from '@/consultants/list/use-filter-selection';
import { ConsultantsSearchHeader } from '@/consultants/name-search/ConsultantsSearchHeader';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { useSearchText } from '@/consultants/name-search/use-search-text';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { useBusinessTypes, useSearchKeywords, useSubcategories } from '@/server/consultants';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ConsultantsTapNavigator } from './ConsultantsTapNavigator';
import { type TabbedLists, type TabbedListsProps } from './ConsultantsHOC';

interface ConsultantsComponentProps extends Pick<TabbedListsProps, 'promotion' | 'hasGradient'> {
  lists: TabbedLists;
  opened: OpenedList;
}

/** The tabbed lists under their search field and chips, with the sort sheet that they share. */
export function ConsultantsComponent(props: ConsultantsComponentProps) {
  const { lists, opened, promotion, hasGradient } = props;
  const { consultantTypeIds, isOffer50Discount, selfDevelopment, isCompanyConsultants } = opened;
  useFilterSelection({ restores: true });
  const [isSorting, setIsSorting] = useState(false);
  // Set by the navigator through `onTabShown`; it decides which of the sort sheet's two pending
  // choices is shown.
  const [isDoctors, setIsDoctors] = useState(false);
  // Turns true at the first focus and isn't set back, so the keywords stay once they have
  // appeared.
  const [enabledMostSearch, setEnabledMostSearch] = useState(false);
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const keywords = useSearchKeywords();
  const { types } = lists;

  // Typing and a tap on a keyword both go through `search.change`, so they take the same path to
  // this callback. `void` marks that nobody waits for the refetch: the new name applies regardless
  // of how it ends.
  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    lists.setName(text);
    void keywords.refetch();
  });

  // Each loading flag is off after an error, so a failed request doesn't leave its chips loading.
  // `TypeIdData` stays undefined until the types arrive, because `typeOptions` needs them. The
  // whole object is withheld from the header when `isOffer50Discount` is set.
  const filters = {
    AllowBack: true,
    opened,
    data: subcategories.data,
    isLoading: subcategories.isLoading && !subcategories.isError,
    setSubcategory: lists.setSubcategory,
    BusinessTypesData: businessTypes.data,
    BusinessTypesIsLoading: businessTypes.isLoading && !businessTypes.isError,
    setbusinessType: lists.setbusinessType,
    TypeIdData: types.data && typeOptions(types.data, Boolean(consultantTypeIds)),
    TypeIdLoading: types.isLoading && !types.isError,
    setTypeId: lists.setTypeId,
    selfDevelopment,
    promotion,
    sortBy: lists.sortBy,
    handlePresentModalPress: () => setIsSorting(true),
  };

  // The sort sheet stays mounted while closed, unlike in the other hosts, so its pending choices
  // last from one opening to the next and across a change of tab.
  return (
    <View style={styles.fill}>
      <AppStatusBar translucent barStyle="dark-content" />
      <ConsultantsSearchHeader
        text={search.text}
        handleInputChange={search.change}
        onFocus={() => setEnabledMostSearch(true)}
        filters={isOffer50Discount ? undefined : filters}
      />
      <ConsultantsTapNavigator
        lists={lists}
        opened={opened}
        promotion={promotion}
        hasGradient={hasGradient}
        keywords={enabledMostSearch ? keywords : undefined}
        handleInputChange={search.change}
        onTabShown={setIsDoctors}
      />
      <SortModal
        show={isSorting}
        setShow={setIsSorting}
        isDoctors={isDoctors}
        setSortBy={lists.setSortBy}
        isCompanyConsultants={isCompanyConsultants}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
