/*
 * Checks that `usePlaceMedicationOrder` never leads to a second order and reports honestly when
 * the outcome is in doubt. `order` goes through the steps of a patient, while the tests make the
 * prescription or the order's reply fail at a chosen moment. `sent` counts the orders that reached
 * the service.
 */
import { AxiosError } from 'axios';
import { http } from '@/server/client';
import { NotConfirmedError } from '@/server/failures';
import { renderAccessor, signedInService } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const PRESCRIPTION = 'v2.0/api/patient/:patient/medicine-prescriptions/:id';
const ORDER = 'v2.0/api/medication-dispensing/place-order';

/** Presses "order" for a medicine that can still be ordered, or for one that was. */
async function order(isOrdered = false) {
  const { data } = await server.GetPrescriptionsAPI();
  const { _id } = data.find(({ hasDispensingOrderRequest }) => hasDispensingOrderRequest === isOrdered)!;
  const [branch] = (await server.getMedicationBranches()).data;
  const { result } = renderAccessor(server.usePlaceMedicationOrder);
  return result.current.mutateAsync({
    orderData: {
      branchId: branch!._id,
      prescriptionId: _id,
      deliveryType: 'P',
      customerName: 'نورة القحطاني',
      customerPhone: '0512345678',
      storeCode: branch!.storeCode,
      shippingAddress: { cityName: branch!.city },
    },
  });
}
const sent = async () => (await service.requests(ORDER)).length;

test('nothing is sent for a medicine that was ordered before, or may have been', async () => {
  expect(await order(true)).toMatchObject({
    isNew: false,
    order: { status: 'DELIVERED_TO_CLIENT', orderDetails: { orderNo: '70018342' } },
  });
  // The first read of the prescription fails now, and without it no order may go out. The count
  // below covers both attempts.
  await service.fail({ path: PRESCRIPTION, status: 500 });
  await expect(order()).rejects.toThrow();
  expect(await sent()).toBe(0);
});

test('a medicine that the pharmacy refused can be ordered again', async () => {
  const medicinePrescription = { dispensingOrder: { status: 'rejected' } };
  // Only the first read gets this reply. A status of `rejected` doesn't count as ordered, so the
  // order goes ahead.
  await service.fail({ path: PRESCRIPTION, status: 200, body: { medicinePrescription }, times: 1 });
  expect(await order()).toMatchObject({ isNew: true });
});

describe('a reply that gets lost', () => {
  const lose = () =>
    http.interceptors.response.use((response) => {
      // The service has handled the order by the time this runs, so only its reply is lost. Other
      // replies pass unchanged, or the prescription couldn't be read again.
      if (response.config.url !== ORDER) return response;
      throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, response.config);
    });

  test('hides no order that the pharmacy has taken', async () => {
    const loss = lose();
    const outcome = await order().finally(() => http.interceptors.response.eject(loss));
    // The number can only come from the prescription that was read again, since the reply that had
    // it was thrown away.
    expect(outcome).toEqual({ isNew: true, orderNo: expect.stringMatching(/^70\d{6}$/) });
    expect(await sent()).toBe(1);
  });

  test('is a failure if the prescription says so, and unclear if it says nothing', async () => {
    // The order fails, but the prescription can still be read and shows no order, which makes the
    // failure certain.
    await service.fail({ path: ORDER, status: 0 });
    await expect(order()).rejects.not.toBeInstanceOf(NotConfirmedError);

    const loss = http.interceptors.response.use(async (response) => {
      // The first read succeeds and makes the later ones fail, so the order is sent but can't be
      // looked up. The address of the list has no such part and doesn't set this off.
      if (response.config.url?.includes('medicine-prescriptions/')) {
        await service.fail({ path: PRESCRIPTION, status: 500 });
      }
      return response;
    });
    const outcome = order().finally(() => http.interceptors.response.eject(loss));
    await expect(outcome).rejects.toBeInstanceOf(NotConfirmedError);
  });
});
