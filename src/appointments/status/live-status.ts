import { queryClient, queryKey } from '@/server/query';

/** What the service writes about a running appointment; every further field is merged as it comes. */
export type LiveStatus = {
  status?: string;
  isFollowUp?: unknown;
  end_time?: number | string;
  completed_at?: number | string;
  instantTransfer?: unknown;
};

type Held = {
  status?: string;
  isFollowUp?: boolean;
  end_time?: number | string;
  progSubscription?: string | null;
};

export function changesOf(node: LiveStatus, held: Held) {
  return {
    status: Boolean(node.status) && node.status !== held.status,
    followUp: typeof node.isFollowUp === 'boolean' && node.isFollowUp !== held.isFollowUp,
    // The server gives the same moment as a number or as its text.
    endTime: Boolean(node.end_time) && String(node.end_time) !== String(held.end_time),
  };
}

const refresh = (...key: string[]) => queryClient.invalidateQueries({ queryKey: queryKey(...key) });

/** A finished session of a program moves the program on; its subscription is read anew before anything else. */
export async function refreshProgram({ progSubscription }: Held) {
  if (!progSubscription) return;
  await refresh('program-subs', progSubscription);
  void refresh('upcoming-programs');
  void refresh('closed-programs');
}
