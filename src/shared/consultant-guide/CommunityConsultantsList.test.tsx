import { screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { useFindCommunityConsultantsGuide } from '@/server/community';
import { signedInService } from '@/server/testing';
import { inFront, openScreens, press } from '@/shell/testing';
import { CommunityConsultantsList } from './CommunityConsultantsList';

const service = signedInService();

function Host() {
  const { data, isLoading } = useFindCommunityConsultantsGuide();
  return <CommunityConsultantsList data={data} isLoading={isLoading} />;
}

const nearestIdleTime = { date: '01/01/2027', time: { from: 600 } };

/** Opens the row with two consultants; the second one takes no new patients. */
async function openRow() {
  const data = [
    { _id: 'a', nameV2: { ar: 'أ', en: 'Noura' }, nearestIdleTime, totalRates: 7 },
    { _id: 'b', nameV2: { ar: 'ب', en: 'Sami' }, nearestIdleTime, allowOnlyOldPatientsBooking: true },
  ];
  const body = { page: 1, pageCount: 1, data };
  await service.fail({ path: 'v2.0/api/consultants/top-consultants', status: 200, body });
  openScreens({ host: Host });
  await screen.findByText('Noura');
  recorder.clear();
}
const told = () => recorder.calls.map(({ arguments: [name] }) => name);

test('a card says when there is time, and its button opens the profile', async () => {
  await openRow();
  expect(screen.getAllByText(strings.none)).toHaveLength(1);
  expect(screen.getByText('7')).toBeTruthy();
  await service.fail({ path: 'api/consultants', status: 200, body: [{ _id: 'a' }] });
  await press('Book now: Noura');
  await waitFor(() => expect(inFront()?.name).toBe('consultant-profile'));
  expect(inFront()?.params).toMatchObject({ id: 'a', isBookAgain: true });
  expect(told()).toEqual(['viewConsultantProfile', 'Book Now - Onboarding ', 'Book Now - Onboarding ']);
});

test('a profile that can’t be loaded says so, and the card can be pressed again', async () => {
  await openRow();
  await service.fail({ path: 'api/consultants', status: 500 });
  await press('Book now: Sami');
  expect(await screen.findByText(strings.errorWhenLoadingConsultant)).toBeTruthy();
  expect(inFront()?.name).toBe('host');
  expect(told()).toEqual([]);
});
