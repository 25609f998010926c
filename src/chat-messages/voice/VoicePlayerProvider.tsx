import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { makeVoicePlayer, type VoiceNote, type VoicePlayer } from './voice-player';

const VoicePlayerContext = createContext(makeVoicePlayer());

/** A player whose voices stop when the patient leaves the screen or locks the phone, or a call rings over it. */
export function useOwnVoicePlayer() {
  const [player] = useState(makeVoicePlayer);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) player.pause();
  }, [isFocused, player]);
  useEffect(() => {
    const app = AppState.addEventListener('change', (state) => {
      // A phone goes on with what is only paused as soon as it is unlocked, perhaps among other people.
      if (isPhoneApp && state === 'background') player.close();
    });
    return () => {
      app.remove();
      player.close();
    };
  }, [player]);
  return player;
}

/** Stands around a chat. */
export function VoicePlayerProvider({ children }: { children: ReactNode }) {
  const player = useOwnVoicePlayer();
  return <VoicePlayerContext value={player}>{children}</VoicePlayerContext>;
}

export const useVoicePlayer = () => use(VoicePlayerContext);

/** A note in the player. Only its own bubble is drawn again as it plays. */
export function useVoiceNote(player: VoicePlayer, note: VoiceNote) {
  const state = useSyncExternalStore(player.watch, () => player.get(note.rowKey));
  return {
    ...state,
    togglePlayer: () => (state.isPlaying ? player.pause() : player.play(note)),
    pause: player.pause,
    play: () => player.play(note),
    seek: (position: number) => player.seek(note.rowKey, position),
  };
}
