import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigate } from '@/foundation/navigation';
import { signedInPatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { updateStoredPatient } from '@/server/patient';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, press } from '@/shell/testing';
import OrganizationBanner from './OrganizationBanner';
import { workAddress } from './work-address';

const service = signedInService();

/** A card and a link are called what is written on them. */
const tap = async (text: string) => fireEvent.click(await screen.findByText(text));
const field = () => screen.findByLabelText(/^(Your e-mail|Code from)/);
const write = async (text: string) => fireEvent.change(await field(), { target: { value: text } });

test.each([
  ['noura', 'noura@waha.example.com'],
  ['noura@', 'noura@waha.example.com'],
  [' noura@waha.example.com ', 'noura@waha.example.com'],
  ['noura@health.gov.sa', 'noura@health.gov.sa'],
  ['noura@students.waha.example.com', 'noura@students.waha.example.com'],
  ['noura@example.org', undefined],
  ['noura@notwaha.example.com', undefined],
  ['noura@WAHA.EXAMPLE.COM', undefined],
  ['@', undefined],
  ['a b', undefined],
  [' ', undefined],
  ['n'.repeat(300), undefined],
])('what is typed is completed to an address of the organization, or refused: %#', (text, address) => {
  const checked = workAddress(text, 'waha.example.com');
  expect('address' in checked ? checked.address : undefined).toBe(address);
});

test('a welcome that comes late counts only for the organization that has checked', async () => {
  await openScreen('organization-screen');
  await tap('Waha University');
  await write('noura');
  await press(strings.validate);
  await screen.findByText('noura@waha.example.com');
  await service.fail({ path: 'v2.0/api/organizations/associates/verify-otp', delayMs: 600, times: 1 });
  await write('١٢٣٤');
  await press(strings.validate, 2);
  await press('Close');
  await tap('Health cluster');
  await waitFor(() => expect(signedInPatient()?.organization).toBeTruthy());
  await act(() => new Promise((passed) => setTimeout(passed, 1300)));
  expect(screen.queryByText(/^Welcome/)).toBeNull();
  expect(await field()).toHaveProperty('value', '');
  expect(await service.requests('v2.0/api/organizations/associates/verify-otp')).toHaveLength(1);
});

test('a guest signs in before anything is asked', async () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  await openScreen('organization-screen');
  await tap('Waha University');
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(screen.queryByRole('dialog')).toBeNull();
  store.dispatch(setNoLoginUser(false));
});

test('a request names what is missing, keeps what was typed when it fails, and is sent once', async () => {
  await openScreen('organization-screen');
  await tap(strings.halvio_business_contact_us_title);
  await press(strings.send);
  expect(screen.getAllByText(strings.required)).toHaveLength(3);
  const fill = (name: string, value: string) =>
    fireEvent.change(screen.getByLabelText(name), { target: { value } });
  fill(strings.organizationName, '  ');
  expect(screen.getAllByText(strings.required)).toHaveLength(3);
  fill(strings.organizationName, 'Oasis');
  fill(strings.phone, '٠٥٠١');
  fill(strings.Email1, 'me@oasis');
  expect(screen.getByText(strings.signup_email_invalid)).toBeTruthy();
  fill(strings.Email1, '2me@oasis.museum ');
  await service.fail({ path: 'v2.0/api/business-requests/organizations', status: 500, times: 1 });
  await press(strings.send);
  await screen.findByText(strings.someThingWentWrong);
  const before = (await service.requests('v2.0/api/business-requests/organizations')).length;
  await press(strings.send, 2);
  await screen.findByText(strings.SubmittingThanksDescription);
  const sent = await service.requests('v2.0/api/business-requests/organizations');
  expect(sent.slice(before).map(({ body }) => body)).toEqual([
    { organizationName: 'Oasis', phone: '0501', email: '2me@oasis.museum' },
  ]);

  await press(strings.done);
  await tap(strings.halvio_business_contact_us_title);
  expect(await screen.findByLabelText(strings.organizationName)).toHaveProperty('value', '');
});

describe('the banner', () => {
  const organization = 'a'.repeat(24);
  const open = async () => {
    updateStoredPatient(signedInPatient()!.id, { organization });
    openScreens({ host: OrganizationBanner });
    await screen.findByLabelText(strings.organizationBanner);
  };

  test('two taps report twice and search once; without doctors the list has no tabs', async () => {
    recorder.clear();
    await service.fail({
      path: 'v2.0/api/consultants/search',
      status: 200,
      body: { data: [], totalCount: 0 },
      delayMs: 100,
    });
    await open();
    await press(strings.organizationBanner, 2);
    await waitFor(() => expect(inFront()?.name).toBe('new-consultants-screen'));
    expect(inFront()?.params).toEqual({ isEmployee: true, organizationId: organization, hideSegments: true });
    expect(
      recorder.calls.filter(({ arguments: [name] }) => name === 'Organization Banner Clicked'),
    ).toHaveLength(4);
    const [search, ...others] = await service.requests('v2.0/api/consultants/search');
    expect(others).toEqual([]);
    expect(search!.query).toEqual({ page: '1', limit: '1', type: 'doctor', isEmployee: 'true' });
  });

  test('a patient who has gone on meanwhile isn’t led away', async () => {
    await service.fail({ path: 'v2.0/api/consultants/search', delayMs: 300 });
    await open();
    await press(strings.organizationBanner);
    act(() => navigate('walletPage'));
    await act(() => new Promise((passed) => setTimeout(passed, 600)));
    expect(inFront()?.name).toBe('walletPage');
  });
});
