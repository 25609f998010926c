import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useNoLoginUser } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { useGetMedicalTests, type ZiriduOrderRecord } from '@/server/medical';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { MedicalTestCard, type MedicalTestCardProps } from './MedicalTestCard';
import { MedicalTestList } from './MedicalTestList';
import { MedicalTestModal } from './MedicalTestModal';

const noOrders = {
  data: [],
  isError: false,
  isPaused: false,
  isRefetching: false,
  refetch: () => {},
  refresh: async () => {},
};

/** All laboratory orders of the patient with their results. Orders can be cancelled where the host offers it. */
export function MedicalTestsHOC(
  cancelling: Pick<MedicalTestCardProps, 'requestCancelMedicalTest' | 'isLoading'>,
) {
  const isGuest = useNoLoginUser();
  const orders = useGetMedicalTests(undefined, !isGuest);
  const pages = isGuest ? noOrders : orders;
  const result = useSheet<ZiriduOrderRecord>();
  const translateYModal = useSharedValue(0);
  const renderItem = ({ item }: { item: ZiriduOrderRecord }) => (
    <MedicalTestCard item={item} setMedicalTestModal={result.open} {...cancelling} />
  );
  return (
    <>
      <RecedingPage behind={translateYModal}>
        <View {...hiddenFromRecordings} style={styles.page}>
          <CollectionScreen title={strings.medicalTests} pages={pages}>
            {(frame) => <MedicalTestList {...frame} pages={pages} renderItem={renderItem} />}
          </CollectionScreen>
        </View>
      </RecedingPage>
      {isGuest ? null : <ReloadProblem pages={orders} />}
      <MedicalTestModal state={result} animatedValue={translateYModal} />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
