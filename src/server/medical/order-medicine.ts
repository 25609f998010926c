import { notePatient, pause } from '@/foundation/here';
import { isUncertain, NotConfirmedError } from '@/server/failures';
import { queryClient, useServerMutation } from '@/server/query';
import { type MedicationOrder, placeMedicationOrderApi } from './pharmacy';
import { type DispensingOrder, type MedicinePrescriptionRecord } from './prescription-record';
import { getPrescriptionById, prescriptionsKey } from './prescriptions';

/** What came of a press on "order". */
type Outcome =
  | { isNew: true; orderNo: string }
  /** Nothing was ordered: the prescription was with a pharmacy before. Its order is null where the server tells no more. */
  | { isNew: false; order: DispensingOrder | null };

/** Whether a pharmacy has the prescription. One that it has refused is free again. */
export const isOrdered = ({ hasDispensingOrderRequest, dispensingOrder }: MedicinePrescriptionRecord) =>
  hasDispensingOrderRequest || Boolean(dispensingOrder && dispensingOrder.status !== 'rejected');

/** Milliseconds before each look for an order whose reply was lost: the pharmacy may still be taking it. */
const LOOKS = [1000, 3000];

/**
 * Orders the medicine of a prescription. A patient who gets it twice may take it twice, so nothing is sent unless the
 * prescription says that it is free, and a lost reply isn't called a failure before the prescription was read again.
 */
async function orderMedicine({ orderData }: { orderData: MedicationOrder }): Promise<Outcome> {
  const { prescriptionId, branchId } = orderData;
  const isSamePatient = notePatient();
  const earlier = await getPrescriptionById(prescriptionId);
  if (isOrdered(earlier)) return { isNew: false, order: earlier.dispensingOrder };
  if (!isSamePatient()) throw new Error('The patient has signed out');

  try {
    const { data } = await placeMedicationOrderApi({ orderData });
    return { isNew: true, orderNo: data.orderNo };
  } catch (failure) {
    // Cards that were drawn before mustn't offer the pharmacy again.
    void queryClient.invalidateQueries({ queryKey: prescriptionsKey() });
    const mayBeOrdered = isUncertain(failure);
    for (const wait of mayBeOrdered ? LOOKS : [0]) {
      await pause(wait);
      if (!isSamePatient()) throw failure;
      const now = await getPrescriptionById(prescriptionId).catch(() => undefined);
      if (!now && wait === LOOKS.at(-1)) throw new NotConfirmedError();
      if (!now || !isOrdered(now)) continue;
      const order = now.dispensingOrder;
      // The prescription was free before, so an order that names no branch is this one.
      return order && (order.branch._id || branchId) === branchId
        ? { isNew: true, orderNo: order.orderDetails.orderNo }
        : { isNew: false, order };
    }
    throw failure;
  }
}

export const usePlaceMedicationOrder = () => useServerMutation({ mutationFn: orderMedicine });
