/*
 * Walks through the event survey as a patient would, against a local service that records
 * requests. The first test covers required answers, a failed attempt and the answers finally sent.
 * The second covers the ways out, which depend on the stars. The last one renders the older
 * `ItemSelector` by itself, in Arabic. The helpers find inputs by their labels, so the tests
 * depend on the English wording.
 */
import { idOf } from '@local-service/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
import { renderIn } from '@/ui-kit/testing';
import { ItemSelector } from './ItemSelector';

const service = signedInService();
const EVENT = idOf('event', 'Quieter nights');
const SURVEY = 'v2.0/api/events/survey';

/**
 * Answers each question that offers this label: "Satisfied" settles two and "No" four. The match
 * is exact, so "Very satisfied" is left alone.
 */
const choose = (label: string) => {
  const answers = screen.getAllByLabelText(label, { selector: '[role=radio]' });
  for (const answer of answers) fireEvent.click(answer);
};
const write = (question: string, value: string) =>
  fireEvent.change(screen.getByLabelText(question), { target: { value } });
/**
 * Counts the questions that are marked as lacking an answer.
 */
const missing = () => screen.queryAllByText(/\(Required\)/).length;

test('all nine answers are needed, "no" is one of them, and a failure keeps them', async () => {
  await openScreen('event-survey', { eventId: EVENT, eventRate: 4 });
  await press('Confirm');
  expect(missing()).toBe(9);
  act(() => choose('Satisfied'));
  act(() => choose('No'));
  act(() => choose('From family or friends'));
  const [topics, suggestions] = ['What should the next meetings be about?', 'What could we do better?'];
  // Blanks do not count as an answer, so this question is the one still missing below: 2 + 4 + 1
  // choices and one text make eight of nine.
  act(() => write(topics!, '   '));
  act(() => write(suggestions!, 'More time'));
  expect(missing()).toBe(1);
  await press('Confirm');
  // One missing answer is enough to keep the survey from being sent.
  expect(await service.requests(SURVEY)).toEqual([]);

  act(() => write(topics!, 'Sleep'));
  // Just the first attempt fails. The second goes out without anything being entered again, which
  // shows that the answers were kept.
  await service.fail({ path: SURVEY, status: 500, times: 1 });
  await press('Confirm', 2);
  await screen.findByText(/can’t say whether this went through/);
  await press('Close');
  await press('Confirm');
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'done-successfully', params: { fromEventSurvey: true } }),
  );
  // The failed attempt is recorded too, so the one that succeeded is the second.
  const sent = await service.requests(SURVEY);
  expect(sent).toHaveLength(2);
  // Each "no" has to arrive as `false` and must not be left out as if it were unanswered.
  expect(sent[1]!.body).toEqual({
    event: EVENT,
    specialistPerformanceValues: 3,
    sessionBenefit: 3,
    sufficientDuration: false,
    enoughTimeToTalk: false,
    preferToJoinSupportGroups: false,
    wouldRecommendFriend: false,
    futureSessionsTopics: 'Sleep',
    howYouKnowUS: 'FRIENDS',
    suggestions: 'More time',
  });
});

test.each([
  [5, 'share-with-community'],
  [4, 'home-bottom-tabs'],
])('after %s stars the arrow leads to %s, and the back key of a phone home', async (eventRate, name) => {
  await openScreen('event-survey', { eventId: EVENT, eventRate });
  await press('Back');
  expect(inFront()?.name).toBe(name);
  if (eventRate === 5) {
    // The sharing screen has taken the place of the survey, so going back from it skips the survey
    // and ends at home.
    act(() => navigationRef.goBack());
    expect(inFront()?.name).toBe('home-bottom-tabs');
  }
});

test('faces are worth 1 to 5, and their Arabic words follow what is rated', () => {
  const onChange = jest.fn();
  const faces = (program: boolean) =>
    renderIn('ar', <ItemSelector title="س" value={1} onChange={onChange} program={program} />);
  // The first rendering has to go before the second, because `getByRole` fails when it finds two
  // checked faces.
  const { unmount } = faces(false);
  expect(screen.getByRole('radio', { checked: true }).getAttribute('aria-label')).toBe('سيئة جداً');
  unmount();
  faces(true);
  expect(screen.getByRole('radio', { checked: true }).getAttribute('aria-label')).toBe('سيئ جداً');
  // The last word of the list for programs belongs to the fifth face, hence the 5.
  fireEvent.click(screen.getByLabelText('رائع'));
  expect(onChange).toHaveBeenCalledWith(5);
});
