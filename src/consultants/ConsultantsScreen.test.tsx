import { FAMILIES } from '@local-service/data/consultant-names';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { getTypes } from '@/server/consultants';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { type OpenedList } from '@/shared/opened-list';
import { openScreen } from '@/shell/testing';

// Whose list is never asked for again because a policy has come late.
const service = signedInService('later');
const SEARCH = 'v2.0/api/consultants/search';
const kinds = async () =>
  (await service.requests(SEARCH)).map(({ query }) => (query as { type?: string }).type);
const families = new RegExp(`(${FAMILIES.map(({ en }) => en).join('|')})$`);
const cards = () => screen.findAllByText(families);

test.each<[OpenedList, boolean]>([
  [{}, true],
  [{ isEmployee: true }, true],
  [{ isOffer50Discount: true }, false],
  [{ selfDevelopment: true }, false],
  [{ isCompanyConsultants: true }, false],
  [{ companyId: 'company' }, false],
  [{ hideTabs: true }, false],
  [{ hideSegments: true }, false],
  [{ insuranceData: { cchi: 'policy' } }, false],
])('a list opened with %j offers therapists and doctors apart: %s', async (opened, isSplit) => {
  await openScreen('new-consultants-screen', opened);
  await cards();
  const doctors = screen.queryByRole('tab', { name: 'Doctors' });
  expect(Boolean(doctors)).toBe(isSplit);
  if (!doctors) return expect(await kinds()).not.toContain('doctor');
  fireEvent.click(doctors);
  await waitFor(async () => expect(await kinds()).toEqual(['specialist', 'doctor']));
});

test('a clinic’s list asks for its first type, and for another one after a tap', async () => {
  const [first = '', second = ''] = (await getTypes()).map(({ _id }) => _id);
  await openScreen('new-consultants-screen', {
    mainClinics: 'clinic',
    clinicName: 'Sleep clinic',
    consultantTypeIds: [first, second],
  });
  const [, other] = await screen.findAllByRole('tab');
  await waitFor(async () => expect(await service.requests(SEARCH)).toHaveLength(1));
  fireEvent.click(other!);
  await waitFor(async () => expect(await service.requests(SEARCH)).toHaveLength(2));
  const asked = (types: string) => ({ query: { mainClinics: 'clinic', types } });
  expect(await service.requests(SEARCH)).toMatchObject([asked(first), asked(second)]);
});

test('couples’ consultants stand in one list, which a day narrows', async () => {
  await openScreen('coupleTherapy-consultants');
  await cards();
  expect(screen.queryByRole('tab')).toBeNull();
  fireEvent.click(screen.getByLabelText(/ Today, /));
  await waitFor(async () => expect(await service.requests(SEARCH)).toHaveLength(2));
  expect(await service.requests(SEARCH)).toMatchObject([
    { query: { canShareCallLink: 'true' } },
    { query: { canShareCallLink: 'true', nearestIdleEndDate: expect.any(String) } },
  ]);
});

test('a list that was left open overnight reads its free times again', async () => {
  await openScreen('coupleTherapy-consultants');
  await cards();
  const comeBack = () => act(() => void document.dispatchEvent(new Event('visibilitychange')));
  comeBack();
  expect(queryClient.isFetching({ queryKey: ['couple-therapy-consultants'] })).toBe(0);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 8 * 3_600_000);
  comeBack();
  clock.mockRestore();
  expect(queryClient.isFetching({ queryKey: ['couple-therapy-consultants'] })).toBe(1);
});
