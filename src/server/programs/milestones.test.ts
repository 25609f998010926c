import { strings } from '@/foundation/strings';
import * as server from '.';

afterEach(() => strings.setLanguage('ar'));

const stage = (fields: object) => server.readProgram({ mileStone: [fields] }).mileStone[0]!;

test.each([
  [0, null, null],
  [1, 'جلسة واحدة', '1 session'],
  [2, 'جلستان', '2 sessions'],
  [3, '3 جلسات', '3 sessions'],
  [10, '10 جلسات', '10 sessions'],
  [11, '11 جلسة', '11 sessions'],
])('%d sessions', (count, ar, en) => {
  const stages = [stage({ appointmentsCount: count - 1 }), stage({ appointmentsCount: 1 })];
  const counted = count ? stages : [stage({})];
  expect(server.getSessionsLabel(counted)).toBe(ar);
  strings.setLanguage('en');
  expect(server.getSessionsLabel(counted)).toBe(en);
});

test('a program says what it holds, and nothing about what it lacks', () => {
  const stages = [stage({ quizzes: [{}, {}], audio: [{}, {}, {}] })];
  expect([
    server.getMilestonesLabel(stages),
    server.getQuizzesLabel(stages),
    server.getMeditationsLabel(stages),
  ]).toEqual(['مرحلة واحدة', 'تمرينان', '3 جلسات تأمل']);
  for (const none of [[], null]) expect(server.getMilestonesLabel(none)).toBeNull();
});

test('only what the server calls completed counts as progress', () => {
  const [shown] = server.modifyMilestones(
    [
      stage({
        name: { ar: 'مرحلة', en: 'Stage' },
        appointments: [{ status: 'completed' }, { status: 'follow-up' }],
        quizzes: [{ quiz: { name: { ar: 'تمرين', en: 'Exercise' } }, completed: true }],
        audio: [{ listened: true, track: { title: { ar: 'تنفّس', en: 'Breathe' } } }],
      }),
    ],
    'en',
  );
  expect(shown).toMatchObject({
    name: 'Stage',
    progress: 0.5,
    appointments: [{ completed: true, dateLabel: '' }, { completed: false }],
    quizzes: [{ quiz: { name: 'Exercise' } }],
    audio: [{ track: { title: 'Breathe' } }],
  });
  const third = stage({ quizzes: [{ completed: true }, {}, {}] });
  expect(server.modifyMilestones([third, stage({})]).map(({ progress }) => progress)).toEqual([0.33, 0]);
});

test('the start of a session in words', () => {
  const day = new Date(2024, 2, 7).toISOString();
  expect(server.getDateLabel(day, 870, 'en')).toBe('07 Mar 2024 - 02:30 pm');
  expect(server.getDateLabel(day, 870, 'ar')).toMatch(/^07 مارس 2024 - 02:30 م$/);
});
