import { type AudioStatus } from 'expo-audio';
import { openSound, playSignal, setInCall, startRecording } from '.';

type Listener = (status: Partial<AudioStatus>) => void;

const mockPlayers: (ReturnType<typeof mockPlayer> & { tell: Listener })[] = [];
const mockRecorder = {
  prepareToRecordAsync: jest.fn(async () => {}),
  record: jest.fn(),
  release: jest.fn(),
  getStatus: () => ({ isRecording: true, durationMillis: 1400, metering: -20 }),
  stop: async () => mockRecorder.tell({ isFinished: true, url: '/cache/1.m4a' }),
  tell: (_status: object) => {},
  addListener: (_: string, listener: (status: object) => void) => {
    mockRecorder.tell = listener;
  },
};
const mockMode = jest.fn(async (_mode: object) => {});
const mockActive = jest.fn(async (_isActive: boolean) => {});

const mockPlayer = () => ({
  play: jest.fn(),
  pause: jest.fn(),
  seekTo: jest.fn(async () => {}),
  setPlaybackRate: jest.fn(),
  replace: jest.fn(),
  remove: jest.fn(),
  release: jest.fn(),
});

jest.mock('../device', () => ({ isIos: true }));
jest.mock('expo-file-system', () => ({ File: function File() {} }));
jest.mock('./engine', () => jest.requireActual('./engine.native'));
jest.mock('./recorder', () => jest.requireActual('./recorder.native'));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: (mode: object) => mockMode(mode),
  setIsAudioActiveAsync: (isActive: boolean) => mockActive(isActive),
  AudioModule: {
    AudioRecorder: function Recorder() {
      return mockRecorder;
    },
  },
  createAudioPlayer: () => {
    const player = { ...mockPlayer(), tell: (() => {}) as Listener };
    mockPlayers.push(player);
    return Object.assign(player, {
      addListener: (_: string, listener: Listener) => (player.tell = listener),
    });
  },
}));

const mockFilm = {
  ...mockPlayer(),
  replay: jest.fn(),
  audioMixingMode: 'auto',
  tell: {} as Record<string, (event: object) => void>,
  addListener: (name: string, listener: () => void) => (mockFilm.tell[name] = listener),
};
jest.mock('expo-video', () => ({ createVideoPlayer: () => mockFilm }));

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

async function open() {
  const sound = openSound('note.m4a');
  await settle();
  return { sound, player: mockPlayers.at(-1)! };
}

const status = { playing: false, didJustFinish: false, isBuffering: false, currentTime: 0, duration: 3 };

beforeEach(() => {
  setInCall(false);
  jest.clearAllMocks();
});

test('a second sound pauses the first, also when it is started from the locked phone', async () => {
  const first = await open();
  const second = await open();
  first.sound.play();
  await settle();
  second.sound.play();
  await settle();
  expect(first.player.pause).toHaveBeenCalled();
  // The paused one may still report that it was playing.
  first.player.tell({ ...status, playing: true });
  expect(second.player.pause).not.toHaveBeenCalled();
  expect(second.sound.get().isPlaying).toBe(true);

  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 60_000);
  first.player.tell({ ...status, playing: true });
  expect(second.player.pause).toHaveBeenCalled();
  expect([first.sound.get().isPlaying, second.sound.get().isPlaying]).toEqual([true, false]);
});

test('a call stops what plays, and during it no sound or recording begins, and no sound settings change', async () => {
  const { sound, player } = await open();
  sound.play();
  await settle();
  mockMode.mockClear();
  mockActive.mockClear();
  setInCall(true);
  expect(player.pause).toHaveBeenCalledTimes(1);
  expect(sound.get().isPlaying).toBe(false);
  sound.play();
  await expect(startRecording()).rejects.toThrow();
  sound.close();
  await settle();
  expect(player.play).toHaveBeenCalledTimes(1);
  expect([mockMode, mockActive].map((setting) => setting.mock.calls)).toEqual([[], []]);
});

test('a signal is heard beside a call, as often as it is asked for, and leaves the call its sound', async () => {
  setInCall(true);
  playSignal(1, { times: 2 });
  await settle();
  const player = mockPlayers.at(-1)!;
  player.tell({ didJustFinish: true });
  await settle();
  player.tell({ didJustFinish: true });
  expect(mockActive).not.toHaveBeenCalledWith(false);
  expect(player.play).toHaveBeenCalledTimes(2);
  expect(mockMode).not.toHaveBeenCalled();
});

test('on an iPhone no player goes during a call, whose sound would go with it', async () => {
  const { sound, player } = await open();
  sound.play();
  await settle();
  setInCall(true);
  playSignal(1);
  await settle();
  const signal = mockPlayers.at(-1)!;
  signal.tell({ didJustFinish: true });
  sound.close();
  const gone = () =>
    [player, signal].map(({ remove, release }) => [remove, release].map((step) => step.mock.calls.length));
  expect(gone()).toEqual([
    [0, 0],
    [0, 0],
  ]);
  // Nothing is left in them that the phone could go on with.
  expect([player, signal].map(({ replace }) => replace.mock.calls)).toEqual([[[null]], [[null]]]);
  setInCall(false);
  (await open()).sound.close();
  expect(gone()).toEqual([
    [1, 1],
    [1, 1],
  ]);
});

test('on Android a signal asks for no sound of its own, which it would get only after a phone call', async () => {
  const device = jest.requireMock<{ isIos: boolean }>('../device');
  device.isIos = false;
  playSignal(1, { times: 2 });
  device.isIos = true;
  await settle();
  expect(mockFilm.audioMixingMode).toBe('mixWithOthers');
  mockFilm.tell.playToEnd?.({});
  await settle();
  expect(mockFilm.replay).toHaveBeenCalledTimes(1);
  mockFilm.tell.playToEnd?.({});
  await settle();
  expect([mockFilm.play, mockFilm.replay, mockFilm.release].map((step) => step.mock.calls.length)).toEqual([
    1, 1, 1,
  ]);
});

test('the music of another app goes on after a sound, but not between two, and the next sound is heard', async () => {
  const first = await open();
  const second = await open();
  first.sound.play();
  await settle();
  second.sound.play();
  await settle();
  expect(mockActive).not.toHaveBeenCalledWith(false);
  second.player.tell({ ...status, currentTime: 3, didJustFinish: true });
  // Otherwise Android would play it again by itself.
  expect(second.player.pause).toHaveBeenCalled();
  await settle();
  expect(mockActive).toHaveBeenLastCalledWith(false);
  first.sound.play();
  await settle();
  expect(mockActive).toHaveBeenLastCalledWith(true);
  expect(first.player.play).toHaveBeenCalledTimes(2);
});

test('a recording gives its file, length and levels, and stops once', async () => {
  const onReport = jest.fn();
  const recording = await startRecording({ onReport });
  const [file, again] = await Promise.all([recording.stop(), recording.stop()]);
  expect(file).toMatchObject({ uri: 'file:///cache/1.m4a', duration: 1.4 });
  expect(again).toBe(file);
  expect(onReport).toHaveBeenCalledWith({ position: 1.4, level: -20 });
  expect(mockRecorder.release).toHaveBeenCalledTimes(1);
});

test('a call that comes while a recording begins leaves the microphone alone', async () => {
  const beginning = startRecording();
  setInCall(true);
  await expect(beginning).rejects.toThrow();
  expect(mockRecorder.prepareToRecordAsync).not.toHaveBeenCalled();
});

test('a pause that comes before the player is ready counts', async () => {
  const sound = openSound('note.m4a');
  sound.play();
  sound.pause();
  await settle();
  expect(mockPlayers.at(-1)!.play).not.toHaveBeenCalled();
});

test('a sound that has ended stays ended, and starts from the beginning when it is played again', async () => {
  const { sound, player } = await open();
  sound.play();
  player.tell(status);
  expect(sound.get().isPlaying).toBe(true);
  player.tell({ ...status, currentTime: 3, didJustFinish: true });
  player.tell({ ...status, currentTime: 3 });
  expect(sound.get()).toMatchObject({ isPlaying: false, hasEnded: true, position: 3 });
  sound.play();
  await settle();
  expect(player.seekTo).toHaveBeenCalledWith(0);
  expect(sound.get()).toMatchObject({ isPlaying: true, hasEnded: false });
});
