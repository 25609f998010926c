import { screen, waitFor } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const STATS = 'v2.0/api/tests/stats';
const cards = () => screen.getAllByLabelText(/دقائق|minutes/).map((card) => card.getAttribute('aria-label'));

test('four measures are offered in Arabic alone', async () => {
  const { unmount } = await openScreen('myExercises', undefined, 'ar');
  expect(cards()).toHaveLength(12);
  unmount();
  await openScreen('myExercises', undefined, 'en');
  expect(cards().map((label) => label?.split('.')[0])).toEqual([
    'Psychological well-being assessment',
    'Narcissistic personality assessment',
    'Depression',
    'Shyness assessment',
    'Anxiety',
    'Obsessions and compulsions',
    'Burnout assessment',
    'Self-esteem',
  ]);
});

test('a card says how many have taken it, unless nobody has, and opens its introduction', async () => {
  const stats = [{ 'gad-Count': 18_420 }, { 'phq-Count': 0 }];
  await service.fail({ path: STATS, status: 200, body: { stats } });
  await openScreen('myExercises');
  await screen.findByLabelText('Anxiety. 3 minutes. taken 18.4K times');
  await press('Depression. 3 minutes');
  await waitFor(() =>
    expect(inFront()).toMatchObject({
      name: 'toMyGAD',
      params: { testScreen: 'myPHQ', title: 'Depression assessment' },
    }),
  );
});
