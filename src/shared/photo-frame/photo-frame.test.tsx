import { act, screen } from '@testing-library/react';
import { InSheetContext, SafeAreaContext } from '@/foundation/sizing';
import { renderIn } from '@/ui-kit/testing';
import { framePhoto } from '.';
import { PhotoFrame } from './PhotoFrame';

jest.mock('@/platform/photos', () => ({ cutPhoto: jest.fn() }));

test('the buttons keep clear of the phone’s bar, also for a chat that stands in a sheet', async () => {
  const spaces = [];
  for (const isInSheet of [false, true]) {
    const { unmount } = renderIn(
      'en',
      <SafeAreaContext value={{ top: 24, bottom: 48, left: 0, right: 0 }}>
        <InSheetContext value={isInSheet}>
          <PhotoFrame />
        </InSheetContext>
      </SafeAreaContext>,
    );
    act(() => void framePhoto({ uri: 'a.jpg', name: 'a.jpg', mimeType: 'image/jpeg', width: 3, height: 2 }));
    const page = (await screen.findByRole('heading')).parentElement!;
    spaces.push(parseFloat(getComputedStyle(page).paddingBottom));
    unmount();
  }
  expect(spaces[0]).toBeGreaterThan(48);
  expect(spaces[1]).toBe(spaces[0]);
});
