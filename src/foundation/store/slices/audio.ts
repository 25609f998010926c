import {
  createSlice,
  nanoid,
  type PayloadAction,
  type ThunkAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { report } from '@/foundation/analytics';
import { audioEvents } from '@/foundation/analytics/events/audio';
import { height } from '@/foundation/sizing/scale';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text/duration-label';
import { useAppSelector } from '../hooks';
import { type LocalizedText } from '../types';

export type AudioItem = {
  _id: string;
  name?: LocalizedText;
  track?: { trackPath?: string; title?: LocalizedText };
  completed?: boolean;
  listened?: boolean;
};

type AudioData = {
  program: { id: string; name: LocalizedText; price?: number | string } | null;
  audioItem: AudioItem | null;
  /** Names the current player; a new key makes it start again. */
  key: string | null;
  programSubscriptionId: string | null;
};

/** The program audio that keeps playing between screens. Times are in seconds, shares run from 0 to 1. */
type AudioState = {
  data: AudioData;
  audioState: {
    isLoading: boolean;
    isError: boolean;
    isPlaying: boolean;
    duration: number;
    /** Where the player is asked to jump. */
    seekValue: number | null;
    isFinished: boolean;
    audioOutput: string;
  };
  progressState: {
    progress: number;
    currentTime: number;
    currentTimeLabel: string;
    playableDuration: number;
  };
};

const initialState: AudioState = {
  data: { program: null, audioItem: null, key: null, programSubscriptionId: null },
  audioState: {
    isLoading: true,
    isError: false,
    isPlaying: false,
    duration: 0,
    seekValue: null,
    isFinished: false,
    audioOutput: 'speaker',
  },
  progressState: { progress: 0, currentTime: 0, currentTimeLabel: '00:00', playableDuration: 0 },
};

type Progress = { currentTime: number; playableDuration: number; duration?: number };

const twoDecimals = (value: number) => Math.round(value * 100) / 100;

const slice = createSlice({
  name: 'audio',
  initialState,
  reducers: {
    setData: {
      prepare: (data: Omit<AudioData, 'key'>) => ({ payload: { ...data, key: nanoid() } }),
      reducer(state, { payload }: PayloadAction<AudioData>) {
        const { program, audioItem, programSubscriptionId, key } = payload;
        state.data = { program, audioItem, programSubscriptionId, key };
      },
    },
    refreshKey: {
      prepare: () => ({ payload: nanoid() }),
      reducer(state, { payload }: PayloadAction<string>) {
        state.data.key = payload;
      },
    },
    onLoadStart: (state) => ({ ...initialState, data: state.data }),
    onLoad(state, { payload }: PayloadAction<{ duration: number; progress: number }>) {
      state.audioState.isLoading = false;
      state.audioState.isPlaying = true;
      state.audioState.isFinished = false;
      state.audioState.duration = twoDecimals(payload.duration);
      state.progressState.progress = payload.progress;
    },
    onError(state) {
      state.audioState.isLoading = false;
      state.audioState.isError = true;
      state.audioState.isPlaying = false;
    },
    onProgress(state, { payload }: PayloadAction<Progress>) {
      // Some tracks tell their length only after a while.
      if (payload.duration) state.audioState.duration = twoDecimals(payload.duration);
      const { duration } = state.audioState;
      state.progressState = {
        progress: duration ? twoDecimals(payload.currentTime / duration) : 0,
        currentTime: twoDecimals(payload.currentTime),
        currentTimeLabel: getDurationLabel(payload.currentTime),
        playableDuration: twoDecimals(payload.playableDuration),
      };
    },
    setSeekValue(state, { payload }: PayloadAction<{ seekValue: number | null; wasPlaying?: boolean }>) {
      state.audioState.seekValue = payload.seekValue;
      if (typeof payload.wasPlaying === 'boolean') state.audioState.isPlaying = payload.wasPlaying;
    },
    /** What is heard, whoever has stopped or started it. */
    setIsPlaying(state, { payload }: PayloadAction<boolean>) {
      state.audioState.isPlaying = payload;
    },
    toggleIsPlaying(state) {
      state.audioState.isPlaying = !state.audioState.isPlaying;
    },
    setAudioOutput(state, { payload }: PayloadAction<string>) {
      state.audioState.audioOutput = payload;
    },
    setIsFinished(state, { payload }: PayloadAction<boolean>) {
      state.audioState.isFinished = payload;
      state.audioState.isPlaying = false;
      Object.assign(state.progressState, { progress: 0, currentTime: 0, currentTimeLabel: '00:00' });
    },
    clearAudioState: () => initialState,
  },
});

export const audioReducer = slice.reducer;
export const {
  setData,
  refreshKey,
  onLoadStart,
  onError,
  onProgress,
  setSeekValue,
  setIsPlaying,
  toggleIsPlaying,
  setAudioOutput,
  setIsFinished,
  clearAudioState,
} = slice.actions;

const inLanguage = (text: LocalizedText | undefined) =>
  typeof text === 'object' ? text[strings.getLanguage()] : text;

export const trackTitle = ({ audioItem }: AudioData) => inLanguage(audioItem?.track?.title);

/** The track has loaded and starts to play. */
export function onLoad(
  loaded: Parameters<typeof slice.actions.onLoad>[0],
): ThunkAction<void, { audio: AudioState }, unknown, UnknownAction> {
  return (dispatch, getState) => {
    report(audioEvents.started, { title: trackTitle(getState().audio.data) });
    dispatch(slice.actions.onLoad(loaded));
  };
}

export const useAudioData = () => useAppSelector((state) => state.audio.data);
export const useAudioState = () => useAppSelector((state) => state.audio.audioState);
export const useAudioProgressState = () => useAppSelector((state) => state.audio.progressState);

/** Height of the band that shows the track above the bottom tabs. */
export const AUDIO_BAND = height(76);

/** How much of the lower edge the band takes: whatever floats there has to lie above it. */
export const useAudioBand = () =>
  useAppSelector(({ audio }) => (audio.data.audioItem?.track?.trackPath ? AUDIO_BAND : 0));
