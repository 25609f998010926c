import { idOf } from '@local-service/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setDeepLinkingClinicId, setNoLoginUser } from '@/foundation/store/slices/utils';
import { chooseVariant } from '@/server/experiments';
import { signedInService } from '@/server/testing';
import { openScreen, openScreens } from '@/shell/testing';
import BookingOptionsList from './BookingOptionsList';

jest.mock('@/server/experiments', () => ({ variantsInTurn: jest.fn(), chooseVariant: jest.fn() }));

const service = signedInService();
const Nothing = () => null;
const host = { setErrorModal: jest.fn(), setShowInstantConsultModal: jest.fn() };
const Home = () => <BookingOptionsList {...host} />;

const open = () => openScreens({ home: Home, elsewhere: Nothing });

const press = async (name: string) => {
  const title = await screen.findByText(name);
  await act(async () => void fireEvent.click(title));
};
const goElsewhere = () => act(async () => navigationRef.navigate('elsewhere' as never));
const route = () => navigationRef.getCurrentRoute();
const pause = (milliseconds: number) => new Promise<void>((done) => void setTimeout(done, milliseconds));
const answersLater = () => {
  let answer = (_flow: string) => {};
  jest.mocked(chooseVariant).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  return (flow: string) => act(async () => answer(flow));
};

beforeEach(() => {
  store.dispatch(setNoLoginUser(false));
});

test.each([
  ['in the first variant', 'FLOW_A', 'Sleep clinic', false],
  ['in the first variant, with one kind of consultant', 'FLOW_A', 'General medicine clinic', true],
  ['in another one', 'FLOW_B', 'General medicine clinic', undefined],
  ['as a guest', undefined, 'General medicine clinic', true],
])('%s a clinic opens its own consultants', async (_who, flow, clinicName, hideTabs) => {
  if (flow) jest.mocked(chooseVariant).mockResolvedValueOnce(flow);
  else act(() => void store.dispatch(setNoLoginUser(true)));
  open();
  await press(clinicName);
  await waitFor(() => expect(route()?.name).toBe('new-consultants-screen'));
  expect(route()!.params).toMatchObject({ clinicName, mainClinics: idOf('clinic', clinicName) });
  expect((route()!.params as { hideTabs?: boolean }).hideTabs).toBe(hideTabs);
  expect(store.getState()).toMatchObject({
    appointmentTag: { appointmentTag: 'NORMAL_SCHEDULED' },
    currentClicic: { mainClinic: idOf('clinic', clinicName) },
  });
});

test('the clinics stay when their heading comes later', async () => {
  await service.fail({ path: 'api/app-settings', delayMs: 500 });
  await openScreen('main-clinic');
  await screen.findByText('Sleep clinic');
  expect(await screen.findByText('Our clinics')).toBeTruthy();
  expect(screen.getByText('Sleep clinic')).toBeTruthy();
});

test('a card that takes its time opens once, and only for a patient who has waited', async () => {
  open();
  let answer = answersLater();
  await press('Book an instant session');
  await press('Book an instant session');
  await answer('FLOW_WITH_DURATION');
  expect(host.setShowInstantConsultModal).toHaveBeenCalledTimes(1);
  expect(chooseVariant).toHaveBeenCalledTimes(1);

  answer = answersLater();
  await press('Sleep clinic');
  await goElsewhere();
  await answer('FLOW_A');
  expect(route()?.name).toBe('elsewhere');
});

test('a link opens the clinic that it names, however it is kept, unless the patient has gone on', async () => {
  const follow = (id: string) => act(async () => void store.dispatch(setDeepLinkingClinicId(id)));
  await service.fail({ path: 'v2.0/api/main-clinics/:id', delayMs: 300 });
  open();
  await screen.findByRole('button', { name: /^Sleep clinic.*night/ });
  store.dispatch(setAppointmentTag({ appointmentTag: 'INSTANT' }));

  await follow('gone');
  await waitFor(async () => expect(await service.requests('v2.0/api/sub-clinics/gone')).toHaveLength(1));
  expect(route()?.name).toBe('home');

  await follow(idOf('clinic', 'Anxiety and panic'));
  await act(async () => {
    while (route()?.name === 'home') await pause(20);
  });
  expect(route()?.name).toBe('new-consultants-screen');
  expect(route()?.params).toMatchObject({
    subClinics: idOf('clinic', 'Anxiety and panic'),
    clinicName: 'Anxiety and panic',
    hideTabs: false,
  });
  expect(store.getState().appointmentTag.appointmentTag).toBe('INSTANT');

  await follow(idOf('clinic', 'Anxiety and mood clinic'));
  await goElsewhere();
  await act(() => pause(600));
  expect(route()?.name).toBe('elsewhere');
});
