import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type DispensingOrder } from '@/server/medical';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { Notice } from '@/ui-kit/states/Notice';
import { PharmacyOrder } from './PharmacyOrder';

interface PrescriptionDetailsModalProps {
  /** Of `useSheet`, opened with the pharmacy's order: null where the server tells no more than that there is one. */
  state: SheetState<DispensingOrder | null>;
  /** What to know before all else. */
  notice?: string;
  /** Offered once the patient has the medicine. */
  refill?: { isLoading: boolean; isSent: boolean; onPress: () => void };
}

/** Tells where the medicine of a prescription waits. */
export function PrescriptionDetailsModal({ state, notice, refill }: PrescriptionDetailsModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.prescription}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      {(order: DispensingOrder | null) => (
        <View {...hiddenFromRecordings} style={styles.contents}>
          {notice ? <Notice kind="tells">{notice}</Notice> : null}
          <PharmacyOrder
            branchName={localText(order?.branch.address)}
            orderNo={order?.orderDetails.orderNo}
            status={order?.status}
            latitude={order?.branch.latitude}
            longitude={order?.branch.longitude}
          />
          {refill && order?.status === 'DELIVERED_TO_CLIENT' ? <Refill {...refill} /> : null}
        </View>
      )}
    </Sheet>
  );
}

const Refill = ({ isSent, ...button }: NonNullable<PrescriptionDetailsModalProps['refill']>) =>
  isSent ? (
    <Notice kind="tells">{strings.refillRequestBottomSheetText}</Notice>
  ) : (
    <ActionButton kind="secondary" btnText={strings.askForRefill} {...button} />
  );

const styles = StyleSheet.create({ contents: { gap: down.edge } });
