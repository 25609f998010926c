import { createContext, use } from 'react';
import { defineContext } from '@/foundation/define-context';
import { type PostSort, type useGetCommunityPosts, type useGetPostById } from '@/server/community';

/* What the screens of the community hand down to their parts. The containers fill them. */

type CommunityHomeState = ReturnType<typeof useGetCommunityPosts> & {
  sort: PostSort;
  setSort: (sort: PostSort) => void;
};

export const CommunityHomeContext = createContext<CommunityHomeState | undefined>(undefined);
/** The feed in its order. Cards of posts stand on other screens too, where there is none. */
export const useCommunityHomeContext = () => use(CommunityHomeContext);

export const [CommunityPostDetailsContext, useCommunityPostDetailsContext] = defineContext<{
  postQuery: ReturnType<typeof useGetPostById>;
}>('CommunityPostDetailsContext');
