import { searchEmptyIcon } from '@/consultants/list/icons';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { strings } from '@/foundation/strings';

/** Nobody answers to the name. */
export const ConsultantsSearchEmpty = () => (
  <ListNote icon={searchEmptyIcon} title={strings.noSearchResult} hint={strings.charactersEnteredCorrectly} />
);
