import { useServerMutation } from './use-server-mutation';

type CustomMutation<Input, Reply> = {
  /** The mutation's name, which `api` may use as its path. */
  url: string;
  api: (request: { url: string; inputs: Input }) => Promise<Reply>;
  retryCount?: number;
};

/** A write around a request function, repeated up to three times unless `retryCount` says otherwise. */
export function useCustomMutation<Input = void, Reply = unknown>(mutation: CustomMutation<Input, Reply>) {
  const { url, api, retryCount } = mutation;
  return useServerMutation<Input, Reply>({
    mutationKey: [url],
    mutationFn: (inputs) => api({ url, inputs }),
    retry: typeof retryCount === 'number' ? retryCount : 3,
  });
}
