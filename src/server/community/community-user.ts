import { useUserId } from '@/foundation/here';
import { useServerQuery } from '@/server/query';
import { communityUserKey, getCommunityUserApi } from './requests';

/** The patient's own profile in the community, as the server has it; its `_id` is empty for whoever has none. */
export const useCommunityUser = () =>
  useServerQuery({
    queryKey: communityUserKey(),
    queryFn: getCommunityUserApi,
    enabled: Boolean(useUserId()),
  });
