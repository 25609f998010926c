import { ConsultantRows, type ListedPages } from '@/consultants/list/ConsultantRows';
import { ListFooter } from '@/consultants/list/ListFooter';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { ConsultantsSearchEmpty } from './ConsultantsSearchEmpty';

/** Whom the name search has found, page after page. */
export const ConsultantsSearchList = ({ list }: { list: ListedPages }) => (
  <ConsultantRows
    hideFooter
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
