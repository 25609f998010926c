import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { share } from '@/platform/share';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

jest.mock('@/platform/share', () => ({ share: jest.fn(async () => ({ copied: false })) }));

const service = signedInService();
const history = 'v2.0/api/tests';
const latest = 'v2.0/api/tests/testResults';
const saved = (kind: string, total: unknown) => ({
  _id: kind,
  kind,
  total,
  createdAt: '2024-03-05T10:30:00.000Z',
});
const page = (...data: object[]) => ({ status: 200, body: { data, page: 1, pageCount: 1 } });
const seen = (text: string | RegExp) => waitFor(() => expect(screen.getAllByText(text)[0]).toBeTruthy());

test('the newest result, the next ones and the way to all of them; others hear of the newest', async () => {
  await openScreen('tests-record');
  await waitFor(() => expect(screen.getByRole('img', { name: /^Anxiety: 7, / })).toBeTruthy());
  expect(screen.getAllByText('24')).toHaveLength(1);

  await press('Share your result');
  const [{ text }] = jest.mocked(share).mock.lastCall!;
  expect(text).toMatch(/My result: Mild anxiety\. .* http\S+\/ar\/tests\/gad$/);

  fireEvent.click(screen.getByText('See all'));
  expect(inFront()?.name).toBe('tests-record-list');
});

test('a history that can’t be read doesn’t look like an empty one', async () => {
  await service.fail({ path: history, status: 500 });
  await openScreen('tests-record');
  await seen('We couldn’t load your results');
  expect(screen.queryByText('No result')).toBeNull();
  expect(screen.queryByLabelText('Share your result')).toBeNull();
});

test('an empty history invites to a first measure', async () => {
  await service.fail({ path: history, ...page() });
  await service.fail({ path: latest, status: 200, body: [] });
  await openScreen('tests-record');
  await seen('No result');
  await press('Start now');
  expect(inFront()?.name).toBe('home-bottom-tabs');
});

test('a result without a score or of an unknown measure means nothing, and a language of love is no score', async () => {
  const results = [saved('phq-test', undefined), saved('new-test', 9), saved('love-language-test', 3)];
  await service.fail({ path: history, ...page(...results) });
  await openScreen('tests-record-list');
  await seen('Depression');
  const rows = screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(rows.filter((text) => text?.includes('2024.03.05 . '))).toEqual([
    expect.stringMatching(/^Depression2024/),
    expect.stringMatching(/^92024/),
    expect.stringMatching(/^[A-Z][a-z ]+Love language assessment2024/),
  ]);
});

test('a row opens all about its result', async () => {
  await openScreen('tests-record-list');
  await seen('2.4');
  fireEvent.click(screen.getByText('2.4'));
  await waitFor(() => expect(screen.getByRole('img', { name: /^Burnout assessment: 2.4, / })).toBeTruthy());
});

test('a point of the chart tells what it means; measures that the app doesn’t know have none', async () => {
  const body = [
    { testName: 'narcissistic-test', results: [5, null, 13] },
    { testName: 'new-test', results: [9] },
  ];
  await service.fail({ path: latest, status: 200, body });
  await openScreen('tests-record');
  const point = 'Narcissistic personality assessment: 13, Many narcissistic traits';
  await waitFor(() => expect(screen.getByRole('button', { name: point })).toBeTruthy());
  // Neither has a result without a total.
  expect(screen.queryByRole('button', { name: /: [09],/ })).toBeNull();
  act(() => void fireEvent.click(screen.getByRole('button', { name: point })));
  expect(screen.getByText('Many narcissistic traits')).toBeTruthy();
});
