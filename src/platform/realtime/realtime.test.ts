import { PATIENT_ID } from '@local-service/data/server';
import { newToken } from '@local-service/tokens';
import {
  currentUser,
  mergeValue,
  onChild,
  onValue,
  readOnce,
  setValue,
  signInWithCustomToken,
  signOutRealtime,
} from '.';

const until = async (holds: () => boolean) => {
  for (let tries = 0; tries < 100 && !holds(); tries += 1)
    await new Promise((resolve) => setTimeout(resolve, 20));
  expect(holds()).toBe(true);
};

test('values are written, merged, read by query and removed', async () => {
  await setValue('notes/one', { text: 'a', seen: false });
  await mergeValue('notes/one', { seen: true });
  expect(await readOnce('notes/one')).toEqual({ text: 'a', seen: true });
  await setValue('notes/two', { text: 'b' });
  expect(await readOnce({ path: 'notes', orderByChild: 'text', equalTo: 'b' })).toEqual({
    two: { text: 'b' },
  });
  await setValue('notes', null);
  expect(await readOnce('notes')).toBeNull();
});

test('each listener ends alone, even if the same function is attached twice or not attached yet', async () => {
  await setValue('count', 1);
  const heard = jest.fn();
  const never = jest.fn();
  const stopFirst = onValue('count', heard);
  const stopSecond = onValue('count', heard);
  onValue('count', never)();
  await until(() => heard.mock.calls.length === 2);
  stopFirst();
  await setValue('count', 2);
  expect(heard.mock.calls).toEqual([[1], [1], [2]]);
  stopSecond();
  await setValue('count', 3);
  expect(heard).toHaveBeenCalledTimes(3);
  expect(never).not.toHaveBeenCalled();
});

test('children are reported with their keys, beginning with the last one', async () => {
  await setValue('talk', { a: { n: 1 }, b: { n: 2 } });
  const events: unknown[] = [];
  const report = (kind: string) => (value: unknown, key: string) => void events.push([kind, key, value]);
  const stop = onChild(
    { path: 'talk', limitToLast: 1 },
    { added: report('added'), changed: report('changed'), removed: report('removed') },
  );
  await until(() => events.length === 1);
  await setValue('talk/b/n', 3);
  await setValue('talk/c', { n: 4 });
  stop();
  await setValue('talk/d', { n: 5 });
  expect(events).toEqual([
    ['added', 'b', { n: 2 }],
    ['changed', 'b', { n: 3 }],
    ['removed', 'b', { n: 3 }],
    ['added', 'c', { n: 4 }],
  ]);
});

test('a patient’s own node opens at the sign-in and closes when it ends', async () => {
  const own = `PatientChatCount/${PATIENT_ID}`;
  const denied = { code: 'database/permission-denied' };
  await expect(setValue(own, 1)).rejects.toMatchObject(denied);
  await expect(readOnce(own)).rejects.toMatchObject(denied);
  const refused = jest.fn();
  onValue(own, () => {}, refused);
  await until(() => refused.mock.calls.length === 1);
  expect(refused).toHaveBeenCalledWith(expect.objectContaining(denied));

  expect(currentUser()).toBeNull();
  expect(await signInWithCustomToken(newToken(PATIENT_ID))).toEqual({ uid: PATIENT_ID });
  await setValue(own, 4);
  expect(await readOnce(own)).toBe(4);

  await signOutRealtime();
  expect(currentUser()).toBeNull();
  await expect(readOnce(own)).rejects.toMatchObject(denied);
  await expect(signInWithCustomToken('nobody')).rejects.toMatchObject({
    code: expect.stringMatching(/^auth\//),
  });
});
