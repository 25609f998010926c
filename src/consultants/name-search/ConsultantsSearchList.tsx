import { ConsultantRows, type ListedPages } from '@/consultants/list/ConsultantRows';
import { ListFooter } from '@/ui-kit/lists/ListFooter';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { VerticalSpacer } from '@/ui-kit/view/VerticalSpacer';
import { ConsultantsSearchEmpty } from './ConsultantsSearchEmpty';

interface ConsultantsSearchListProps {
  list: ListedPages;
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
