import { act, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { useSharedValue } from 'react-native-reanimated';
import { storage } from '@/foundation/storage';
import { addMoodRecord, getMoods } from '@/server/mood';
import { signedInService } from '@/server/testing';
import { inFront, openScreens, press } from '@/shell/testing';
import { MoodsList } from '../daily/MoodsList';
import { MoodRecommendationModalWrapper, MyMoodsV2 } from '.';

const service = signedInService();
// Their own clock would go on after the last test.
afterEach(() => void jest.useRealTimers());
const DAILY = 'v2.0/api/patient-daily-moods';

async function addMood(place: number, date = Date.now()) {
  const { moods } = await getMoods();
  return addMoodRecord({ mood: moods[place]!._id, nameObj: moods[place]!.name, date });
}

const Recommendations = () => (
  <MoodRecommendationModalWrapper translateYRecommendationModal={useSharedValue(0)} />
);
const LongHome = () => <MoodsList translateYMoodSettingsModal={useSharedValue(0)} />;

test('today’s card shows the latest mood of today and leads to the history', async () => {
  const now = Date.now();
  await addMood(3, now);
  await addMood(0, now - 1);
  openScreens({ home: MyMoodsV2 });
  await press('Sad, Mood history');
  await waitFor(() => expect(inFront()?.name).toBe('mood-history-screen'));
});

test('recommendations come once, and are marked only when it is known that they are due', async () => {
  const { _id } = await addMood(3);
  await service.fail({ path: `${DAILY}/recommendation-availability`, delayMs: 300, times: 1 });
  const view = openScreens({ home: Recommendations });
  await screen.findByRole('dialog', { name: 'For you today' });
  await screen.findByText('Perhaps you already felt like this 2 days ago');
  await waitFor(async () => {
    const asked = (await service.requests()).filter(({ path }) => path.startsWith(DAILY));
    expect(asked.map(({ path }) => path.slice(DAILY.length + 1))).toEqual([
      'by-date',
      'recommendation-availability',
      _id,
    ]);
  });
  // A change of language draws the home again in the same way.
  view.unmount();
  openScreens({ home: Recommendations });
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test.each([
  ['never on a device without moods', undefined, 0],
  ['not twice a day', 0, 0],
  ['the next day', 1, 1],
])('the long home asks by itself: %s', async (_when, daysAgo, windows) => {
  const last = dayjs()
    .subtract(daysAgo ?? 0, 'day')
    .format('DD-MM-YYYY');
  if (daysAgo === undefined) storage.delete('@moodModalShownDate');
  else storage.set('@moodModalShownDate', last);
  jest.useFakeTimers({ advanceTimers: true });
  openScreens({ home: LongHome });
  await screen.findByText('How are you feeling?');
  act(() => jest.advanceTimersByTime(5000));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await waitFor(() => expect(screen.queryAllByRole('dialog')).toHaveLength(windows));
});
