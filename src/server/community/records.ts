import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';
import { type ConsultantRecord, readConsultant } from '@/server/consultants/consultant-record';

/** An author's or member's face in the community. */
type CommunityFace = {
  _id: string;
  name: string;
  icon: string;
  isVerified: boolean;
  isAdmin: boolean;
};

/** The list of topics has no colours. The topic of a post has only its name and colour. */
export type CommunityTopic = {
  _id: string;
  name: LocalText;
  icon: string;
  color: string;
  followersCount: number;
  postsCount: number;
};

export type CommunityUser = {
  /** Empty for a patient who has no profile yet. */
  _id: string;
  name: string;
  icon: string;
  topics: CommunityTopic[];
  hasAcceptedTerms: boolean;
  reported: boolean;
  blocked: boolean;
};

export type PostReaction = { reaction: string; count: number; isUsed: boolean };
export type PostPurpose = 'STORY' | 'HELP' | 'THOUGHT' | 'ADVICE' | 'OTHER';

export type CommunityPost = {
  _id: string;
  postNumber: string;
  text: string;
  topic: CommunityTopic;
  hashtags: { _id: string; name: LocalText }[];
  purpose: string;
  reactions: PostReaction[];
  reactionsCount: number;
  commentsCount: number;
  createdAt: string;
  updatedAt: string;
  communityUser: CommunityFace;
  /** Present when a consultant wrote it. */
  consultant?: ConsultantRecord;
  /** The author's patient id. */
  patient: string;
};

export type CommunityComment = {
  _id: string;
  text: string;
  post: string;
  /** On a reply: the comment that it answers. */
  comment?: string;
  communityUser: CommunityFace;
  consultant?: ConsultantRecord;
  createdAt: string;
  isLoved: boolean;
  lovesCount: number;
};

export type CommunityNotificationRecord = {
  _id: string;
  /** The post it is about. */
  subject: string;
  is_seen: boolean;
  created_at: string;
  contentV2: LocalText;
  communityUser: CommunityFace;
};

const readFace = (value: unknown): CommunityFace => {
  const { _id, name, icon, isVerified, isAdmin } = asRecord(value);
  return {
    _id: asText(_id),
    name: asText(name),
    icon: asText(icon),
    isVerified: asFlag(isVerified),
    isAdmin: asFlag(isAdmin),
  };
};

const readAuthor = ({ communityUser, consultant }: Fields) => ({
  communityUser: readFace(communityUser),
  ...(consultant ? { consultant: readConsultant(consultant) } : undefined),
});

const idOf = (value: unknown) => asText(value) || asText(asRecord(value)._id);

function readTopic(value: unknown): CommunityTopic {
  const { name, icon, color, followersCount, postsCount } = asRecord(value);
  return {
    _id: idOf(value),
    name: asLocalText(name),
    icon: asText(icon),
    color: asText(color),
    followersCount: asNumber(followersCount),
    postsCount: asNumber(postsCount),
  };
}

export function readCommunityUser(value: unknown): CommunityUser {
  const user = asRecord(value);
  return {
    _id: asText(user._id),
    name: asText(user.name),
    icon: asText(user.icon),
    topics: readTopics(user.topics),
    hasAcceptedTerms: asFlag(user.hasAcceptedTerms),
    reported: asFlag(user.reported),
    blocked: asFlag(user.blocked),
  };
}

export function readPost(value: unknown): CommunityPost {
  const post = asRecord(value);
  return {
    _id: asText(post._id),
    postNumber: asText(post.postNumber),
    text: asText(post.text),
    topic: readTopic(post.topic),
    hashtags: asList(post.hashtags, (tag) => ({
      _id: idOf(tag),
      name: asLocalText(asRecord(tag).name),
    })),
    purpose: asText(post.purpose),
    reactions: asList(post.reactions, (entry) => {
      const { reaction, count, isUsed } = asRecord(entry);
      return { reaction: asText(reaction), count: asNumber(count), isUsed: asFlag(isUsed) };
    }),
    reactionsCount: asNumber(post.reactionsCount),
    commentsCount: asNumber(post.commentsCount),
    createdAt: asText(post.createdAt),
    updatedAt: asText(post.updatedAt),
    ...readAuthor(post),
    patient: idOf(post.patient),
  };
}

export function readComment(value: unknown): CommunityComment {
  const comment = asRecord(value);
  return {
    _id: asText(comment._id),
    text: asText(comment.text),
    post: idOf(comment.post),
    ...(comment.comment ? { comment: idOf(comment.comment) } : undefined),
    ...readAuthor(comment),
    createdAt: asText(comment.createdAt),
    isLoved: asFlag(comment.isLoved),
    lovesCount: asNumber(comment.lovesCount),
  };
}

export const readTopics = (value: unknown) => asList(value, readTopic);

export function readCommunityNotification(value: unknown): CommunityNotificationRecord {
  const notification = asRecord(value);
  return {
    _id: asText(notification._id),
    subject: idOf(notification.subject),
    is_seen: asFlag(notification.is_seen),
    created_at: asText(notification.created_at),
    contentV2: asLocalText(notification.contentV2),
    communityUser: readFace(notification.communityUser),
  };
}
