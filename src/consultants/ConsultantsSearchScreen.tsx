import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ConsultantsSearchHeader } from './name-search/ConsultantsSearchHeader';
import { ConsultantsSearchList } from './name-search/ConsultantsSearchList';
import { reportSearch } from './name-search/report-search';
import { useSearchText } from './name-search/use-search-text';
import { useSearchConsultants } from './search';

/** Finds a consultant by a part of the name. */
export default function ConsultantsSearchScreen() {
  usePageTitle(strings.searchConsultantByName);
  const [searchName, setSearchName] = useState('');
  const list = useSearchConsultants(searchName);
  const search = useSearchText((text) => {
    reportSearch(text);
    setSearchName(text);
  });
  return (
    <AppScreenContainer>
      <ConsultantsSearchHeader autoFocus text={search.text} handleInputChange={search.change} />
      <ConsultantsSearchList list={list} name={searchName} />
    </AppScreenContainer>
  );
}
