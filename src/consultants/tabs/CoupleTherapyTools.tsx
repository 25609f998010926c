import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { FiltersList } from '@/consultants/filter-bar/FiltersList';
import { SortModal } from '@/consultants/sheets/SortModal';
import { SearchBar } from '@/consultants/name-search/SearchBar';
import { noSortChoice, type SortChoice, useSubcategories } from '@/server/consultants';
import { type OpenedList } from '@/consultants/search/use-consultants';

export interface CoupleTherapy {
  setCoupleTherapyNameSearch: (name: string) => void;
  setSubcategoryCouple: (subcategory: string | null) => void;
  setSortCoupleBy: (sortBy: SortChoice) => void;
}

interface CoupleTherapyToolsProps {
  scrollY: SharedValue<number>;
  list: CoupleTherapy;
  opened: OpenedList;
}

/** Search, chips and order of a list that has no screen header to hold them. */
export function CoupleTherapyTools({ scrollY, list, opened }: CoupleTherapyToolsProps) {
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
        opened={opened}
        promotion={opened.promotion}
        sortBy={sortBy}
        handlePresentModalPress={() => setIsSorting(true)}
      />
      <SortModal
        show={isSorting}
        setShow={setIsSorting}
        setSortBy={sort}
        isCompanyConsultants={opened.isCompanyConsultants}
      />
    </>
  );
}
