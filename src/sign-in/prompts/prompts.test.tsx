import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { ChooseCommunicationMethods } from './ChooseCommunicationMethods';
import { ChooseYourGenderModal } from './ChooseYourGenderModal';

const service = signedInService();
const close = jest.fn();
beforeEach(() => {
  close.mockClear();
  store.dispatch(setNoLoginUser(false));
  store.dispatch({ type: 'update-user-info', payload: { gender: null, communicationChannel: [] } });
});

const patient = () => store.getState().auth.user?.user;
const button = (name: string) => screen.findByRole('button', { name });
const changes = async () =>
  (await service.requests('api/patients/:id')).map(({ method, body }) => ({ method, body }));

test('choosing a gender saves it and closes the prompt', async () => {
  renderIn('ar', <ChooseYourGenderModal showModal setShowModal={close} />);
  const male = await button(strings.halvioMale);
  fireEvent.click(await button(strings.halvioFemale));
  fireEvent.click(male);
  await waitFor(() => expect(close).toHaveBeenCalledWith(false));
  expect(patient()).toMatchObject({ gender: 'female' });
  expect(await changes()).toEqual([{ method: 'PATCH', body: { gender: 'female' } }]);
});

test('a gender that could not be saved can be chosen again', async () => {
  await service.fail({ path: 'api/patients/:id', status: 500 });
  renderIn('en', <ChooseYourGenderModal showModal setShowModal={close} />);
  fireEvent.click(await button(strings.halvioMale));
  expect(screen.queryByRole('button', { name: strings.halvioMale })).toBeNull();
  expect(await screen.findByText(strings.notConfirmed)).toBeTruthy();
  await button(strings.halvioMale);
  expect(close).not.toHaveBeenCalled();
  expect(patient()).toMatchObject({ gender: null });
});

test('guests are not asked for their gender', () => {
  store.dispatch(setNoLoginUser(true));
  renderIn('en', <ChooseYourGenderModal showModal setShowModal={close} />);
  expect(screen.queryByText(strings.howCallYou)).toBeNull();
});

test.each([
  ['both', [], ['WHATSAPP', 'SMS'], { whatsapp: true, email: true }],
  ['one', ['whatsapp'], ['SMS'], { whatsapp: false, email: true }],
  ['none', ['whatsapp', 'NewsLetterAndPromotions'], [], undefined],
] as const)('channels: %s', async (_case, cleared, communicationChannel, event) => {
  renderIn('en', <ChooseCommunicationMethods show onClose={close} />);
  for (const key of cleared) fireEvent.click(await screen.findByRole('checkbox', { name: strings[key] }));
  recorder.clear();
  fireEvent.click(await button(strings.confirm));
  await waitFor(() => expect(close).toHaveBeenCalled());
  expect(await changes()).toEqual([{ method: 'PATCH', body: { communicationChannel } }]);
  expect(patient()).toMatchObject({ communicationChannel });
  const told = recorder.calls.filter(({ sink }) => sink === 'engagement');
  expect(told.map((call) => call.arguments)).toEqual(event ? [['preferred channel', event]] : []);
});

test('channels that could not be saved can be chosen again', async () => {
  await service.fail({ path: 'api/patients/:id', status: 500 });
  renderIn('en', <ChooseCommunicationMethods show onClose={close} />);
  fireEvent.click(await button(strings.confirm));
  expect(await screen.findByText(strings.notConfirmed)).toBeTruthy();
  expect(close).not.toHaveBeenCalled();
  expect(patient()).toMatchObject({ communicationChannel: [] });
});
