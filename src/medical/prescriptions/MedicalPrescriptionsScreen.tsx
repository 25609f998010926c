import { useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { locked, useLocked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { makeWatched } from '@/platform/watched';
import {
  type MedicinePrescriptionRecord,
  useGetPrescriptions,
  useRequestReFillPRescriptionAPI,
} from '@/server/medical';
import { useIsUnder18 } from '@/shared/own-identity';
import { failureTeller } from '@/shared/tell-failure';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { MedicalPrescriptionsEmptyComponentSvg } from '@/ui-kit/icons/pictures';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppointmentDetailsVerifyId, type SheetDocument } from '../documents';
import { PrescriptionDetailsModal } from '../pharmacy';
import { LoadingPlaceHolder, MedicalPrescriptionItem } from './MedicalPrescriptionItem';
import { RefillMedicalRequestSent } from './RefillMedicalRequestSent';

const REFILL = 'refill';

/**
 * The prescriptions for which the patient has asked for more since the start: a second visit must not ask
 * twice.
 */
const refilled = makeWatched<readonly string[]>([]);

/** The medicine that was prescribed for the patient, each prescription with its document or its order. */
export default function MedicalPrescriptions() {
  const prescriptions = useGetPrescriptions();
  const isUnder18 = useIsUnder18();
  const underAge = useSheet();
  const documents = useSheet<SheetDocument>();
  const details = useSheet<MedicinePrescriptionRecord>();
  const refillSent = useSheet();
  const problem = useSheet<string>();
  const id = details.value?._id ?? '';
  const refill = useRequestReFillPRescriptionAPI(id);
  const isAsking = useLocked(REFILL);
  const isSent = useSyncExternalStore(refilled.watch, refilled.get).includes(id);
  const translateYModal = useSharedValue(0);
  const areDetailsOpen = useRef(false);
  useEffect(() => {
    areDetailsOpen.current = details.visible;
  }, [details.visible]);

  const askForRefill = () =>
    void locked(REFILL, async () => {
      const tellFailure = failureTeller(strings.askForRefill, problem.open);
      try {
        await refill.mutateAsync();
        refilled.set([...refilled.get(), id]);
        // The patient may have closed them while this was on its way.
        if (areDetailsOpen.current) details.close(refillSent.open);
        else refillSent.open();
      } catch (failure) {
        tellFailure(failure);
      }
    });

  const renderItem = ({ item }: { item: MedicinePrescriptionRecord }) => (
    <MedicalPrescriptionItem
      item={item}
      onDownloadPress={(prescription) => (isUnder18 ? underAge.open() : documents.open({ prescription }))}
      setDetailsModal={details.open}
    />
  );
  return (
    <>
      <RecedingPage behind={translateYModal}>
        <View {...hiddenFromRecordings} style={styles.page}>
          <CollectionScreen title={strings.medicalPrescriptions} pages={prescriptions}>
            {(frame) => (
              <PagedList
                {...frame}
                inColumns
                hideIndicator
                pages={prescriptions}
                renderItem={renderItem}
                onEndReachedThreshold={0.2}
                placeholder={
                  <PlaceholderCards count={4}>
                    <LoadingPlaceHolder />
                  </PlaceholderCards>
                }
                empty={
                  <ListNote
                    icon={MedicalPrescriptionsEmptyComponentSvg}
                    title={strings.noPrescriptions}
                    hint={strings.noPrescriptionsDescription}
                  />
                }
                footer={
                  <View style={styles.footer}>
                    {prescriptions.isFetchingNextPage ? (
                      <PlaceholderCards count={1}>
                        <LoadingPlaceHolder />
                      </PlaceholderCards>
                    ) : null}
                  </View>
                }
                lineStyle={styles.line}
                contentContainerStyle={styles.list}
              />
            )}
          </CollectionScreen>
        </View>
      </RecedingPage>
      <ReloadProblem pages={prescriptions} />
      <AppointmentDetailsVerifyId state={documents} animatedValue={translateYModal} />
      <PrescriptionDetailsModal
        state={{ ...details, value: details.value?.dispensingOrder ?? null }}
        refill={{ isLoading: isAsking, isSent, onPress: askForRefill }}
      />
      <RefillMedicalRequestSent state={refillSent} />
      <ErrorWindow state={problem} />
      <InfoWindow state={underAge} message={strings.isLessThan18ForPrescreption} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: across.edge },
  line: { marginBottom: down.edge },
  footer: { minHeight: down.far },
});
