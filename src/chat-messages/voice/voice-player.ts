import { openSound, type Sound } from '@/platform/audio';
import { download } from '@/platform/files';
import { makeWatched } from '@/platform/watched';

export type VoiceNote = {
  rowKey: string;
  uri?: string | null;
  /** Seconds. */
  duration?: number;
};

type NoteState = {
  /** It has been opened, and keeps its place while another one is heard. */
  isOpen: boolean;
  isLoading: boolean;
  isPlaying: boolean;
  hasFailed: boolean;
  position: number;
};

type PlayerState = { notes: Partial<Record<string, NoteState>>; speed: number };

const closed: NoteState = {
  isOpen: false,
  isLoading: false,
  isPlaying: false,
  hasFailed: false,
  position: 0,
};

/**
 * What phones really record. iPhones go by the ending, and Android phones have sent such notes as ".mp3", which none of
 * them can record.
 */
const RECORDED = '.m4a';

export type VoicePlayer = ReturnType<typeof makeVoicePlayer>;

/** Plays the voice notes of one chat, one at a time. */
export function makeVoicePlayer() {
  const state = makeWatched<PlayerState>({ notes: {}, speed: 1 });
  /** What follows the note of a row once it has been heard to its end. */
  const followers = new Map<string, () => void>();
  let current: { key: string; sound: Sound } | undefined;

  const get = (key: string) => state.get().notes[key] ?? closed;
  function set(key: string, changes: Partial<NoteState>) {
    const { notes, speed } = state.get();
    state.set({ speed, notes: { ...notes, [key]: { ...get(key), ...changes } } });
  }

  function close() {
    if (!current) return;
    const { key, sound } = current;
    current = undefined;
    sound.close();
    set(key, { isPlaying: false, isLoading: false });
  }

  function open(note: VoiceNote, uri: string, onFailure: () => void) {
    close();
    const { rowKey: key, duration } = note;
    const sound = openSound(uri, { duration });
    current = { key, sound };
    sound.setSpeed(state.get().speed);
    const { position } = get(key);
    if (position) void sound.seek(position);
    set(key, { isOpen: true, hasFailed: false });
    sound.watch(() => {
      if (current?.sound !== sound) return;
      const { isLoaded, isPlaying, hasEnded, hasFailed, position: place } = sound.get();
      if (hasFailed) return onFailure();
      if (!hasEnded) return set(key, { isPlaying, isLoading: isPlaying && !isLoaded, position: place });
      // The end can be reported more than once.
      if (!get(key).isPlaying) return;
      set(key, { isPlaying: false, isLoading: false, position: 0 });
      followers.get(key)?.();
    });
  }

  function fail(key: string) {
    close();
    set(key, { isOpen: false, hasFailed: true });
  }

  /** What can't be played from its address may play once it is here as a whole. */
  async function downloadVoice(note: VoiceNote, uri: string, name = uri.split('/').pop() ?? '') {
    const { rowKey: key } = note;
    const failed = current;
    set(key, { isPlaying: true, isLoading: true });
    try {
      const copy = await download(uri, name);
      // Meanwhile the patient may have left, gone on to another note, or stopped it.
      if (current !== failed) return;
      if (!get(key).isLoading) return close();
      open(note, copy.uri, () =>
        name.endsWith(RECORDED) ? fail(key) : void downloadVoice(note, uri, `note${RECORDED}`),
      );
      current?.sound.play();
    } catch {
      if (current === failed) fail(key);
    }
  }

  return {
    get,
    speed: () => state.get().speed,
    watch: state.watch,
    play(note: VoiceNote) {
      const { rowKey: key, uri } = note;
      if (!uri) return fail(key);
      if (current?.key !== key) open(note, uri, () => void downloadVoice(note, uri));
      current?.sound.play();
    },
    pause() {
      if (!current) return;
      set(current.key, { isPlaying: false, isLoading: false });
      current.sound.pause();
    },
    /** The place is kept for a note that isn't the one in the player. */
    seek(key: string, position: number) {
      set(key, { position });
      if (current?.key === key) void current.sound.seek(position);
    },
    changeSpeed() {
      const speed = { 1: 1.5, 1.5: 2 }[state.get().speed] ?? 1;
      state.set({ ...state.get(), speed });
      current?.sound.setSpeed(speed);
    },
    /** Says what follows the note of a row once it has been heard to its end. */
    whenOver(key: string, follow: () => void) {
      followers.set(key, follow);
      return () => {
        if (followers.get(key) === follow) followers.delete(key);
      };
    },
    close,
  };
}
