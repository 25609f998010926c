import { asRecord, asText } from '@/server/app-types';
import { HELD, http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { isGone, mapped } from '@/server/failures';
import { keyOf } from '@/server/query';
import { type PostPurpose, readComment, readCommunityUser, readPost } from './records';

/** Deleting, hiding and reporting have only worked if the server answers "no content". */
export type CommunitySuccess = { success: boolean };

const succeeded = async (request: Promise<{ status: number }>): Promise<CommunitySuccess> => ({
  success: (await mapped(request)).status === 204,
});
const body = async (request: Promise<{ data: unknown }>) => (await mapped(request)).data;

export const communityUserKey = keyOf('community-user');

/** A patient without a profile gets an empty one. */
export async function getCommunityUserApi() {
  try {
    return readCommunityUser((await http.get<unknown>('v2.0/api/community-users')).data);
  } catch (failure) {
    if (isGone(failure)) return readCommunityUser({});
    throw failure;
  }
}

type CommunityProfile = { icon: string; name: string; topics: string[]; hasAcceptedTerms?: true };

/** Replaces the whole profile, the followed topics included. */
export async function addCommunityUserAPI(profile: CommunityProfile) {
  const saved = readCommunityUser(await body(http.put('v2.0/api/community-users', profile, HELD)));
  if (!saved._id) throw new Error('The profile was not saved.');
  return saved;
}

const posts = async (url: string, params: object) =>
  readPage((await http.get<unknown>(url, { params: { ...params, limit: 10 } })).data, readPost);

export const getCommunityPostsApi = (page = 1, sortBy: string, sortType: number) =>
  posts('v2.0/api/community-posts/interests', { page, sortBy, sortType });

export const getCommunityPostsTopicApi = (page: number, topics: string[]) =>
  posts('v2.0/api/community-posts', { page, topics: topics.join(',') || undefined });

export const getMyPostsApi = (page: number) => posts('v2.0/api/community-posts/my-posts', { page });

export const getPostByIdApi = async (postId: string) =>
  readPost((await http.get<unknown>(path`v2.0/api/community-posts/${postId}`)).data);

export const getPostByNumberApi = async (postNumber: string) =>
  readPost((await http.get<unknown>(path`v2.0/api/community-posts/share?postNumber=${postNumber}`)).data);

type NewPost = {
  text: string;
  topic: string;
  hashtags: string[];
  purpose: PostPurpose;
  hasAcceptedTerms?: true;
};

export const createPostApi = (post: NewPost) => body(http.post('v2.0/api/community-posts', post, HELD));

export const deletePostApi = ({ id }: { id: string }) =>
  succeeded(http.delete(path`v2.0/api/community-posts/${id}`));

/** Hides a post from the patient, or reports it. */
export const hidePostApi = (post: { id: string }, step: 'hide-posts' | 'report-posts') =>
  succeeded(http.put(path`v2.0/api/community-posts/${post.id}/${step}`, post));

export type ReactionChange = { action: 'ADD' | 'DELETE'; reaction: string };

export const adRemoveReactionAPI = (postId: string, change: { reactions: ReactionChange[] }) =>
  body(http.put(path`v2.0/api/community-posts/${postId}/reactions/bulk`, change));

/** One more reaction, from the sheet of all emojis. */
export const addReactionApi = (postId: string, reaction: string) =>
  body(http.put(path`v2.0/api/community-posts/${postId}/reactions`, { reaction }));

export const translatePostApi = async (postId: string) =>
  asText(asRecord(await body(http.get(path`v2.0/api/community-posts/${postId}/translate`))).text);

/** Marks what is new about the post as seen. It isn't a mutation, since those make the cached replies old. */
export const resetPostNotificationsApi = (postId: string) =>
  http.delete(path`v2.0/api/community-posts/${postId}/reset-notifications`);

export const createCommentApi = (comment: { text: string; post: string }) =>
  body(http.post('v2.0/api/community-comments', comment));

export const createReplyApi = (reply: { text: string; post: string; comment: string }) =>
  body(http.post('v2.0/api/community-replies', reply));

const loveStep = (isLoved: boolean) => (isLoved ? 'unlove' : 'love');

/** @deprecated Nothing uses it; take `toggleReaction`. */
export const love_UnLovePostApi = ({ isLoved, postId }: { isLoved: boolean; postId: string }) =>
  body(http.put(path`v2.0/api/community-posts/${postId}/${loveStep(isLoved)}`));

export const getPostCommentsApi = async (page: number, postId: string) =>
  readPage(
    (await http.get<unknown>(path`v2.0/api/community-posts/${postId}/comments?page=${page}&limit=10`)).data,
    readComment,
  );

type LovedComment = { isLoved: boolean; postId: string; commentId: string };

export const love_UnLoveCommentApi = ({ isLoved, postId, commentId }: LovedComment) =>
  body(http.put(path`v2.0/api/community-comments/${commentId}/${loveStep(isLoved)}`, { post: postId }));

export const love_UnLoveReplyApi = (reply: LovedComment & { replyId: string }) =>
  body(
    http.put(path`v2.0/api/community-replies/${reply.replyId}/${loveStep(reply.isLoved)}`, {
      post: reply.postId,
      comment: reply.commentId,
    }),
  );

export const reportCommentApi = (comment: { id: string; body: { post: string } }) =>
  succeeded(http.put(path`v2.0/api/community-comments/${comment.id}/report`, comment.body));

export const getCommentRepliesApi = async (page: number, commentId: string) =>
  readPage(
    (await http.get<unknown>(path`v2.0/api/community-comments/${commentId}/replies?page=${page}&limit=5`))
      .data,
    readComment,
  );

type ReportedUser = { id: string; body: { commentId?: string; postId?: string } };

export const reportCommunityUserApi = (user: ReportedUser) =>
  succeeded(http.put(path`v2.0/api/community-users/${user.id}/report`, user.body));

export type SeenNotification = { communityUserId: string; notificationId: string };

export const communityNotificationUpdateSeenApi = async (seen: SeenNotification) => {
  const { communityUserId, notificationId } = seen;
  const address = path`v2.0/api/community-users/${communityUserId}/notifications/${notificationId}/seen`;
  return (await http.put<unknown>(address)).data;
};
