import { type AudioStatus } from 'expo-audio';
import { openSound, setInCall, startRecording } from '.';

type Listener = (status: Partial<AudioStatus>) => void;

const mockPlayers: (ReturnType<typeof mockPlayer> & { tell: Listener })[] = [];
const mockRecorder = { prepareToRecordAsync: jest.fn(), record: jest.fn() };
const mockMode = jest.fn(async (_mode: object) => {});

const mockPlayer = () => ({
  play: jest.fn(),
  pause: jest.fn(),
  seekTo: jest.fn(async () => {}),
  setPlaybackRate: jest.fn(),
  remove: jest.fn(),
});

jest.mock('./engine', () => jest.requireActual('./engine.native'));
jest.mock('./recorder', () => ({ openRecorder: async () => mockRecorder }));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: (mode: object) => mockMode(mode),
  createAudioPlayer: () => {
    const player = { ...mockPlayer(), tell: (() => {}) as Listener };
    mockPlayers.push(player);
    return { ...player, addListener: (_: string, listener: Listener) => (player.tell = listener) };
  },
}));

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

async function open() {
  const sound = openSound('note.m4a');
  await settle();
  return { sound, player: mockPlayers.at(-1)! };
}

const status = { playing: false, didJustFinish: false, isBuffering: false, currentTime: 0, duration: 3 };

beforeEach(() => {
  setInCall(false);
  mockMode.mockClear();
});

test('a second sound pauses the first', async () => {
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
});

test('a call stops what plays, and during it neither sounds, recordings nor sound settings begin', async () => {
  const { sound, player } = await open();
  sound.play();
  await settle();
  setInCall(true);
  expect(player.pause).toHaveBeenCalledTimes(1);
  expect(sound.get().isPlaying).toBe(false);
  mockMode.mockClear();
  sound.play();
  await expect(startRecording()).rejects.toThrow();
  await settle();
  expect(player.play).toHaveBeenCalledTimes(1);
  expect(mockMode).not.toHaveBeenCalled();
});

test('a call that comes while a recording begins leaves the microphone alone', async () => {
  const beginning = startRecording();
  setInCall(true);
  await expect(beginning).rejects.toThrow();
  expect(mockRecorder.prepareToRecordAsync).not.toHaveBeenCalled();
});

test('a pause before the player is ready holds', async () => {
  const sound = openSound('note.m4a');
  sound.play();
  sound.pause();
  await settle();
  expect(mockPlayers.at(-1)!.play).not.toHaveBeenCalled();
});

test('a sound that has ended stays so, and starts from the beginning when it is played again', async () => {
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
