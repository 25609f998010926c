/*
 * Plays the linking of an insurance through the real screen against a fake service, and checks
 * what the patient reads, what is sent and which events are reported. Each test goes through
 * `answer` first and then differs in how the service replies. Replies are set up before the button
 * that sends is pressed, since the request leaves at that moment.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { configureAxios } from '@/server/client';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';
import { AnalyticsLogEvent } from '@/foundation/analytics/app-events';
import { SetAnalyticsLogEvent } from '@/foundation/analytics/app-analytics';

// Only the function that sends events is replaced; the rest of the module stays real, so code that
// uses it runs unchanged.
jest.mock('@/foundation/analytics/app-analytics', () => ({
  ...jest.requireActual<object>('@/foundation/analytics/app-analytics'),
  SetAnalyticsLogEvent: jest.fn(),
}));

const service = signedInService();
const POLICIES = 'v2.0/api/insurance/waseel/cchi';
/**
 * Names alone, in the order of the calls, so a wrong order fails a test as much as a missing
 * event.
 */
const reported = () => jest.mocked(SetAnalyticsLogEvent).mock.calls.map(([name]) => name);
/**
 * The list of policies is read from the same path with GET, hence the filter.
 */
const sent = async () =>
  (await service.requests(POLICIES)).filter(({ method }) => method === 'POST').map(({ body }) => body);

beforeEach(async () => {
  // The mock lives as long as the file, so without this the events of the test before would be
  // counted again.
  jest.mocked(SetAnalyticsLogEvent).mockClear();
  store.dispatch({ type: 'auth-user', payload: await service.session('twoMemberships') });
  configureAxios();
});

/** Up to the button that sends. */
async function answer() {
  await openScreen('insurance-list-screen');
  await press('Link my insurance');
  await press('Continue');
  fireEvent.click(await screen.findByRole('radio', { name: 'Widowed' }));
  await press('Choose your occupation, Occupation');
  // No job is tapped: the list is confirmed as it opens, and the first test finds 'administration'
  // in the request.
  await press('Choose');
}

test('a patient with two memberships chooses one, and then has a policy', async () => {
  await answer();
  await press('Link the policy', 2);
  fireEvent.click(await screen.findByRole('radio', { name: '31048276' }));
  await press('Verify');
  await screen.findByText('Your insurance is linked');
  await screen.findByText('31048276');
  const answers = { maritalStatus: 'W', occupation: 'administration' };
  // The membership number takes the place of `systemType` in the second request, while the answers
  // are the same in both.
  expect(await sent()).toEqual([
    { ...answers, systemType: 1 },
    { ...answers, membershipNo: '31048276' },
  ]);
  // Being asked to choose a membership is a refusal of the first request, so 'unaccepted' comes
  // before the two events of success.
  expect(reported()).toEqual(['unaccepted', AnalyticsLogEvent.authorized, 'cchiVerifiedSuccess']);
});

/**
 * Has to match the sentence that the hook looks for at the start of an error. Otherwise the
 * patient would be shown the sentence instead of a choice.
 */
const SEVERAL = 'Your ID Number is having more than one valid membership no.';
const GENERAL = 'Please try again in a moment. Your answers are still here.';

// Each row gives a name, the status, the body, the text expected and the first event. A `message`
// wins over `errors`, and the event follows `fullStory`, not the status: 400 and 502 give the same
// one. In '(-)' the only piece is one character long and is dropped, which leaves no membership
// and so the general text.
test.each([
  ['its own words', 400, { message: 'Too old', errors: [`${SEVERAL} (11 22)`] }, 'Too old', 'unaccepted'],
  [
    'a clinic that isn’t covered',
    400,
    { errors: ['Member is not entitled to receive treatment in your facility'] },
    'Your policy doesn’t cover sessions at Halvio. Your insurer can tell you more about what it covers.',
    'unaccepted',
  ],
  ['any other error', 400, { errors: ['No'], fullStory: 'NO_INSURANCE_PLANS' }, 'No', 'unauthorized'],
  ['memberships without a number', 400, { errors: [`${SEVERAL} (-)`] }, GENERAL, 'unaccepted'],
  [
    'an error of a broken server',
    502,
    { errors: ['No'], fullStory: 'NO_INSURANCE_PLANS' },
    'No',
    'unauthorized',
  ],
  ['no reply', 0, undefined, GENERAL, 'unaccepted'],
])('a refusal is told: %s', async (_what, status, body, text, event) => {
  await service.fail({ method: 'POST', path: POLICIES, status, body });
  await answer();
  await press('Link the policy');
  await screen.findByText(text);
  expect(reported()).toEqual([event, 'cchiVerifiedFailure']);
  await press('Try again');
  await press('Continue');
  // The answers have to outlast the failure page, as its text promises.
  expect(screen.getByRole('radio', { name: 'Widowed' }).getAttribute('aria-checked')).toBe('true');
});

test('a policy whose reply got lost is linked, also for a patient who hasn’t waited', async () => {
  await answer();
  const policy = { _id: 'p', insuranceCompanyName: 'TAWUNIYA', insurancePlan: { memberCardId: '77' } };
  const loseReply = await service.hold({ method: 'POST', path: POLICIES, status: 0 });
  // The POST ends without a reply, but the list read afterwards holds the policy, and its card
  // number is what the test waits for.
  await service.fail({ method: 'GET', path: POLICIES, status: 200, body: { data: [policy], pageCount: 1 } });
  await press('Link the policy');
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' })[0]!);
  // The reply is let go only after the sheet has gone, or the test wouldn't cover a patient who
  // left early.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await loseReply();
  await screen.findByText('77');
});

test('a patient who opens the sheet again before the insurer has answered sees the answer there', async () => {
  await answer();
  const body = { message: 'Too old' };
  const refuse = await service.hold({ method: 'POST', path: POLICIES, status: 400, body });
  await press('Link the policy');
  fireEvent.click(screen.getAllByLabelText('Close')[0]!);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await press('Link my insurance');
  await screen.findByRole('radio', { name: 'Widowed' });
  await refuse();
  await screen.findByText('Too old');
  // The sheet that is opened again joins the request under way, so there is still just one.
  expect(await sent()).toHaveLength(1);
});
