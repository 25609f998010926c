import { screen, waitFor } from '@testing-library/react';
import { getInsuranceList, type InsuranceMedicalService } from '@/server/insurance';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, press } from '@/shell/testing';
import { goToCheckout } from '../go-to-checkout';
import { type InsuranceRoutes } from '../routes';

const service = signedInService();
const ELIGIBILITY = 'v2.0/api/insurance/waseel/eligibility-check';
const SERVICES = 'v2.0/api/insurance/medical-services';
const answers = { chiefComplain: 'x', age: 31, dob: '1995-04-02' };
const costing = (price: number) => ({ _id: 's', code: 'c', price, text: { ar: 'x', en: 'x' } });

async function openServices() {
  await openScreen('insurance-list-screen');
  await press('Book an instant session');
  await press('Confirm');
}

test('the cheapest service leads to the complaint, and from there to checkout, as often as it is sent', async () => {
  await service.fail({
    path: ELIGIBILITY,
    status: 200,
    body: { patientShare: 15, maxAmountPaidByPatient: 20 },
  });
  const free = { _id: 'no price', text: 'No price' };
  await service.fail({
    path: SERVICES,
    status: 200,
    body: { data: [costing(400), free, { ...costing(150), _id: 'b' }] },
  });
  await openServices();
  const [first, ...others] = await screen.findAllByRole('radio');
  expect(first!.getAttribute('aria-label')).toContain('22.5 ');
  expect(others).toHaveLength(1);
  await press('Book now');
  await waitFor(() => expect(inFront()?.name).toBe('ChiefComplain'));
  const { medicalService, goToPaymentScreen } = inFront()!.params as NonNullable<
    InsuranceRoutes['ChiefComplain']
  >;
  const cchi = (await getInsuranceList(1)).data?.[0]?._id;
  expect(await goToPaymentScreen!(medicalService!, answers)).toBeUndefined();
  expect(inFront()).toMatchObject({
    name: 'payment-screen',
    params: {
      isInsuranceInstant: true,
      price: 20,
      insuranceMedicalService: 'b',
      insuranceData: answers,
      cchi,
    },
  });
});

test.each<[price: number, share: number | undefined, most: number | undefined, paid: number | undefined]>([
  [99.99, 12.5, 75, 12.5],
  [99.99, 15, 75, 15],
  [150, 20, 0, 0],
  [150, 0, 75, 0],
  [150, undefined, 75, undefined],
])('%s riyals with a share of %s and at most %s cost %s', async (price, patientShare, most, paid) => {
  const body = { patientShare, maxAmountPaidByPatient: most };
  await service.fail({ path: ELIGIBILITY, status: 200, body });
  openScreens({ form: () => null });
  const medicalService: InsuranceMedicalService = costing(price);
  const problem = await goToCheckout({ cchi: 'x', eligibility: undefined, service: medicalService, answers });
  expect(problem === undefined).toBe(paid !== undefined);
  expect((inFront()?.params as { price?: number } | undefined)?.price).toBe(paid);
  expect(await service.requests(ELIGIBILITY)).toHaveLength(1);
});

test('nobody waits for a list that doesn’t come', async () => {
  await service.fail({ path: SERVICES, status: 0, times: 1 });
  await openServices();
  await screen.findByText(/^You seem to be offline/);
  await press('Try again');
  expect(await screen.findAllByRole('radio')).toHaveLength(3);
});
