import { useAudioData } from '@/foundation/store/slices/audio';

/** Whether the player's band lies at the lower edge of a program's page: only for a track of that program. */
export function useHasBand(programId: string | undefined) {
  const { audioItem, program } = useAudioData();
  return Boolean(programId && audioItem?.track?.trackPath && program?.id === programId);
}
