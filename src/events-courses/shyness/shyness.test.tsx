/*
 * Checks which lines, buttons and scores the section shows for each stage of a patient's way
 * through the course. Each case feeds a subscription and a prepared answer of the server to the
 * real section, and compares the texts found with those expected.
 */
import { screen } from '@testing-library/react';
import { type CourseSubscriptionRecord } from '@/server/courses';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import ShynessScaleSection from './ShynessScaleSection';

const service = signedInService();
const joined = { createdAt: '2026-01-01T10:00:00.000Z', isFinished: false } as CourseSubscriptionRecord;
const finished = { ...joined, isFinished: true };
const result = (total: number) => ({ total });

/**
 * The result follows the order of this list and not that of the screen. The scores match as whole
 * texts, which works because "/70" is a text element of its own.
 */
const shown = () =>
  ['Before the course', 'Start now', 'After the course', 'Continue', '40', '12'].filter((text) =>
    screen.queryByText(text),
  );

test.each([
  ['somebody new', undefined, {}, ['Before the course', 'Start now', 'After the course']],
  ['a result before', undefined, { before: result(40) }, ['Before the course', 'After the course', '40']],
  ['joined without a result', joined, {}, ['After the course']],
  ['finished without a result', finished, {}, ['After the course', 'Continue']],
  [
    'both results',
    finished,
    { before: result(40), after: result(12) },
    ['Before the course', 'After the course', '40', '12'],
  ],
])('the scale beside its course: %s', async (_who, subscription, progress, expected) => {
  // With status 200 `fail` serves as a way to prescribe the answer.
  await service.fail({
    path: 'v2.0/api/tests/shyness-scale-tests/progress',
    status: 200,
    body: { totalCount: 7, progress },
  });
  openScreens({ page: () => <ShynessScaleSection subscription={subscription} /> });
  // The section draws nothing until its data are there, so the check has to wait for the foot,
  // where 7 has replaced `{number}`.
  await screen.findByText('People who have taken it: 7');
  expect(shown()).toEqual(expected);
});
