import { store } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { onLoad, onLoadStart, onProgress, refreshKey, setData, setIsFinished, setSeekValue } from './audio';

const audio = () => store.getState().audio;

test('a track from choice to end', () => {
  store.dispatch(
    setData({
      program: { id: 'p', name: 'Calm' },
      audioItem: { _id: 'a', track: { trackPath: '/a.mp3', title: 'Breathing' } },
      programSubscriptionId: 's',
    }),
  );
  const { data } = audio();
  store.dispatch(onProgress({ currentTime: 3, playableDuration: 5 }));
  expect(audio().progressState.progress).toBe(0);

  store.dispatch(onLoadStart());
  expect(audio().data).toEqual(data);
  store.dispatch(onLoad({ duration: 300, progress: 0 }));
  expect(audio().audioState).toMatchObject({ isLoading: false, isPlaying: true, duration: 300 });
  const told = recorder.calls.filter((call) => JSON.stringify(call).includes('"Audio_Title":"Breathing"'));
  expect(told.map(({ sink, arguments: [event] }) => [sink, event])).toEqual([
    ['engagement', 'Audio started'],
    ['sessionRecording', 'Audio started'],
    ['appAnalytics', 'audioStarted'],
  ]);

  store.dispatch(onProgress({ currentTime: 75.256, playableDuration: 80 }));
  expect(audio().progressState).toEqual({
    progress: 0.25,
    currentTime: 75.26,
    currentTimeLabel: '01:15',
    playableDuration: 80,
  });
  store.dispatch(setSeekValue({ seekValue: 10 }));
  expect(audio().audioState).toMatchObject({ seekValue: 10, isPlaying: true });

  store.dispatch(setIsFinished(true));
  expect(audio().audioState).toMatchObject({ isFinished: true, isPlaying: false });
  expect(audio().progressState).toMatchObject({ progress: 0, currentTimeLabel: '00:00' });
  store.dispatch(refreshKey());
  expect(audio().data).toEqual({ ...data, key: expect.not.stringMatching(data.key ?? '') });
});
