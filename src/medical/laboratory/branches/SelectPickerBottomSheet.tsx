import { extendResult } from '@/server/query';
import { PagedList, type Pages } from '@/ui-kit/lists/PagedList';
import { SearchSheet } from '@/ui-kit/sheets/SearchSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { LoadingPlaces, PlaceRow } from '../../PlaceRow';

/** Milliseconds after the last letter. */
const SEARCH_DELAY = 700;
const LONGEST_SEARCH = 16;

interface SelectPickerBottomSheetProps<Item> {
  state: SheetState;
  title: string;
  /** What can be looked for. */
  searchTitle: string;
  pages: Pages<Item>;
  /** What stands in the row of an item, and is searched. */
  nameOf: (item: Item) => string;
  onChoose: (item: Item) => void;
}

/** One of many places, all of which are known. The next opening goes on with the same search. */
export function SelectPickerBottomSheet<Item>(props: SelectPickerBottomSheetProps<Item>) {
  const { state, title, searchTitle, pages, nameOf, onChoose } = props;
  const found = (search: string) =>
    pages.data?.filter((item) => nameOf(item).toLowerCase().includes(search.toLowerCase()));
  return (
    <SearchSheet
      state={state}
      title={title}
      placeholder={searchTitle}
      delay={SEARCH_DELAY}
      maxLength={LONGEST_SEARCH}
      keepsText
    >
      {(search) => (
        <PagedList
          pages={extendResult(pages, { data: found(search) })}
          renderItem={({ item }) => <PlaceRow name={nameOf(item)} onPress={() => onChoose(item)} />}
          placeholder={<LoadingPlaces />}
          keyboardShouldPersistTaps="handled"
          noRefresh
          hideIndicator
        />
      )}
    </SearchSheet>
  );
}
