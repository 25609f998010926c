import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();
const LIST = 'v2.0/api/prescription/patientMedicinePrescription';

test('a card offers the document until the pharmacy has the prescription, and then its order', async () => {
  const order = { status: 'CREATED', orderDetails: { orderNo: '7' }, branch: { address: 'Olaya' } };
  const written = { createdAt: new Date(2024, 2, 5, 13, 5).toISOString() };
  const data = [
    { _id: 'free', ...written, dispensingOrder: order },
    { _id: 'unknown', ...written, hasDispensingOrderRequest: true },
    { _id: 'sent', ...written, hasDispensingOrderRequest: true, dispensingOrder: order },
  ];
  await service.fail({ path: LIST, status: 200, body: { data, page: 1, pageCount: 1 } });
  await openScreen('MedicationPrescriptions');
  await waitFor(() => expect(screen.getAllByText('05.03.2024')).toHaveLength(3));
  expect(screen.getAllByText('01:05 PM')).toHaveLength(3);
  expect(screen.getAllByText(strings.download2)).toHaveLength(2);
  expect(screen.getAllByText(strings.seeDetails)).toHaveLength(2);
  expect(screen.getAllByText('Pending')).toHaveLength(1);

  // A branch without a place has no way on the map: it would lead into the sea.
  await press(`${strings.seeDetails}, 05.03.2024`);
  await screen.findByText(/Olaya/);
  expect(screen.queryByText(strings.getLocation)).toBeNull();
});

test('a minor gets no document; a patient who has the medicine can ask for more', async () => {
  act(() => {
    store.dispatch({ type: 'update-user-info', payload: { date_of_birth: '01/01/2015' } });
  });
  await openScreen('MedicationPrescriptions');
  await press(`${strings.download2}, Dr. Abdullah Alotaibi`);
  await screen.findByText(strings.isLessThan18ForPrescreption);
  await press(strings.ok);
  await press(`${strings.seeDetails}, Dr. Abdullah Alotaibi`);
  const answer = await service.hold({ path: 'api/medicine-prescriptions/refill' });
  await press(strings.askForRefill, 2);
  // A patient who has closed the sheet hears of it, too.
  await press(strings.close);
  await waitFor(() => expect(screen.queryByLabelText(strings.askForRefill)).toBeNull());
  await answer();
  await screen.findByText(strings.refillRequestBottomSheetText);
  await press(strings.ok);
  await press(`${strings.seeDetails}, Dr. Abdullah Alotaibi`);
  await screen.findByText(strings.refillRequestBottomSheetText);
  expect(screen.queryByText(strings.askForRefill)).toBeNull();
  expect(await service.requests('api/medicine-prescriptions/refill')).toHaveLength(1);
});

test('nobody is sent to the pharmacy for an order that it has refused', async () => {
  const dispensingOrder = {
    status: 'rejected',
    orderDetails: { orderNo: '7' },
    branch: { address: 'Olaya' },
  };
  const data = [
    { _id: 'refused', consultant: { name: 'Dr. Omar' }, hasDispensingOrderRequest: true, dispensingOrder },
  ];
  await service.fail({ path: LIST, status: 200, body: { data, page: 1, pageCount: 1 } });
  await openScreen('MedicationPrescriptions');
  await press(`${strings.seeDetails}, Dr. Omar`);
  await screen.findByText(strings.medicineNotWaiting.rejected);
  expect(screen.queryByText(/Olaya/)).toBeNull();
});
