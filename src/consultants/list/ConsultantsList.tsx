import { View } from 'react-native';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { ListFooter } from '@/ui-kit/lists/ListFooter';
import { type CardSettings } from './ConsultantRows';
import { EmptyComponent } from './EmptyComponent';
import { LoadingConsultants } from './LoadingConsultants';
import { ProfileErrorSheet } from './ProfileErrorSheet';

interface ConsultantsListProps extends Pick<
  CardSettings,
  'transferredAppointmentId' | 'isOffer50Discount' | 'companyId'
> {
  data?: ConsultantCardItem[];
  isLoading: boolean;
  isError: boolean;
  isFetchingNextPage: boolean;
  hasNextPage: boolean;
}

/** A list without scrolling of its own, for pages that scroll as a whole. */
export function ConsultantsList(props: ConsultantsListProps) {
  const { data = [], isLoading, isError, isFetchingNextPage, hasNextPage, ...card } = props;
  const errorModal = useModalState();
  if (isLoading) return <LoadingConsultants />;
  if (isError) return <View />;
  return (
    <View>
      {data.length ? null : <EmptyComponent />}
      {data.map((item) => (
        <ConsultantCard key={item._id} item={item} setShowErrorModal={errorModal.onShow} {...card} />
      ))}
      <ListFooter isFetchingNextPage={isFetchingNextPage} showEndMessage={!hasNextPage} />
      <ProfileErrorSheet modal={errorModal} />
    </View>
  );
}
