import { act, fireEvent, render } from '@testing-library/react';
import { openSound, setInCall } from '../audio';
import * as device from '../device';
import { Video } from './Video.native';
import { Video as BrowserVideo } from './Video.web';

type Listener = (event: object) => void;

const mockPlayers: ReturnType<typeof mockPlayer>[] = [];
let mockStatus = 'readyToPlay';

function mockPlayer() {
  const listeners: Record<string, Listener> = {};
  return {
    currentTime: 0,
    duration: 60,
    bufferedPosition: 30,
    playing: false,
    status: mockStatus,
    muted: false,
    play: jest.fn(),
    pause: jest.fn(),
    replay: jest.fn(),
    tell: (name: string, event: object) => listeners[name]?.(event),
    addListener(name: string, listener: Listener) {
      listeners[name] = listener;
      return { remove: () => delete listeners[name] };
    },
  };
}

jest.mock('expo-video', () => {
  const { useState } = jest.requireActual<typeof import('react')>('react');
  return {
    VideoView: () => null,
    useVideoPlayer() {
      const [player] = useState(mockPlayer);
      if (!mockPlayers.includes(player)) mockPlayers.push(player);
      return player;
    },
  };
});

const mockMode = jest.fn(async (_mode: object) => {});
jest.mock('expo-audio', () => ({ setAudioModeAsync: (mode: object) => mockMode(mode) }));

beforeEach(() => {
  mockPlayers.splice(0);
  mockStatus = 'readyToPlay';
});

test('during a call a phone has no player, and afterwards the film goes on where it was', () => {
  setInCall(true);
  const onProgress = jest.fn();
  render(<Video uri="film.mp4" isPlaying onProgress={onProgress} />);
  expect(mockPlayers).toHaveLength(0);

  act(() => setInCall(false));
  expect(mockPlayers[0]!.play).toHaveBeenCalled();
  act(() => mockPlayers[0]!.tell('timeUpdate', { currentTime: 21 }));
  expect(onProgress).toHaveBeenCalledWith({ position: 21, duration: 60, buffered: 30 });

  mockStatus = 'loading';
  onProgress.mockClear();
  for (const again of [1, 2]) {
    act(() => setInCall(true));
    act(() => setInCall(false));
    expect(mockPlayers).toHaveLength(again + 1);
    expect(mockPlayers[again]!.currentTime).toBe(21);
    // Android tells this before the film is there.
    act(() => mockPlayers[again]!.tell('timeUpdate', { currentTime: 0 }));
    expect(onProgress).not.toHaveBeenCalled();
  }
});

test('a film that is heard takes an iPhone’s sound out of the earpiece, where a call has left it, once', async () => {
  const phone = jest.replaceProperty(device, 'isIos', true);
  render(<Video uri="film.mp4" isPlaying />);
  const player = mockPlayers.at(-1)!;
  const play = async (muted: boolean) => {
    Object.assign(player, { playing: true, muted });
    await act(async () => player.tell('playingChange', {}));
  };
  await play(true);
  expect(mockMode).not.toHaveBeenCalled();
  await play(false);
  await play(false);
  phone.restore();
  expect(mockMode.mock.calls).toEqual([[expect.objectContaining({ allowsRecording: false })]]);
});

test('a film that has ended starts again when it is played again', () => {
  const { rerender } = render(<Video uri="film.mp4" isPlaying={false} />);
  const player = mockPlayers.at(-1)!;
  player.currentTime = player.duration;
  rerender(<Video uri="film.mp4" isPlaying />);
  expect(player.replay).toHaveBeenCalled();
});

interface Stop {
  status?: string;
  hasEnded?: boolean;
  isPlaying?: boolean;
}
test.each<[string, Stop, number]>([
  ['the phone has stopped', {}, 1],
  ['waits for the network', { status: 'loading' }, 0],
  ['has ended', { hasEnded: true }, 0],
  ['its page has stopped', { isPlaying: false }, 0],
])('a film stands still that %s: only in the first case its page has to be told', (_film, stop, times) => {
  const { status = 'readyToPlay', hasEnded = false, isPlaying = true } = stop;
  jest.useFakeTimers();
  const film = { uri: 'film.mp4', onInterrupt: jest.fn() };
  const { rerender } = render(<Video {...film} isPlaying />);
  const player = mockPlayers.at(-1)!;
  const turn = (playing: boolean) => {
    player.playing = playing;
    act(() => player.tell('playingChange', {}));
  };
  turn(true);
  rerender(<Video {...film} isPlaying={isPlaying} />);
  player.status = status;
  if (hasEnded) act(() => player.tell('playToEnd', {}));
  turn(false);
  act(() => jest.runAllTimers());
  jest.useRealTimers();
  expect(film.onInterrupt).toHaveBeenCalledTimes(times);
});

test('a speed that is chosen while the film stands still waits, since it would start an iPhone’s player', () => {
  const { rerender } = render(<Video uri="film.mp4" isPlaying={false} />);
  const player = mockPlayers.at(-1)!;
  rerender(<Video uri="film.mp4" isPlaying={false} speed={1.5} />);
  expect(player).not.toHaveProperty('playbackRate');
  rerender(<Video uri="film.mp4" isPlaying speed={1.5} />);
  expect(player).toHaveProperty('playbackRate', 1.5);
});

test('a silent film lets another sound go on until its own sound is switched on', () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const pause = jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  openSound('meditation.mp3').play();
  const { rerender } = render(<Video uri="film.mp4" isPlaying isMuted />);
  const player = mockPlayers.at(-1)!;
  player.playing = true;
  act(() => player.tell('playingChange', {}));
  expect(pause).not.toHaveBeenCalled();
  rerender(<Video uri="film.mp4" isPlaying />);
  act(() => player.tell('mutedChange', {}));
  expect(pause).toHaveBeenCalledTimes(1);
});

test('a film that was ready before its page is reported, once', () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const readyState = jest.spyOn(HTMLMediaElement.prototype, 'readyState', 'get').mockReturnValue(4);
  const onLoad = jest.fn();
  render(<BrowserVideo uri="film.mp4" isPlaying onLoad={onLoad} />);
  fireEvent.loadedData(document.querySelector('video')!);
  expect(onLoad).toHaveBeenCalledTimes(1);
  readyState.mockRestore();
});

test('a page hears of places only once the film is there, or it would lose the one where it was left', () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const onProgress = jest.fn();
  render(<BrowserVideo uri="film.mp4" isPlaying onProgress={onProgress} />);
  const video = document.querySelector('video')!;
  fireEvent.progress(video);
  fireEvent.timeUpdate(video);
  expect(onProgress).not.toHaveBeenCalled();
  fireEvent.loadedData(video);
  fireEvent.timeUpdate(video);
  expect(onProgress).toHaveBeenCalledTimes(1);
});

test('a page hears as well that its browser has stopped a film', () => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  jest.useFakeTimers();
  const onInterrupt = jest.fn();
  const { rerender } = render(<BrowserVideo uri="film.mp4" isPlaying onInterrupt={onInterrupt} />);
  const stop = () => {
    fireEvent.pause(document.querySelector('video')!);
    act(() => jest.runAllTimers());
  };
  stop();
  rerender(<BrowserVideo uri="film.mp4" isPlaying={false} onInterrupt={onInterrupt} />);
  stop();
  jest.useRealTimers();
  expect(onInterrupt).toHaveBeenCalledTimes(1);
});
