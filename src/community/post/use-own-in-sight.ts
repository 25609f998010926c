import { useEffect, useEffectEvent } from 'react';
import { type CommunityComment, useCommunityUser } from '@/server/community';

/** What the patient has just written, and which comment it answers. */
export type JustSent = { text: string; commentId?: string };

interface List {
  data: readonly CommunityComment[] | undefined;
  isFetching: boolean;
  hasNextPage: boolean;
  fetchNextPage: () => Promise<unknown>;
}

/** The longest list that is read on by itself. */
const LONGEST_LIST = 60;

/**
 * The server may put new words at the end. A patient who doesn't find their own there would write them again.
 */
export function useOwnInSight(list: List, sent: JustSent | undefined) {
  const { data: member } = useCommunityUser();
  const { data = [], isFetching, hasNextPage } = list;
  const isThere = data.some(
    ({ text, communityUser }) => text === sent?.text && communityUser._id === member?._id,
  );
  const isWanted = Boolean(sent) && !isThere && !isFetching && hasNextPage && data.length < LONGEST_LIST;
  const readOn = useEffectEvent(() => void list.fetchNextPage());
  useEffect(() => {
    if (isWanted) readOn();
  }, [isWanted]);
}
