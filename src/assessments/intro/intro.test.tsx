import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { share } from '@/platform/share';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
import { scaleIntro } from '../scale-intro';
import { scales } from '../scales/catalogue';
import { contentsOf } from '../scales/meanings';

jest.mock('@/platform/share', () => ({ share: jest.fn(async () => ({})) }));

signedInService();
beforeEach(() => recorder.clear());
const connect = (payload: boolean) =>
  act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));
afterEach(() => connect(true));

test('it begins with the questions in its own place, and says so once', async () => {
  // The home gives a colour of its own.
  await openScreen('toMyGAD', { ...scaleIntro('OCD'), title: 'OCD intro', color: '#00B0C5' });
  await press(strings.startNow2, 2);
  await waitFor(() => expect(inFront()?.name).toBe('myY_BOCS'));
  const told = recorder.calls.filter((call) => JSON.stringify(call).includes('OCD intro'));
  expect(told.map(({ sink }) => sink)).toHaveLength(4);
});

test('without a connection nothing begins', async () => {
  connect(false);
  await openScreen('toMyGAD', scaleIntro('gad'));
  await press(strings.startNow2);
  await screen.findByText(strings.makeSureYourConnected);
  expect(inFront()?.name).toBe('toMyGAD');
});

test.each(scales.map(({ slug, kind }) => [slug, kind]))(
  'the link to "%s" leads back here',
  async (slug, kind) => {
    await openScreen('toMyGAD', scaleIntro(slug));
    await press(strings.shareMeasure);
    const [{ text }] = jest.mocked(share).mock.lastCall!;
    expect(text).toMatch(new RegExp(`/ar/tests/${slug}$`));
    const { questions } = contentsOf(kind)!;
    await screen.findByText(`${questions.length} questions`);
  },
);
