import { notePatient, pause } from '@/foundation/here';
import { isUncertain, settled } from '@/server/failures';
import { queryClient, useServerMutation } from '@/server/query';
import { type MedicationOrder, placeMedicationOrderApi } from './pharmacy';
import { type DispensingOrder, type MedicinePrescriptionRecord } from './prescription-record';
import { getPrescriptionById, prescriptionsKey } from './prescriptions';

/** The result of a press on "order". */
type Outcome =
  | { isNew: true; orderNo: string }
  /** Nothing was ordered: a pharmacy had the prescription already. `order` is null if no more is known. */
  | { isNew: false; order: DispensingOrder | null };

/** Whether a pharmacy has the prescription. If it has refused it, it can be ordered again. */
export const isOrdered = ({ hasDispensingOrderRequest, dispensingOrder }: MedicinePrescriptionRecord) =>
  hasDispensingOrderRequest || Boolean(dispensingOrder && dispensingOrder.status !== 'rejected');

/**
 * Orders the medicine of a prescription. A patient who gets it twice may take it twice. So nothing is sent
 * unless the prescription says that it can be ordered, and after a failure it is read again first.
 */
async function orderMedicine({ orderData }: { orderData: MedicationOrder }): Promise<Outcome> {
  const { prescriptionId, branchId } = orderData;
  const isSamePatient = notePatient();
  const earlier = await getPrescriptionById(prescriptionId);
  if (isOrdered(earlier)) return { isNew: false, order: earlier.dispensingOrder };
  if (!isSamePatient()) throw new Error('The patient has signed out');

  async function look(wait = 0): Promise<Outcome | undefined> {
    await pause(wait);
    if (!isSamePatient()) throw new Error('The patient has signed out');
    const now = await getPrescriptionById(prescriptionId);
    if (!isOrdered(now)) return undefined;
    const order = now.dispensingOrder;
    // There was no order before this one, so an order that names no branch is this one too.
    return order && (order.branch._id || branchId) === branchId
      ? { isNew: true, orderNo: order.orderDetails.orderNo }
      : { isNew: false, order };
  }
  const sent = placeMedicationOrderApi({ orderData }).then(({ data }): Outcome => ({
    isNew: true,
    orderNo: data.orderNo,
  }));
  return settled(sent, {
    async find(failure) {
      // Cards that were drawn before must no longer offer the pharmacy.
      void queryClient.invalidateQueries({ queryKey: prescriptionsKey() });
      if (!isUncertain(failure)) return look();
      // The pharmacy may still be working on the order.
      return (await look(1000).catch(() => undefined)) ?? look(3000);
    },
    // A refusal can mean that it was ordered at another pharmacy, on another phone.
    mayHideYes: () => true,
  });
}

export const usePlaceMedicationOrder = () => useServerMutation({ mutationFn: orderMedicine });
