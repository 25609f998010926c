import { useUserId } from '@/foundation/here';
import { type CommunityState } from '@/foundation/store/slices/community';
import { useServerQuery } from '@/server/query';
import { type CommunityUser } from './records';
import { communityUserKey, getCommunityUserApi } from './requests';

/** The patient's own profile in the community, as the server has it. `_id` is empty if there is none. */
export const useCommunityUser = () =>
  useServerQuery({
    queryKey: communityUserKey(),
    queryFn: getCommunityUserApi,
    enabled: Boolean(useUserId()),
  });

/** The profile as the store holds it, or nothing for a patient who has none. */
export function communityStateOf(user: CommunityUser): CommunityState | undefined {
  if (!user._id) return undefined;
  return {
    communityUserId: user._id,
    hasCommunityUser: true,
    selectedTopics: user.topics,
    selectedEmoji: user.icon,
    yourCommunityName: user.name,
    userHasAcceptedTerms: user.hasAcceptedTerms,
    reported: user.reported,
    blocked: user.blocked,
  };
}
