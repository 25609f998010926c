import { store } from '@/foundation/store';
import { gotNoReply } from '@/server/failures';
import { useServerMutation } from './use-server-mutation';

type CustomMutation<Input, Reply> = {
  /** The mutation's name, which `api` may use as its path. */
  url: string;
  api: (request: { url: string; inputs: Input }) => Promise<Reply>;
  /** 0 for whatever creates, pays, reports or deletes: the server may have done it before its reply was lost. */
  retryCount?: number;
};

const signedInPatient = () => store.getState().auth.user?.user?.id;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Tries again when no reply came. A refusal stays one, and nobody's write goes out once they have signed out. */
async function persistently<Reply>(write: () => Promise<Reply>, repeats: number) {
  const patient = signedInPatient();
  for (let repeated = 0; ; repeated += 1) {
    try {
      return await write();
    } catch (failure) {
      if (!gotNoReply(failure) || repeated >= repeats) throw failure;
      await pause(500 * 2 ** repeated);
      if (signedInPatient() !== patient) throw failure;
    }
  }
}

/** A write around a request function, repeated up to three times unless `retryCount` says otherwise. */
export function useCustomMutation<Input = void, Reply = unknown>(mutation: CustomMutation<Input, Reply>) {
  const { url, api, retryCount = 3 } = mutation;
  return useServerMutation<Input, Reply>({
    mutationKey: [url],
    mutationFn: (inputs) => persistently(() => api({ url, inputs }), retryCount),
  });
}
