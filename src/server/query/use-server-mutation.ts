import { type MutationKey, useMutation } from '@tanstack/react-query';
import { notePatient, pause } from '@/foundation/here';
import { gotNoReply } from '@/server/failures';
import { queryClient } from './query-client';

type ServerMutation<Input, Reply> = {
  mutationFn: (input: Input) => Promise<Reply>;
  mutationKey?: MutationKey;
  onSuccess?: (reply: Reply, input: Input) => void;
  /**
   * How often the write is sent again when no reply came: never unless it is given. The server may have done it before
   * its reply was lost, so give it only where doing it twice does no harm.
   */
  repeats?: number;
};

/** Sends again what got no reply, as long as the same patient is signed in. A refusal stays one. */
export async function persistently<Reply>(write: () => Promise<Reply>, repeats: number) {
  const isSamePatient = notePatient();
  for (let repeated = 0; ; repeated += 1) {
    try {
      return await write();
    } catch (failure) {
      if (!gotNoReply(failure) || repeated >= repeats) throw failure;
      await pause(500 * 2 ** repeated);
      if (!isSamePatient()) throw failure;
    }
  }
}

/** A write. `isLoading` is true while it runs. */
export function useServerMutation<Input = void, Reply = unknown>(mutation: ServerMutation<Input, Reply>) {
  const { mutationFn, repeats = 0, ...options } = mutation;
  const write = (input: Input) => persistently(() => mutationFn(input), repeats);
  const result = useMutation<Reply, Error, Input>({ ...options, mutationFn: write }, queryClient);
  return { ...result, isLoading: result.isPending };
}
