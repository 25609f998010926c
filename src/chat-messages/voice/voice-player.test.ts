import { openSound } from '@/platform/audio';
import { download } from '@/platform/files';
import { makeVoicePlayer } from './voice-player';

jest.mock('@/platform/audio', () => ({ openSound: jest.fn() }));
jest.mock('@/platform/files', () => ({ download: jest.fn() }));

const unloaded = { isLoaded: false, isPlaying: false, position: 0, hasEnded: false, hasFailed: false };

/** What the platform would play, by its address. */
const sounds: Record<string, ReturnType<typeof makeSound>> = {};

function makeSound() {
  let state = unloaded;
  let listener = () => {};
  const tell = (changes: Partial<typeof unloaded>) => {
    state = { ...state, ...changes };
    listener();
  };
  return {
    tell,
    get: () => state,
    watch: (heard: () => void) => (listener = heard),
    play: jest.fn(() => tell({ isPlaying: true, hasEnded: false })),
    pause: jest.fn(() => tell({ isPlaying: false })),
    seek: jest.fn(async () => {}),
    setSpeed: jest.fn(),
    close: jest.fn(),
  };
}

jest.mocked(openSound).mockImplementation((uri) => (sounds[uri] = makeSound()) as never);

const note = (rowKey: string) => ({ rowKey, uri: `https://files/${rowKey}.m4a`, duration: 9 });
const soundOf = (rowKey: string) => sounds[note(rowKey).uri]!;

test('a second note ends the first, which keeps its place; the speed holds for both', () => {
  const player = makeVoicePlayer();
  player.play(note('a'));
  soundOf('a').tell({ isLoaded: true, position: 4 });
  player.changeSpeed();
  player.play(note('b'));
  expect(soundOf('a').close).toHaveBeenCalled();
  expect(player.get('a')).toMatchObject({ isPlaying: false, position: 4 });
  expect(soundOf('b').setSpeed).toHaveBeenCalledWith(1.5);
  player.play(note('a'));
  expect(soundOf('a').seek).toHaveBeenCalledWith(4);
});

test('the end is told once, and the note is at its beginning again', () => {
  const player = makeVoicePlayer();
  const follow = jest.fn();
  player.whenOver('a', follow);
  player.play(note('a'));
  soundOf('a').tell({ isPlaying: false, hasEnded: true, position: 9 });
  soundOf('a').tell({ position: 9 });
  expect(follow).toHaveBeenCalledTimes(1);
  expect(player.get('a')).toMatchObject({ isPlaying: false, position: 0 });
});

test('what cannot be played from its address is fetched as a whole, and fails only then', async () => {
  const player = makeVoicePlayer();
  jest.mocked(download).mockResolvedValueOnce({ uri: 'copy', name: 'a.m4a', mimeType: 'audio/mp4' });
  player.play(note('a'));
  soundOf('a').tell({ hasFailed: true });
  await Promise.resolve();
  expect(sounds.copy!.play).toHaveBeenCalled();
  expect(player.get('a')).toMatchObject({ isPlaying: true, hasFailed: false });
  sounds.copy!.tell({ hasFailed: true });
  expect(player.get('a')).toMatchObject({ isPlaying: false, hasFailed: true });
});

test('a note with the wrong ending is tried once more under the right one', async () => {
  const player = makeVoicePlayer();
  const old = { rowKey: 'old', uri: 'https://files/record.mp3' };
  jest.mocked(download).mockImplementation(async (_, name) => ({ uri: name, name, mimeType: '' }));
  player.play(old);
  for (const uri of [old.uri, 'record.mp3']) {
    sounds[uri]!.tell({ hasFailed: true });
    await Promise.resolve();
  }
  expect(sounds['note.m4a']!.play).toHaveBeenCalled();
  expect(player.get('old')).toMatchObject({ isPlaying: true, hasFailed: false });
  sounds['note.m4a']!.tell({ hasFailed: true });
  expect(player.get('old')).toMatchObject({ isPlaying: false, hasFailed: true });
});
