import { reduxStorage } from '@/foundation/storage';
import { startPersistence, store } from '.';
import { type AppAction, appReducer, type RootState } from './root-reducer';
import { onHasCommunityUser } from './slices/community';
import { setNoLoginUser } from './slices/utils';

const start = appReducer(undefined, { type: 'start' });
const after = (...actions: AppAction[]) => actions.reduce<RootState>(appReducer, start);

const session = { access_token: 'token', user: { id: 'p1', name: 'Sara', email: 's@example.com' } };
const member = { _id: 'm1', name: 'Omar' };

test('an edit of the patient keeps the rest of the session, and nothing while signed out', () => {
  const edit = { type: 'update-user-info', payload: { gender: 'FEMALE' } } as const;
  expect(after({ type: 'auth-user', payload: session }, edit).auth.user).toEqual({
    access_token: 'token',
    user: { ...session.user, gender: 'FEMALE' },
  });
  expect(after(edit).auth).toBe(start.auth);
});

test('signing out leaves the next patient nothing but the settings of the device', () => {
  const settings: AppAction[] = [
    { type: 'set-language-rtl', payload: false },
    { type: 'set-test-reminder', kind: 'gad-test', payload: 1 },
    { type: 'set-halvio-plus-modal-show', payload: true },
    { type: 'set_internet_Connection', payload: false },
    { type: 'set-statistics-numbers', payload: { ratesCount: 5 } },
    setNoLoginUser(true),
  ];
  const signedOut = after(
    ...settings,
    { type: 'auth-user', payload: session },
    { type: 'set-my-family-members', payload: [member] },
    { type: 'set-my-referral-key-link', payload: 'key' },
    { type: 'set-Y-BOCS-total', payload: 12 },
    { type: 'set-burnout-value', payload: { key: 'tired', value: 3 } },
    { type: 'set-stories-seen', id: 'g', storyId: 's', isSeen: true },
    onHasCommunityUser({ hasCommunityUser: true }),
    { type: 'utils/setAvalibleTreatmentPlans', payload: ['plan'] },
    { type: 'auth-reset' },
  );
  const left = after(...settings);
  expect(signedOut).toEqual({ ...left, testsReminders: { ...left.testsReminders, owner: 'p1' } });

  const remindedAfter = (id: string) => {
    const payload = { ...session, user: { ...session.user, id } };
    return appReducer(signedOut, { type: 'auth-user', payload } as AppAction).testsReminders['gad-test'];
  };
  expect([remindedAfter('p1'), remindedAfter('p2')]).toEqual([1, null]);
});

test('a record of an earlier version is merged field by field', async () => {
  await reduxStorage.setItem(
    'persist:root',
    JSON.stringify({
      auth: JSON.stringify({ user: session }),
      rtl: JSON.stringify({ rtl: false }),
      halvioPlusModal: JSON.stringify({ display: true, have5StarRate: true }),
      network: JSON.stringify({ isConnected: false }),
      _persist: JSON.stringify({ version: -1, rehydrated: true }),
    }),
  );
  const persistor = startPersistence();
  await new Promise<void>((done) => {
    persistor.subscribe(() => persistor.getState().bootstrapped && done());
  });
  // A second window in the same process must not wait for ever.
  expect(startPersistence().getState().bootstrapped).toBe(true);
  expect(store.getState()).toMatchObject({
    auth: { user: session, email: '', isWebengageHashedDataSaved: false },
    rtl: { rtl: false },
    halvioPlusModal: { display: true, have5StarRate: true, isNotificationsReminderModalDisplayed: false },
  });

  store.dispatch({ type: 'auth-reset' });
  await persistor.flush();
  const written = JSON.parse((await reduxStorage.getItem('persist:root')) ?? '') as Record<string, string>;
  expect(Object.keys(written).toSorted()).toEqual(
    ['_persist', 'auth', 'community', 'halvioPlusModal', 'rtl', 'testsReminders'].toSorted(),
  );
  expect(written.auth).not.toContain('token');
  expect(JSON.parse(written.rtl ?? '')).toEqual({ rtl: false });
});

test('the filter badge counts what is chosen', () => {
  const choose = (itemType: 'language' | 'subcategory', value: string): AppAction => ({
    type: 'set-selected-items',
    itemType,
    value,
  });
  const budget = (value: number[]): AppAction => ({ type: 'set-selected-items', itemType: 'budget', value });
  const chosen: AppAction[] = [choose('subcategory', 'a'), choose('subcategory', 'b'), budget([1, 2])];
  const count = (...actions: AppAction[]) => after(...actions).consultantsFilters.selectedItemsCount;
  expect(count(choose('language', 'ar'), choose('language', 'en'))).toBe(1);
  expect(count(choose('language', 'ar'), choose('language', 'ar'))).toBe(0);
  expect(count(...chosen, budget([3, 4]))).toBe(3);
  expect(count(...chosen, choose('subcategory', 'a'))).toBe(2);
  expect(count(...chosen, { type: 'reset-selected-items', itemType: 'subcategory' })).toBe(1);
  expect(count(...chosen, { type: 'reset-selected-items', itemType: 'typeId' })).toBe(3);
});

test('a call keeps its first start and is a video call while somebody sends video', () => {
  const party = (uid: number, hasVideo: boolean): AppAction => ({
    type: 'set-call-users',
    payload: { uid, newValue: { hasVideo } },
  });
  const call = after(
    { type: 'set-call-start-time', payload: 1 },
    { type: 'set-call-start-time', payload: 2 },
    party(222, true),
    party(555, false),
  ).callAppointment;
  expect(call).toMatchObject({ callStartTime: 1, callType: 'video' });
  expect(Object.keys(call.users)).toEqual(['patientUid', 'consultantUid']);
  expect(after(party(222, true), party(222, false)).callAppointment.callType).toBe('audio');
});

test('records are merged into the right entry', () => {
  const peer = (seen: object): AppAction => ({
    type: 'set-event-meeting-users',
    payload: { uid: 7, ...seen },
  });
  expect(after(peer({ hasAudio: true }), peer({ hasVideo: true })).eventMeeting.users[7]).toEqual({
    uid: 7,
    hasAudio: true,
    hasVideo: true,
  });

  const family = after({ type: 'set-my-family-members', payload: [member] });
  const update = (id: string): AppAction => ({
    type: 'update-family-member',
    payload: { id, newValue: { hasBasicPatientProfileData: true } },
  });
  expect(appReducer(family, update('m1')).myFamilyMembers.data).toEqual([
    { ...member, hasBasicPatientProfileData: true },
  ]);
  expect(appReducer(family, update('m2'))).toBe(family);

  const story = (storyId: string, isSeen: boolean): AppAction => ({
    type: 'set-stories-seen',
    id: 'g',
    storyId,
    isSeen,
  });
  expect(after(story('a', false), story('b', true), story('a', false)).seenStories.g).toEqual({
    seenItems: ['a', 'b'],
    isSeen: true,
  });
});

test('intake answers: one at a time, all at once, and none left over', () => {
  const whole = after(
    { type: 'set-user-profile-is-working', payload: true },
    { type: 'set-know-about-halvio', payload: 'OTHER' },
  ).patientProfile;
  expect(whole).toMatchObject({ isWork: true, howYouKnowUS: 'OTHER' });
  const next = appReducer({ ...start, patientProfile: { ...whole, mainComplain: 'sleep' } }, {
    type: 'set-user-profile-whole-app',
    payload: { gender: 'male', _id: 'profile' },
  } as AppAction);
  expect(next.patientProfile).toEqual({ ...start.patientProfile, gender: 'male' });
});
