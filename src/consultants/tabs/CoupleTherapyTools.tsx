import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { FiltersList } from '@/consultants/filters/bar/FiltersList';
import { SortModal } from '@/consultants/filters/sort/SortModal';
import { SearchBar } from '@/consultants/name-search/SearchBar';
import { noSortChoice, type SortChoice } from '@/consultants/search';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useSubcategories } from '@/server/consultants';

export interface CoupleTherapy {
  setCoupleTherapyNameSearch: (name: string) => void;
  setSubcategoryCouple: (subcategory: string | null) => void;
  setSortCoupleBy: (sortBy: SortChoice) => void;
}

/** Search, chips and order of a list that has no screen header to hold them. */
export function CoupleTherapyTools({ scrollY, ...list }: CoupleTherapy & { scrollY: SharedValue<number> }) {
  const { promotion } = useRouteParams<'new-consultants-screen'>();
  const { data, isLoading, isError } = useSubcategories();
  const [isSorting, setIsSorting] = useState(false);
  const [sortBy, setSortBy] = useState(noSortChoice);
  const sort = (next: SortChoice) => {
    setSortBy(next);
    list.setSortCoupleBy(next);
  };
  return (
    <>
      <SearchBar translationY={scrollY} setCoupleTherapyNameSearch={list.setCoupleTherapyNameSearch} />
      <FiltersList
        AllowBack
        data={data}
        isLoading={isLoading && !isError}
        setSubcategory={list.setSubcategoryCouple}
        promotion={promotion}
        sortBy={sortBy}
        handlePresentModalPress={() => setIsSorting(true)}
      />
      <SortModal show={isSorting} setShow={setIsSorting} setSortBy={sort} />
    </>
  );
}
