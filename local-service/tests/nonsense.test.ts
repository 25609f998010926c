import axios from 'axios';
import { Database } from '../realtime/database';
import { mayUse } from '../realtime/rules';
import type { Patient } from '../data/server';
import { localService } from '../testing';

const me = 'a'.repeat(24);
const other = 'b'.repeat(24);

test('strange addresses and invalid messages don’t end the service', async () => {
  const { url } = localService();
  const status = async (path: string) => (await axios.get(url + path, { validateStatus: () => true })).status;
  expect(await status('/')).toBe(404);
  expect(await status('server/%E0%A4%A')).toBeGreaterThanOrEqual(400);
  for (const path of ['.ws?v=5', '.call?channel=c&uid=222']) {
    const socket = new WebSocket(url.replace('http', 'ws') + path);
    await new Promise((open) => (socket.onopen = open));
    socket.send('not a message');
    await new Promise((closed) => (socket.onclose = closed));
  }
  expect(await status('local/requests')).toBe(200);
});

test.each([
  ['patient', false],
  [`patient/${me}`, true],
  [`patient/${other}`, false],
  [`messages/${'c'.repeat(24)}${other}/x`, false],
  ['messages', false],
  ['/', false],
  ['flow', true],
])('the database lets a patient use %s: %s', (path, allowed) => {
  const database = new Database();
  database.update('/', {
    patient: { [other]: { lastInstant: 1 }, [me]: { lastInstant: 2 } },
    messages: { [`${'c'.repeat(24)}${other}`]: { x: 1 } },
    flow: 'FLOW_A',
  });
  const patients = [{ id: me }, { id: other }] as Patient[];
  expect(mayUse(patients, me, path, database.read(path))).toBe(allowed);
  // The patient can't write there either.
  expect(mayUse(patients, me, path, { [other]: null as never })).toBe(false);
});
