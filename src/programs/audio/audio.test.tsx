import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { clearAudioState, setSeekValue, toggleIsPlaying } from '@/foundation/store/slices/audio';
import { openSound, type SoundState } from '@/platform/audio';
import { UNLOADED } from '@/platform/audio/types';
import { makeWatched } from '@/platform/watched';
import { signedInService } from '@/server/testing';
import { openScreens, press } from '@/shell/testing';
import { AudioComponentContainer } from './AudioComponentContainer';
import { playTrack } from './play-track';

const service = signedInService();
let mockInCall = false;
jest.mock('@/platform/audio', () => ({ openSound: jest.fn(), isInCall: () => mockInCall }));

/** What plays now, and how it is told to go on. */
function sound() {
  const { state, calls } = opened.at(-1)!;
  const tell = (changes: Partial<SoundState>) => act(() => state.set({ ...state.get(), ...changes }));
  return { tell, calls };
}
const opened: { state: ReturnType<typeof makeWatched<SoundState>>; calls: string[] }[] = [];

beforeEach(() => {
  mockInCall = false;
  jest.mocked(openSound).mockImplementation(() => {
    const state = makeWatched<SoundState>(UNLOADED);
    const calls: string[] = [];
    opened.push({ state, calls });
    const note = (call: string) => () => void calls.push(call);
    return {
      get: state.get,
      watch: state.watch,
      play: note('play'),
      pause: note('pause'),
      seek: async (seconds) => void calls.push(`seek ${seconds}`),
      setSpeed: () => {},
      setOutput: note('output'),
      close: note('close'),
    };
  });
});
afterEach(() => act(() => void store.dispatch(clearAudioState())));

const audio = () => store.getState().audio;
const play = (listened = false, id = 'a') =>
  act(() =>
    playTrack({
      program: { id: 'p', name: 'Calm', price: 100 },
      audioItem: { _id: id, listened, track: { trackPath: 'https://x/a.mp3', title: 'Breathing' } },
      programSubscriptionId: 's',
    }),
  );

test('the store follows what is heard, and the sound what is pressed', async () => {
  play();
  expect(jest.mocked(openSound).mock.calls.at(-1)).toEqual([
    'https://x/a.mp3',
    { goesOnAs: { title: 'Breathing', artist: 'Halvio' } },
  ]);
  sound().tell({ isLoaded: true, isPlaying: true, duration: 100 });
  expect(audio().audioState).toMatchObject({ isLoading: false, isPlaying: true, duration: 100 });

  // A call or a film has stopped the track.
  sound().tell({ isPlaying: false, position: 20 });
  expect(audio().audioState.isPlaying).toBe(false);
  expect(sound().calls).toEqual(['play']);
  mockInCall = true;
  act(() => void store.dispatch(toggleIsPlaying()));
  expect(audio().audioState.isPlaying).toBe(false);
  mockInCall = false;

  act(() => void store.dispatch(setSeekValue({ seekValue: 40, wasPlaying: true })));
  await waitFor(() => expect(audio().audioState.seekValue).toBeNull());
  expect(audio().progressState).toMatchObject({ currentTime: 40, currentTimeLabel: '00:40' });
  expect(sound().calls.slice(2)).toEqual(['seek 40', 'play']);

  sound().tell({ isPlaying: false, hasEnded: true, position: 100 });
  expect(audio().audioState).toMatchObject({ isFinished: true, isPlaying: false });
  expect(audio().progressState.progress).toBe(0);
  expect(sound().calls.at(-1)).toBe('seek 0');

  const { calls } = sound();
  play();
  expect(calls.at(-1)).toBe('close');
  expect(audio().audioState.isLoading).toBe(true);
  sound().tell({ hasFailed: true });
  expect(audio().audioState).toMatchObject({ isError: true, isPlaying: false });
});

test('nine tenths of a track count as heard, once, but not if it was heard before', async () => {
  // The band of the tabs lies below that of the screen.
  openScreens({ 'my-programs': AudioComponentContainer, 'home-bottom-tabs': AudioComponentContainer });
  const path = 'v2.0/api/programs-subscriptions/:subscription/audios/:audio/status';
  const hear = async (position: number) => {
    sound().tell({ isLoaded: true, isPlaying: true, duration: 100, position });
    await act(async () => {});
  };
  play(true, 'known');
  await screen.findAllByText('Breathing');
  await hear(95);
  play(false, 'new');
  await hear(90);
  expect(await service.requests(path)).toEqual([]);
  await hear(91);
  await waitFor(async () =>
    expect((await service.requests(path)).map(({ path: address }) => address)).toEqual([
      'v2.0/api/programs-subscriptions/s/audios/new/status',
    ]),
  );
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Breathing')).toBeNull());
});
