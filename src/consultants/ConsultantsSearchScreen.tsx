import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { strings } from '@/foundation/strings';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ConsultantsSearchList } from '@/consultants/name-search/ConsultantsSearchList';
import { useSearchConsultants } from '@/consultants/search/use-name-search';
import { ConsultantsSearchHeader } from './name-search/ConsultantsSearchHeader';
import { useSearchText } from './name-search/use-search-text';

/** Finds a consultant by a part of the name. */
export default function ConsultantsSearchScreen() {
  usePageTitle(strings.searchForConsultant);
  const [searchName, setSearchName] = useState('');
  const list = useSearchConsultants(searchName);
  const search = useSearchText((text) => {
    report(consultantEvents.searched, { text });
    setSearchName(text);
  });
  return (
    <AppScreenContainer>
      <ConsultantsSearchHeader autoFocus text={search.text} handleInputChange={search.change} />
      <ConsultantsSearchList list={list} name={searchName} />
    </AppScreenContainer>
  );
}
