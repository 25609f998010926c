import { act } from '@testing-library/react';
import { AppState } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { Film } from './Film';

jest.mock('@/platform/device', () => ({
  ...jest.requireActual<typeof import('@/platform/device')>('@/platform/device'),
  isPhoneApp: true,
}));

test('a phone that is locked pauses the film, and not when only its notices are pulled down', () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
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
