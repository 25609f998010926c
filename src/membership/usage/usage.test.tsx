import { screen, waitFor } from '@testing-library/react';
import { formatDate } from '@/foundation/text';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { HalvioPlusCount, renewalOf } from './HalvioPlusCount';
import { HalvioPlusSubscriptionModal } from './HalvioPlusSubscriptionModal';

const service = signedInService();
const open = { show: true, onClose: () => {} };

test.each([
  ['en', 2, 0, /used 0 of 2/],
  ['ar', 2, 0, /المجانية: 2، والمتبقي منها: جلستان/],
  ['ar', 2, 2, /والمتبقي منها: لا شيء/],
] as const)('in "%s" the sheet counts %s free sessions, %s of them used', (language, total, used, text) => {
  const usage = { halvioPlusTotalSessions: total, halvioPlusUsedSessions: used };
  renderIn(
    language,
    <HalvioPlusSubscriptionModal state={open} discountAmount={0} isFreeHalvioPlusSession {...usage} />,
  );
  screen.getByText(text);
});

test.each([
  ['2027-03-15', '2027-04-24', '01 Apr 2027'],
  ['2027-12-20', '2028-01-20', '01 Jan 2028'],
  ['2027-03-15', '2027-04-04', undefined],
])('on %s a membership until %s renews on %s', (now, end, renewal) => {
  const day = renewalOf(end, now);
  expect(day && formatDate(day, 'DD MMM YYYY', 'en')).toBe(renewal);
});

const DAY = 86_400_000;
const usage = (more: object) => ({
  coursesCount: 1,
  groupsCount: 3,
  patientHalvioPlusEndDate: new Date(Date.now() + 10 * DAY).toISOString(),
  subscriptionId: { plan: { sessions: 2 } },
  ...more,
});

test('the badge counts what was used, and never less than nothing is left', async () => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: usage({}) });
  renderIn(
    'en',
    <>
      <HalvioPlusCount isCourses />
      <HalvioPlusCount />
    </>,
  );
  await screen.findByText(/used: 1 , left: 1/);
  screen.getByText(/used: 3 , left: 0/);
  expect(screen.queryByText(/Renews on/)).toBeNull();
});

test.each([
  ['after the end', usage({ expired: true })],
  ['without a count', usage({ coursesCount: undefined })],
])('%s there is no badge', async (_when, body) => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body });
  const { container } = renderIn('en', <HalvioPlusCount isCourses />);
  await waitFor(() => expect(queryClient.getQueryData(halvioPlusSubscriptionKey())).toBeDefined());
  expect(container.textContent).toBe('');
});
