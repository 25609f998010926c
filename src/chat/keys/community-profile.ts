import { type CommunityTopic } from '@/foundation/store';
import { type CommunityState } from '@/foundation/store/slices/community';
import { asFlag, asList, asLocalText, asNumber, asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';

function readTopic(value: unknown): CommunityTopic {
  const topic = asRecord(value);
  return {
    ...topic,
    _id: asText(topic._id),
    name: asLocalText(topic.name),
    followersCount: asNumber(topic.followersCount),
    postsCount: asNumber(topic.postsCount),
  };
}

export const getCommunityUserApi = async () => (await http.get<unknown>('v2.0/api/community-users')).data;

/** The patient's community profile as the store holds it, or nothing for a patient who has none. */
export function readCommunityUser(body: unknown): CommunityState | undefined {
  const user = asRecord(body);
  if (!user._id) return undefined;
  return {
    communityUserId: asText(user._id),
    hasCommunityUser: true,
    selectedTopics: asList(user.topics, readTopic),
    selectedEmoji: asText(user.icon),
    yourCommunityName: asText(user.name),
    userHasAcceptedTerms: asFlag(user.hasAcceptedTerms),
    reported: asFlag(user.reported),
    blocked: asFlag(user.blocked),
  };
}
