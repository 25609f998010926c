import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { clearAudioState, setData } from '@/foundation/store/slices/audio';
import { setInCall } from '@/platform/audio';
import * as device from '@/platform/device';
import { openScreens } from '@/shell/testing';
import { TitlePage } from './TitlePage';

const onOpen = jest.fn();
const Page = () => (
  <TitlePage
    title="Calm sleep"
    badge="Joined"
    details={null}
    imageUri="picture.png"
    film={{ uri: 'film.mp4', onOpen }}
    share={{ link: 'https://example.com', label: 'Share', onPress: jest.fn() }}
  >
    {null}
  </TitlePage>
);

const film = () => document.querySelector('video');
const showsPicture = () => Boolean(document.querySelector('img[src*="picture.png"]'));
const playButton = () => screen.queryByRole('button', { name: 'Play the video' });

beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});

test('the picture replaces a film that can’t play, during a call or after a failure', () => {
  openScreens({ page: Page });
  screen.getByRole('heading', { name: 'Calm sleep' });
  screen.getByText('Joined');
  expect([playButton(), showsPicture()]).toEqual([null, true]);
  fireEvent.loadedData(film()!);
  fireEvent.click(playButton()!);
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect([Boolean(film()), showsPicture()]).toEqual([true, false]);

  act(() => setInCall(true));
  expect([film(), playButton(), showsPicture()]).toEqual([null, null, true]);
  act(() => setInCall(false));
  fireEvent.error(film()!);
  expect([film(), playButton(), showsPicture()]).toEqual([null, null, true]);
});

test('on an iPhone no film loads beside a program’s track, whose controls would go, and it can still be played', () => {
  const phone = jest.replaceProperty(device, 'isIos', true);
  store.dispatch(setData({ audioItem: { _id: 'a' } } as never));
  openScreens({ page: Page });
  expect([film(), showsPicture()]).toEqual([null, true]);
  fireEvent.click(playButton()!);
  expect(onOpen).toHaveBeenLastCalledWith(0);
  act(() => void store.dispatch(clearAudioState()));
  expect(film()).toBeTruthy();
  phone.restore();
});

test('if a browser refuses to start the film, the patient can play it from the picture', async () => {
  const refusal = new DOMException('', 'NotAllowedError');
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValue(refusal);
  openScreens({ page: Page });
  await waitFor(() => expect([Boolean(playButton()), showsPicture()]).toEqual([true, true]));
});
