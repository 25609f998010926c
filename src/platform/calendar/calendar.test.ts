import { calendarFile } from './calendar-file';
import * as phone from './service.native';

const mockUpdate = jest.fn(async (_change: object) => {});
const mockCreate = jest.fn(async (_calendar: string, _event: object) => ({ id: '17', update: mockUpdate }));
const mockAsk = jest.fn(async () => 'granted');
const mockCalendars = [
  { name: 'Holidays', allowsModifications: false, isPrimary: true },
  { name: 'Hidden', allowsModifications: true, isVisible: false, isPrimary: true },
  { name: 'Work', allowsModifications: true, isVisible: true },
  { name: 'Own', allowsModifications: true, isVisible: true, isPrimary: true },
].map((calendar) => ({ ...calendar, createEvent: (event: object) => mockCreate(calendar.name, event) }));

jest.mock('expo-calendar', () => ({
  AlarmMethod: { ALERT: 'alert' },
  EntityTypes: { EVENT: 'event' },
  getCalendars: async () => mockCalendars,
}));
jest.mock('../permissions', () => ({ requestPermission: () => mockAsk() }));

const entry = {
  title: 'Session; Dr. Sara, 45 min\nHalvio',
  start: new Date('2026-03-01T21:30:00+03:00'),
  end: new Date('2026-03-01T22:15:00+03:00'),
};

test('Android writes into the calendar that the patient sees, after a yes, and adds the alarm to that entry', async () => {
  expect(await phone.addEntry(entry)).toBe('17');
  const event = { title: entry.title, startDate: entry.start, endDate: entry.end };
  expect(mockCreate.mock.calls).toEqual([['Own', event]]);
  await phone.setAlarm('17', entry, 60);
  expect(mockUpdate).toHaveBeenCalledWith({ alarms: [{ relativeOffset: -60, method: 'alert' }] });

  mockAsk.mockResolvedValueOnce('denied');
  expect(await phone.addEntry(entry)).toBeNull();
  expect(mockCreate).toHaveBeenCalledTimes(1);
});

test('a calendar file holds the entry in UTC, and the alarm comes with a newer form of the same entry', () => {
  const first = calendarFile('a1', entry).split('\r\n');
  expect(first).toEqual(
    expect.arrayContaining([
      'UID:a1',
      'SEQUENCE:0',
      'DTSTART:20260301T183000Z',
      'DTEND:20260301T191500Z',
      'SUMMARY:Session\\; Dr. Sara\\, 45 min\\nHalvio',
    ]),
  );
  expect(first).not.toContain('BEGIN:VALARM');
  const second = calendarFile('a1', entry, 60).split('\r\n');
  expect(second).toEqual(expect.arrayContaining(['UID:a1', 'SEQUENCE:1', 'TRIGGER:-PT60M']));
});

test('long Arabic titles are folded between letters', () => {
  const title = 'جلسة مع الأخصائية النفسية سارة عبد الرحمن 🌿 '.repeat(4);
  const file = calendarFile('a1', { ...entry, title });
  expect(Math.max(...file.split('\r\n').map((line) => Buffer.byteLength(line)))).toBeLessThanOrEqual(75);
  expect(file.replaceAll('\r\n ', '')).toContain(`SUMMARY:${title}\r\n`);
});
