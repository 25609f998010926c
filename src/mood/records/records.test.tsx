import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { signedInPatient } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { addMoodRecord, getMoods } from '@/server/mood';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const DAY = 86_400_000;
const RECORD = 'v2.0/api/mood-records/:id';
const sent = async (path: string, method: string) =>
  (await service.requests(path)).filter((request) => request.method === method).map(({ body }) => body);

const addMood = async (place: number, date = Date.now()) => {
  const { moods } = await getMoods();
  const mood = moods[place]!;
  return addMoodRecord({ mood: mood._id, nameObj: mood.name, date });
};
const note = () => screen.findByLabelText('Note');
const write = async (value: string) => fireEvent.change(await note(), { target: { value } });

test('a corrected mood keeps its day, and without the scale also its mood', async () => {
  await openScreen('mood-history-screen');
  fireEvent.click(await screen.findByRole('tab', { name: 'History' }));
  const yesterday = new Date(Date.now() - DAY).toLocaleDateString('en', { weekday: 'long' });
  fireEvent.click(await screen.findByLabelText(new RegExp(yesterday)));
  await service.fail({ path: 'v2.0/api/moods', status: 500 });
  fireEvent.click(await screen.findByLabelText(/^Edit mood: Great, 09:30 am/));
  await write('I slept well');
  fireEvent.click(await screen.findByRole('radio', { checked: true }));
  await press('Save', 2);
  await screen.findByText('I slept well');
  const [change, ...more] = await sent(RECORD, 'PATCH');
  expect(more).toEqual([]);
  expect(change).toMatchObject({ nameObj: { en: 'Great' }, description: 'I slept well', reason: null });
  const { date } = change as { date: number };
  expect(new Date(date).toDateString()).toBe(new Date(Date.now() - DAY).toDateString());
});

test('a note is kept when its sheet closes until it is saved, and an emptied note is removed', async () => {
  await addMood(0);
  await openScreen('mood-details-screen');
  const edit = async () => fireEvent.click(await screen.findByLabelText(/^Edit mood: Great/));
  await edit();
  await write('half a thou');
  await press('Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await edit();
  expect(await note()).toHaveProperty('value', 'half a thou');
  await service.fail({ method: 'PATCH', path: RECORD, status: 500, times: 1 });
  await press('Save');
  await screen.findByText('We couldn’t save this. Please try again.');
  expect(await note()).toHaveProperty('value', 'half a thou');
  await write('');
  await press('Save');
  await waitFor(async () =>
    expect((await sent(RECORD, 'PATCH')).at(-1)).toMatchObject({ description: null }),
  );
});

test('the patient hears of a change that fails after its sheet was closed', async () => {
  await addMood(0);
  await openScreen('mood-details-screen');
  fireEvent.click(await screen.findByLabelText(/^Edit mood: Great/));
  await write('Better now');
  await service.fail({ method: 'PATCH', path: RECORD, status: 500, delayMs: 800, times: 1 });
  await press('Save');
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Edit mood')).toBeNull());
  await screen.findByText('We couldn’t save this. Please try again.');
});

test('a deletion whose reply got lost counts as done at the second try', async () => {
  const { _id } = await addMood(0);
  await openScreen('mood-details-screen');
  fireEvent.click(await screen.findByLabelText(/^Edit mood: Great/));
  await press('Delete this mood');
  await service.fail({ method: 'DELETE', path: `v2.0/api/mood-records/${_id}`, status: 404 });
  await press('Yes, delete');
  await waitFor(() => expect(screen.queryByLabelText(/^Edit mood/)).toBeNull());
});

test('one press adds one mood, three are the most for a day, and saving the last leads back', async () => {
  await addMood(0);
  await addMood(1);
  await openScreen('mood-details-screen');
  fireEvent.keyDown(await screen.findByRole('slider', { name: 'Your mood' }), { key: 'End' });
  await press('Continue', 2);
  const sheet = within(await screen.findByRole('dialog'));
  expect(await sent('v2.0/api/mood-records', 'POST')).toHaveLength(3);
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull();
  const faces = await sheet.findByRole('slider', { name: 'Your mood' });
  expect(faces.getAttribute('aria-valuetext')).toBe('Bad');
  await press('Save');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});

test('a patient who has gone on by then is not led back', async () => {
  await addMood(0);
  await openScreen('mood-details-screen');
  fireEvent.click(await screen.findByLabelText(/^Edit mood: Great/));
  await press('Save');
  await waitFor(() => expect(screen.queryByText('Edit mood')).toBeNull());
  act(() => navigationRef.navigate('programs'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 900)));
  expect(inFront()?.name).toBe('programs');
});

test('the settings show what the server holds, and switch nothing by themselves', async () => {
  store.dispatch({ type: 'update-user-info', payload: { shareMoodsWithConsultant: false } });
  // The patient has switched it on since, on another device.
  const body = [{ moodReminderTime: '08:00', shareMoodsWithConsultant: true }];
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', status: 200, body, times: 1 });
  await openScreen('mood-history-screen', { showToggles: true });
  const settings = () => sent('api/patients/:id', 'PATCH');
  await waitFor(() => expect(signedInPatient()?.moodReminderTime).toBe('08:00'));
  expect(await settings()).toEqual([{ moodReminderTime: '08:00' }]);

  const sharing = () => screen.getByLabelText('Share with my specialist', { selector: '[role=switch]' });
  const says = (state: string) => waitFor(() => expect(sharing().getAttribute('aria-checked')).toBe(state));
  await says('true');
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', status: 500, times: 1, delayMs: 300 });
  fireEvent.click(sharing());
  await says('false');
  await screen.findByText(/we can’t say whether this went through/);
  await says('true');

  // The server may have taken what got no reply, so it is asked again before the switch goes back.
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', status: 0, times: 1 });
  fireEvent.click(sharing());
  await waitFor(() => expect(signedInPatient()?.shareMoodsWithConsultant).toBe(false));
  await says('false');
});

test.each([
  ['may have arrived stays on', { status: 500 }, /we can’t say whether this went through/, true],
  ['was refused goes off', { status: 400, body: { msg: 'Not now' } }, 'Not now', false],
])('sharing that %s', async (_how, reply, sentence, isOn) => {
  store.dispatch({ type: 'update-user-info', payload: { shareMoodsWithConsultant: false } });
  await openScreen('mood-history-screen', { showToggles: true });
  const sharing = await screen.findByLabelText('Share with my specialist', { selector: '[role=switch]' });
  await waitFor(async () => expect(await sent('api/patients/:id', 'PATCH')).toHaveLength(1));
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', ...reply });
  fireEvent.click(sharing);
  // This is what a restart would find while the reply is awaited.
  expect(signedInPatient()?.shareMoodsWithConsultant).toBe(true);
  await screen.findByText(sentence);
  expect(sharing.getAttribute('aria-checked')).toBe(String(isOn));
});

test('a reminder is never on without a time', async () => {
  store.dispatch({ type: 'update-user-info', payload: { shareMoodsWithConsultant: true } });
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', status: 500, times: 1 });
  await openScreen('mood-history-screen', { showToggles: true });
  const reminder = () => screen.findByRole('switch', { name: 'Daily reminder' });
  await waitFor(async () => expect(await sent('api/patients/:id', 'PATCH')).toHaveLength(1));
  await waitFor(async () => expect((await reminder()).getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(await reminder());
  await waitFor(() => expect(signedInPatient()?.isMoodReminderEnabled).toBe(true));
  expect(signedInPatient()?.moodReminderTime).toBe('08:00');
});
