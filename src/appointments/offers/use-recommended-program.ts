import { getProgram, programKey } from '@/server/programs';
import { useServerQuery } from '@/server/query';

/** The whole record, which its card and the choice of a consultant take. */
export const useRecommendedProgram = (programId: string | undefined) =>
  useServerQuery({
    queryKey: programKey(programId),
    queryFn: () => getProgram(programId ?? ''),
    enabled: Boolean(programId),
  });
