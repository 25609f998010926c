import { type AppointmentRecord } from '@/foundation/store';
import { chatOpensAt, leadsOn } from './chat-opening';

const hour = 3_600_000;
const now = Date.parse('2026-03-10T10:00:00Z');
const midnight = '2026-03-10T00:00:00.000Z';

const open = 0;
const over = Infinity;
/** In hours from now. */
const startsIn = (hours: number) => ({ status: 'pending', dateV3: midnight, start_time: (10 + hours) * 60 });
const endedAgo = (hours: number) => ({ status: 'completed', end_time: now - hours * hour });

test.each<[string, Partial<AppointmentRecord>, number]>([
  ['waits until 12 hours before the start', startsIn(13), now + hour],
  ['is open in the last 12 hours', startsIn(11), now - hour],
  ['opens when the consultant writes first', { ...startsIn(13), consultantSentMessage: true }, open],
  ['stays closed without a known start', { status: 'pending' }, over],
  ['is open at once for an instant session', { type: 'instant', status: 'pending' }, open],
  ['is open while the session runs', { status: 'on-going', end_time: now - 24 * hour }, open],
  ['stays open for 12 hours after the end', endedAgo(11), open],
  ['closes after that', endedAgo(13), over],
  ['stays open after a follow-up', { ...endedAgo(13), isFollowUp: true }, open],
  ['stays open as long as the consultant allows', { ...endedAgo(13), isConsultantPermitChat: true }, open],
  ['stays open when nobody knows the end', { status: 'completed' }, open],
  ['closes when the session is called off', { status: 'cancelled' }, over],
  ['closes when another consultant has it', { status: 'transferred' }, over],
  ['stays open where only the record has run out', { status: 'expired' }, open],
])('the chat %s', (_, appointment, opensAt) => {
  expect(chatOpensAt({ _id: 'a1', ...appointment }, now)).toBe(opensAt);
});

test.each<[string, string, string[] | undefined, boolean]>([
  ['a session to come, wherever the consultant works', 'pending', ['EG'], true],
  ['a past one with a consultant of this country', 'completed', ['EG', 'SA'], true],
  ['a past one when nobody knows the country', 'completed', undefined, true],
  ['no past one with a consultant abroad', 'completed', ['EG'], false],
])('verified patients are led on from %s', (_, status, workCountries, expected) => {
  const consultant = { _id: 'c1', workCountries };
  expect(leadsOn({ _id: 'a1', status, consultant }, true)).toBe(expected);
  expect(leadsOn({ _id: 'a1', status, consultant }, false)).toBe(true);
});
