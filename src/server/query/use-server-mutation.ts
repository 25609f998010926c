import { type MutationKey, useMutation } from '@tanstack/react-query';
import { queryClient } from './query-client';

type ServerMutation<Input, Reply> = {
  mutationFn: (input: Input) => Promise<Reply>;
  mutationKey?: MutationKey;
  onSuccess?: (reply: Reply, input: Input) => void;
};

/** A write. `isLoading` is true while it runs. */
export function useServerMutation<Input = void, Reply = unknown>(mutation: ServerMutation<Input, Reply>) {
  const result = useMutation<Reply, Error, Input>(mutation, queryClient);
  return { ...result, isLoading: result.isPending };
}
