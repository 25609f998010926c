import { type CommunityState } from '@/foundation/store/slices/community';
import { type CommunityUser } from '@/server/community';

/** The patient's community profile as the store holds it, or nothing for a patient who has none. */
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
