import { View } from 'react-native';
import { ConsultantCard, type ConsultantCardProps } from '@/shared/consultant-card/ConsultantCard';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { ListFooter } from '@/ui-kit/lists/ListFooter';

import { EmptyComponent } from './EmptyComponent';
import { LoadingConsultants } from './LoadingConsultants';
import { strings } from '@/foundation/strings';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';

interface ConsultantsListProps extends Pick<
  ConsultantCardProps,
  'transferredAppointmentId' | 'isOffer50Discount' | 'companyId'
> {
  data?: ConsultantCardItem[];
  isLoading: boolean;
  isError: boolean;
  isFetchingNextPage: boolean;
  hasNextPage: boolean;
}

/**
 * A list without scrolling of its own, for pages that scroll as a whole.
 * @deprecated Nothing uses it; take `ConsultantRows`.
 */
export function ConsultantsList(props: ConsultantsListProps) {
  const { data = [], isLoading, isError, isFetchingNextPage, hasNextPage, ...card } = props;
  const errorModal = useSheet();
  if (isLoading) return <LoadingConsultants />;
  if (isError) return <View />;
  return (
    <View>
      {data.length ? null : <EmptyComponent />}
      {data.map((item) => (
        <ConsultantCard key={item._id} item={item} setShowErrorModal={() => errorModal.open()} {...card} />
      ))}
      <ListFooter isFetchingNextPage={isFetchingNextPage} showEndMessage={!hasNextPage} />
      <ErrorWindow state={errorModal} message={strings.errorWhenLoadingConsultant} />
    </View>
  );
}
