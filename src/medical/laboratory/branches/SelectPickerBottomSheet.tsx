import { type ReactNode } from 'react';
import { strings } from '@/foundation/strings';
import { hasWords } from '@/foundation/text';
import { extendResult } from '@/server/query';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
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
  /** Where there is nothing to choose from. */
  empty?: ReactNode;
  onChoose: (item: Item) => void;
}

/** One of many places, all of which are known. The next opening goes on with the same search. */
export function SelectPickerBottomSheet<Item>(props: SelectPickerBottomSheetProps<Item>) {
  const { state, title, searchTitle, pages, nameOf, empty, onChoose } = props;
  const found = (search: string) => pages.data?.filter((item) => hasWords(nameOf(item), search));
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
          empty={search ? <ListNote icon={emptyIcon} title={strings.placeNotFound} /> : empty}
          noRefresh
          hideIndicator
        />
      )}
    </SearchSheet>
  );
}
