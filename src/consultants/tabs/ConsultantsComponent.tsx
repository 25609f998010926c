import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SortModal } from '@/consultants/filters/sort/SortModal';
import { typeOptions } from '@/consultants/list/consultant-types';
import { useFilterSelection } from '@/consultants/list/use-filter-selection';
import { ConsultantsSearchHeader } from '@/consultants/name-search/ConsultantsSearchHeader';
import { reportSearch } from '@/consultants/name-search/report-search';
import { useSearchText } from '@/consultants/name-search/use-search-text';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useBusinessTypes, useSearchKeywords, useSubcategories } from '@/server/consultants';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ConsultantsTapNavigator } from './ConsultantsTapNavigator';
import { type TabbedLists, type TabbedListsProps } from './use-tabbed-lists';

interface ConsultantsComponentProps extends Pick<TabbedListsProps, 'promotion' | 'hasGradient'> {
  lists: TabbedLists;
}

/** The tabbed lists under their search field and chips, with the sort sheet that they share. */
export function ConsultantsComponent({ lists, promotion, hasGradient }: ConsultantsComponentProps) {
  const { consultantTypeIds, isOffer50Discount, selfDevelopment } =
    useRouteParams<'new-consultants-screen'>();
  useFilterSelection({ restores: true });
  const [isSorting, setIsSorting] = useState(false);
  const [isDoctors, setIsDoctors] = useState(false);
  const [enabledMostSearch, setEnabledMostSearch] = useState(false);
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const keywords = useSearchKeywords();
  const { types } = lists;

  const search = useSearchText((text) => {
    reportSearch(text);
    lists.setName(text);
    void keywords.refetch();
  });

  const filters = {
    AllowBack: true,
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
        promotion={promotion}
        hasGradient={hasGradient}
        keywords={enabledMostSearch ? keywords : undefined}
        handleInputChange={search.change}
        onTabShown={setIsDoctors}
      />
      <SortModal show={isSorting} setShow={setIsSorting} isDoctors={isDoctors} setSortBy={lists.setSortBy} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
