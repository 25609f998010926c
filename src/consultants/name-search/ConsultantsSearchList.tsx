/*
 * Shows the pages found for a name, or a note with an end message when there are none. The caller
 * runs the search and supplies both the pages and the name.
 */
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { searchEmptyIcon } from '@/consultants/list/list-icons';
import { strings } from '@/foundation/strings';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { ListFooter } from '@/ui-kit/lists/ListFooter';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { type Pages } from '@/ui-kit/lists/PagedList';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';

interface ConsultantsSearchListProps {
  /**
   * Handed on whole, so fetching further pages is left to the rows.
   */
  list: Pages<ConsultantCardItem>;
  /** The name that the list searches for. */
  name: string;
}

/** Whom the name search has found, page after page. */
export const ConsultantsSearchList = ({ list, name }: ConsultantsSearchListProps) => (
  <ConsultantRows
    hideFooter
    ref={useReturnToTop(name)}
    list={list}
    header={<VerticalSpacer height={8} />}
    empty={
      <>
        <ConsultantsSearchEmpty />
        <ListFooter hideFooter showEndMessage isFetchingNextPage={false} />
      </>
    }
  />
);

/** Nobody answers to the name. */
export const ConsultantsSearchEmpty = () => (
  <ListNote icon={searchEmptyIcon} title={strings.noSearchResult} hint={strings.charactersEnteredCorrectly} />
);
