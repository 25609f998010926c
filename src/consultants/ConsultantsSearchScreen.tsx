import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { strings } from '@/foundation/strings';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { useSearchConsultants } from '@/consultants/search/use-name-search';
import { ConsultantRows } from '@/consultants/list/ConsultantRows';
import { searchEmptyIcon } from '@/consultants/list/list-icons';
import { ListFooter } from '@/ui-kit/lists/ListFooter';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { ConsultantsSearchHeader } from './name-search/ConsultantsSearchHeader';
import { useSearchText } from './name-search/use-search-text';

/** Finds a consultant by a part of the name. */
export default function ConsultantsSearchScreen() {
  const [searchName, setSearchName] = useState('');
  const list = useSearchConsultants(searchName);
  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    setSearchName(text);
  });
  return (
    <AppScreenContainer>
      <PageHeading>{strings.searchForConsultant}</PageHeading>
      <ConsultantsSearchHeader autoFocus text={search.text} handleInputChange={search.change} />
      <ConsultantsSearchList list={list} name={searchName} />
    </AppScreenContainer>
  );
}

interface ConsultantsSearchListProps {
  list: ReturnType<typeof useSearchConsultants>;
  /** The name that the list searches for. */
  name: string;
}

/** Whom the name search has found, page after page. */
const ConsultantsSearchList = ({ list, name }: ConsultantsSearchListProps) => (
  <ConsultantRows
    hideFooter
    list={list}
    typed={name}
    header={<VerticalSpacer height={8} />}
    empty={
      <>
        <ConsultantsSearchEmpty />
        <ListFooter hideFooter showEndMessage isFetchingNextPage={false} />
      </>
    }
  />
);

const ConsultantsSearchEmpty = () => (
  <ListNote icon={searchEmptyIcon} title={strings.noSearchResult} hint={strings.charactersEnteredCorrectly} />
);
