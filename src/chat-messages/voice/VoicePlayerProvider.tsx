import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import { makeVoicePlayer, type VoiceNote, type VoicePlayer } from './voice-player';

const VoicePlayerContext = createContext(makeVoicePlayer());

/** Stands around a chat. No voice goes on once the patient has left it, or a call rings over it. */
export function VoicePlayerProvider({ children }: { children: ReactNode }) {
  const [player] = useState(makeVoicePlayer);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) player.pause();
  }, [isFocused, player]);
  useEffect(() => player.close, [player]);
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
