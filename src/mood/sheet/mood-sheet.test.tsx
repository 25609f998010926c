import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useEffect, useEffectEvent } from 'react';
import { store } from '@/foundation/store';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';
import { MoodSettingsModal } from './MoodSettingsModal';
import { promptForGender } from './prompts';

const RECORDS = 'v2.0/api/mood-records';
const ONE = `${RECORDS}/:id`;
const service = signedInService();
beforeEach(() => store.dispatch({ type: 'update-user-info', payload: { isMoodOnboardingShown: true } }));

function Host({ isInChat }: { isInChat?: boolean }) {
  const sheet = useSheet<string | undefined>();
  const open = useEffectEvent(() => sheet.open());
  useEffect(() => open(), []);
  return sheet.visible ? <MoodSettingsModal state={sheet} isInChat={isInChat} /> : null;
}

const openSheet = (isInChat?: boolean) =>
  renderIn(
    'en',
    <NavigationContainer>
      <Host isInChat={isInChat} />
    </NavigationContainer>,
  );

/** Finds what has this name on the page in view. A search by role takes seconds in a sheet of five pages. */
const named = (name: string) =>
  waitFor(() => {
    const all = [...document.querySelectorAll<HTMLElement>(`[aria-label="${name}"]`)];
    const inView = all.findLast((element) => !element.closest('[aria-hidden="true"]'));
    if (!inView) throw new Error(`Nothing in view is called "${name}".`);
    return inView;
  });
const press = async (name: string) => fireEvent.click(await named(name));
/** Moves the row of faces. */
const turn = async (places: number) => {
  const faces = await named('Your mood');
  for (let at = 0; at < places; at += 1) fireEvent.keyDown(faces, { key: 'ArrowRight' });
};
const write = async (value: string) => fireEvent.change(await named('Note'), { target: { value } });
const closed = () => waitFor(() => expect(document.querySelector('[role="dialog"]')).toBeNull());
const bodies = async (path: string, method: string) =>
  (await service.requests(path)).filter((request) => request.method === method).map(({ body }) => body);

test('one mood makes one record, also when it is pressed twice, corrected or emptied', async () => {
  openSheet();
  const go = await named('Continue');
  fireEvent.click(go);
  fireEvent.click(go);
  await write('A long day');
  fireEvent.click(screen.getByText('Work'));
  await service.fail({ method: 'PATCH', path: ONE, status: 500, times: 1 });
  await press('Continue');
  await screen.findByText('Something went wrong. Please try again.');
  await press('Close');
  await waitFor(() => expect(document.querySelectorAll('[role="dialog"]')).toHaveLength(1));
  expect(await named('Note')).toHaveProperty('value', 'A long day');

  await press('Back');
  await turn(1);
  await press('Continue');
  await waitFor(async () => expect(await bodies(ONE, 'PATCH')).toHaveLength(2));
  await write('');
  fireEvent.click(screen.getByText('Work'));
  await press('Continue');
  await closed();

  const [created, ...more] = (await bodies(RECORDS, 'POST')) as { date: number }[];
  expect(more).toEqual([]);
  const [, corrected, emptied] = await bodies(ONE, 'PATCH');
  expect(corrected).toMatchObject({ date: created!.date, nameObj: { en: 'Good' } });
  // The save that seemed to fail may still have reached the record, so it has to be emptied.
  expect(emptied).toMatchObject({ date: created!.date, reason: null, description: null });
});

test.each([
  ['a mood that stays brings recommendations', false, 2, true],
  ['one that is new brings none', false, 1, false],
  ['over the chat there are none', true, 9, false],
])('%s', async (_case, isInChat, counter, isOffered) => {
  await service.fail({
    path: 'v2.0/api/patient/:id/mood-counter-summary/:mood',
    status: 200,
    body: { counter },
  });
  openSheet(isInChat);
  await turn(3);
  await press('Continue');
  await named('Note');
  await press('Continue');
  if (isOffered) await screen.findByText('You have noted this feeling on 2 days.');
  else await closed();
});

test('a late reply counts, but doesn’t turn the page that the patient has gone back to', async () => {
  store.dispatch({ type: 'update-user-info', payload: { isMoodOnboardingShown: false } });
  openSheet();
  await press('Next');
  await service.fail({ method: 'POST', path: RECORDS, delayMs: 300, times: 1 });
  await press('Continue');
  await press('Back');
  await waitFor(() => expect(queryClient.isMutating()).toBe(1));
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  await press('Next');
  await press('Continue');
  await named('Note');
  expect(await bodies(RECORDS, 'POST')).toHaveLength(1);
  expect(await bodies(ONE, 'PATCH')).toHaveLength(1);
});

test('the first time ends with the reminder, which is switched on together with its time', async () => {
  store.dispatch({ type: 'update-user-info', payload: { isMoodOnboardingShown: false } });
  openSheet();
  await press('Next');
  await press('Continue');
  await named('Note');
  await press('Continue');
  await press('Turn on');
  await named('When shall we ask you?');
  const minute = await named('Minute');
  fireEvent.keyDown(minute, { key: 'End' });
  await press('Turn on');
  await closed();
  expect(await bodies('api/patients/:id', 'PATCH')).toEqual([
    { isMoodOnboardingShown: true },
    { isMoodReminderEnabled: true, moodReminderTime: expect.stringMatching(/^\d\d:59$/) },
  ]);
});

test('afterwards the patient is asked for a missing gender, but not somebody who signs in next', async () => {
  const isAsked = () => store.getState().homeInstantModal.isSelectGenderShowen;
  store.dispatch({ type: 'update-user-info', payload: { gender: null } });
  const late = promptForGender();
  const patient = store.getState().auth.user!.user!;
  store.dispatch({ type: 'update-user-info', payload: { id: 'somebody else' } });
  await late;
  expect(isAsked()).toBe(false);
  store.dispatch({ type: 'update-user-info', payload: { id: patient.id } });
  await promptForGender();
  expect(isAsked()).toBe(true);
});
