import { type MutationKey, useMutation } from '@tanstack/react-query';
import { notePatient, pause } from '@/foundation/here';
import { gotNoReply, isPassing, isUncertain, statusOf } from '@/server/failures';
import { queryClient } from './query-client';

type ServerMutation<Input, Reply> = {
  mutationFn: (input: Input) => Promise<Reply>;
  mutationKey?: MutationKey;
  onSuccess?: (reply: Reply, input: Input) => void;
  /**
   * How often the write is repeated when no reply came; never if missing. The server may have done it
   * although the reply got lost, so set this only where doing it twice does no harm.
   */
  repeats?: number;
};

/** Whether the refusal is about the sign-in, a firewall or a busy server, and not about the write. */
const isTurnedAway = (status = 0) => status === 401 || status === 403 || isPassing(status);

/** Repeats a request that got no reply while the same patient is signed in. Refusals are final. */
export async function persistently<Reply>(write: () => Promise<Reply>, repeats: number) {
  const isSamePatient = notePatient();
  // A repeat that never left the device, or was turned away, doesn't undo an earlier try that may have arrived.
  let unanswered: unknown;
  for (let repeated = 0; ; repeated += 1) {
    try {
      return await write();
    } catch (failure) {
      if (unanswered && isTurnedAway(statusOf(failure))) throw unanswered;
      if (!gotNoReply(failure)) throw failure;
      if (isUncertain(failure)) unanswered = failure;
      if (repeated >= repeats) throw unanswered ?? failure;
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
