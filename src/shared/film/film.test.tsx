import { act, fireEvent, screen } from '@testing-library/react';
import { AppState } from 'react-native';
import { type Video } from '@/platform/video';
import { renderIn } from '@/ui-kit/testing';
import { Film } from './Film';

jest.mock('@/platform/device', () => ({
  ...jest.requireActual<typeof import('@/platform/device')>('@/platform/device'),
  isPhoneApp: true,
}));

let mockVideo: Parameters<typeof Video>[0];
const mockSeek = jest.fn();
jest.mock('@/platform/video', () => ({
  Video(props: typeof mockVideo) {
    Object.assign(props.ref!, { current: { seek: mockSeek } });
    mockVideo = props;
    return null;
  },
}));

test('a phone that is locked pauses the film, and not when only its notices are pulled down', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const setPaused = jest.fn();
  renderIn('en', <Film uri="film.mp4" paused={false} setPaused={setPaused} onEnd={() => {}} />);
  const tell = (state: 'inactive' | 'background') =>
    act(() => listen.mock.calls.forEach(([, heard]) => heard(state)));
  tell('inactive');
  expect(setPaused).not.toHaveBeenCalled();
  tell('background');
  expect(setPaused.mock.calls).toEqual([[true]]);
});

test('a film that is loaded again after a call or a failure goes on where it was', () => {
  renderIn(
    'en',
    <Film uri="film.mp4" paused={false} setPaused={() => {}} startOf={() => 100} onEnd={() => {}} />,
  );
  const load = () => {
    act(() => mockVideo.onLoad?.({ position: 0, buffered: 0, duration: 600 }));
    return mockSeek.mock.lastCall;
  };
  expect(load()).toEqual([100]);
  act(() => mockVideo.onProgress?.({ position: 250, buffered: 260, duration: 600 }));
  expect(load()).toEqual([250]);
  act(() => mockVideo.onFail?.());
  // Android forgets the length of a film that broke off.
  act(() => mockVideo.onProgress?.({ position: 250, buffered: 0, duration: 0 }));
  fireEvent.click(screen.getByText('Try again'));
  mockSeek.mockClear();
  expect(load()).toEqual([250]);
});
