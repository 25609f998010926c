import { fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { GetPrescriptionsAPI } from '@/server/medical';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const ORDER = 'v2.0/api/medication-dispensing/place-order';

async function chooseBranch(isOrdered = false) {
  const { data } = await GetPrescriptionsAPI();
  const { _id } = data.find(({ hasDispensingOrderRequest }) => hasDispensingOrderRequest === isOrdered)!;
  await openScreen('select-pharmacy-screen', {
    prescriptionId: _id,
    customerName: 'نورة القحطاني',
    customerPhone: '0512345678',
  });
  await press(strings.selectNearestBranch);
  const [row] = await screen.findAllByText(/^Riyadh - Building 12, Tahlia/);
  fireEvent.click(row!);
}

test('a medicine is ordered once, and the patient reads where it waits', async () => {
  await chooseBranch();
  await service.fail({ path: ORDER, status: 200, body: { success: false, message: 'NO_STOCK' }, times: 1 });
  await press(strings.confirmBranch);
  await screen.findByText(strings.someThingWentWrong);
  expect(screen.queryByText(/NO_STOCK/)).toBeNull();
  await press(strings.close);

  await press(strings.confirmBranch, 2);
  await waitFor(() => expect(inFront()?.name).toBe('booking-success-screen'));
  expect(inFront()?.params).toMatchObject({
    isPrescription: true,
    storeAddress: expect.stringMatching(/Tahlia/),
    orderNo: expect.stringMatching(/^70/),
  });
  const [, order, ...further] = await service.requests(ORDER);
  expect(further).toEqual([]);
  expect(order!.body).toMatchObject({ orderData: { deliveryType: 'P', customerPhone: '0512345678' } });
});

test('for a medicine that was ordered before, its order is shown in place of a second one', async () => {
  await chooseBranch(true);
  await press(strings.confirmBranch);
  await screen.findByText(strings.orderedBefore);
  screen.getByText('70018342');
  await press(strings.ok);
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  expect(await service.requests(ORDER)).toEqual([]);
});
