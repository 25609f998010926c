import { fireEvent, screen, waitFor } from '@testing-library/react';
import { makeMutable } from 'react-native-reanimated';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { getZiriduOrderyId, GetMedicalTestsApi, type ZiriduOrderRecord } from '@/server/medical';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, openSheet, press } from '@/shell/testing';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { ZiriduMedicalTestBottomSheet } from './home-card/ZiriduMedicalTestBottomSheet';
import { MedicalTestModal, MedicalTestModalDetails } from './orders';
import { TestsHomeDeliveryBanner } from './TestsHomeDeliveryBanner';

const service = signedInService();
type OrderSheet = ReturnType<typeof useSheet<ZiriduOrderRecord>>;

async function delegatedOrder() {
  const { orderId } = await service.consultant('orderTests');
  return (await getZiriduOrderyId(orderId!)).order!;
}

test('the chosen tests go on in the order of the list, with the order that they belong to', async () => {
  const order = await delegatedOrder();
  const [first, second] = order.tests;
  const tests = [first!, second!, { ...first!, _id: 'third', name: { ar: 'الحديد', en: 'Iron' } }];
  openSheet((state) => <MedicalTestModalDetails state={state as OrderSheet} />, { ...order, tests });
  const box = (name: string) => screen.findByRole('checkbox', { name });
  for (const name of ['Iron', second!.name.en, first!.name.en, second!.name.en]) {
    fireEvent.click(await box(name));
  }
  await press(strings.continue);
  await waitFor(() => expect(inFront()?.name).toBe('select-ziridu-brenche-screen'));
  expect(inFront()?.params).toEqual({
    testPackage: undefined,
    tests: [tests[0], tests[2]],
    appointments: order.appointments,
    order: order._id,
  });
});

test('a package is taken as a whole', async () => {
  const [waiting] = (await GetMedicalTestsApi()).data;
  openSheet((state) => <MedicalTestModalDetails state={state as OrderSheet} />, waiting!);
  const name = `${waiting!.package!.name.en}. Result within 2 days`;
  expect(await screen.findAllByRole('checkbox')).toEqual([screen.getByRole('checkbox', { name })]);
  fireEvent.click(screen.getByText(strings.selectAll));
  await press(strings.continue);
  await waitFor(() => expect(inFront()?.params).toMatchObject({ testPackage: waiting!.package, tests: [] }));
});

test('a test without a result opens nothing', async () => {
  const half = (await GetMedicalTestsApi()).data.find(({ status }) => status === 'accepted')!;
  openSheet((state) => <MedicalTestModal state={state as OrderSheet} />, half);
  await screen.findByText(strings.waitingForTheResult);
  expect(screen.getAllByText(strings.medicalTestShowResult)).toHaveLength(1);
  await press(`${strings.medicalTestShowResult}, ${half.tests[0]!.name.en}`);
  await waitFor(() => expect(inFront()?.params).toEqual({ ziriduTest: half.tests[0] }));
});

test('an order that was paid on another phone isn’t offered again', async () => {
  const order = (await GetMedicalTestsApi()).data[0]!;
  const height = makeMutable(0);
  openScreens({
    host: () => (
      <ZiriduMedicalTestBottomSheet
        ziriduOrderId={order._id}
        isShown
        consultantName={{ ar: '', en: '' }}
        treatmentPlanBannerHeight={height}
      />
    ),
  });
  await press(strings.laboratoryTestsWerePrescribed);
  await press(strings.startNow2, 2);
  await screen.findByText(strings.sendTestRequestBefore);
  expect(screen.queryByText(strings.medicalTestDetails)).toBeNull();
  expect(await service.requests('v2.0/api/ziridu/orders/:id')).toHaveLength(1);
});

test.each([
  ['paid', {}, 1],
  ['of which nobody knows whether it is paid', { isPaid: undefined }, 1],
  ['unpaid', { isPaid: false }, 0],
])('who cancels an order that is %s, hears whom to ask about the money: %j', async (_case, more, times) => {
  const { data, ...page } = await GetMedicalTestsApi();
  const orders = [{ ...data.find(({ status }) => status === 'pending')!, ...more }];
  await service.fail({ path: 'v2.0/api/ziridu/orders', status: 200, body: { ...page, data: orders } });
  await openScreen('MedicalTests');
  const told = () => screen.queryAllByText(strings.moneyAfterCancelledOrder);
  await press(strings.orderMenu);
  fireEvent.click(await screen.findByText(strings.cancelRequest));
  await screen.findByText(strings.cancelOrderQuestion);
  expect(told()).toHaveLength(times);
  await press(strings.confirmDelete);
  await waitFor(() => expect(screen.queryByText(strings.cancelOrderQuestion)).toBeNull());
  expect(told()).toHaveLength(times);
  if (!times) return;
  await press(strings.communicateCustomerServiceTitle);
  await waitFor(() => expect(inFront()?.name).toBe('HelpCenter'));
});

test('a guest has no orders, and nobody is asked for them', async () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  await openScreen('MedicalTests');
  await screen.findByText(strings.noMedicalTestTitle);
  expect(await service.requests('v2.0/api/ziridu/orders')).toEqual([]);
});

test.each([
  ['chat-screen', '966', true],
  ['ziriduMedicalTestPackage', '966', false],
  ['chat-screen', '20', undefined],
])('the offer to come home, on %s for +%s', async (route, countryCode, leadsOn) => {
  store.dispatch({ type: 'update-user-info', payload: { countryCode } });
  openScreens({ [route]: TestsHomeDeliveryBanner });
  await waitFor(async () => expect(await service.requests('api/app-settings')).not.toEqual([]));
  if (leadsOn === undefined) return expect(screen.queryByText(strings.testsHomeDeliveryMessage)).toBeNull();
  await screen.findByText(strings.testsHomeDeliveryMessage);
  expect(screen.queryAllByRole('button')).toHaveLength(leadsOn ? 1 : 0);
});
