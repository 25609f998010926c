import { strings } from '@/foundation/strings';
import { readEvent } from '@/server/events';
import { eventContent } from './content-items';

const labels = (startTime: string) =>
  eventContent(readEvent({ eventDate: { startDate: '2024-03-05' }, eventTime: { startTime } })).details.map(
    ({ details }) => details,
  );

test.each([
  ['en', '18:30', '06:30 pm'],
  ['en', '24:00', '12:00 am'],
  ['ar', '00:15', '12:15 ص'],
] as const)('an event says when it begins: %s %s', (language, startTime, clock) => {
  strings.setLanguage(language);
  expect(labels(startTime)).toEqual(['5.3.2024', clock]);
});

test('a recorded event says nothing of a time that it has not', () => {
  expect(eventContent(readEvent({ eventType: 'recorded' })).details).toEqual([]);
});
