import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { mapped } from '@/server/failures';
import { keyOf } from '@/server/query';
import { type PostPurpose, readComment, readCommunityUser, readPost } from './records';

type Mutation<Inputs> = { url: string; inputs: Inputs };

/** Deleting, hiding and reporting are done only when the server answers "no content". */
export type CommunitySuccess = { success: boolean };

const succeeded = async (request: Promise<{ status: number }>): Promise<CommunitySuccess> => ({
  success: (await mapped(request)).status === 204,
});
const body = async (request: Promise<{ data: unknown }>) => (await mapped(request)).data;

export const communityUserKey = keyOf('community-user');

export const getCommunityUserApi = async () =>
  readCommunityUser((await http.get<unknown>('v2.0/api/community-users')).data);

export type CommunityProfile = { icon: string; name: string; topics: string[]; hasAcceptedTerms?: true };

export const addCommunityUserAPI = async ({ url, inputs }: Mutation<CommunityProfile>) =>
  readCommunityUser(await body(http.put(url, inputs)));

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

export type NewPost = {
  text: string;
  topic: string;
  hashtags: string[];
  purpose: PostPurpose;
  hasAcceptedTerms?: true;
};

export const createPostApi = ({ url, inputs }: Mutation<NewPost>) => body(http.post(url, inputs));

export const deletePostApi = ({ inputs }: Mutation<{ id: string }>) =>
  succeeded(http.delete(path`v2.0/api/community-posts/${inputs.id}`));

/** Hides a post from the patient or reports it: the last step of the address is the mutation's own. */
export const hidePostApi = ({ url, inputs }: Mutation<{ id: string }>) =>
  succeeded(http.put(`${path`v2.0/api/community-posts/${inputs.id}`}/${url}`, inputs));

export type ReactionChange = { action: 'ADD' | 'DELETE'; reaction: string };

export const adRemoveReactionAPI = ({ url, inputs }: Mutation<{ reactions: ReactionChange[] }>) =>
  body(http.put(url, inputs));

const loveStep = (isLoved: boolean) => (isLoved ? 'unlove' : 'love');

export const love_UnLovePostApi = ({ inputs }: Mutation<{ isLoved: boolean; postId: string }>) =>
  body(http.put(path`v2.0/api/community-posts/${inputs.postId}/${loveStep(inputs.isLoved)}`));

export const getPostCommentsApi = async (page: number, postId: string) =>
  readPage(
    (await http.get<unknown>(path`v2.0/api/community-posts/${postId}/comments?page=${page}&limit=10`)).data,
    readComment,
  );

type LovedComment = { isLoved: boolean; postId: string; commentId: string };

export const love_UnLoveCommentApi = ({ inputs }: Mutation<LovedComment>) =>
  body(
    http.put(path`v2.0/api/community-comments/${inputs.commentId}/${loveStep(inputs.isLoved)}`, {
      post: inputs.postId,
    }),
  );

export const love_UnLoveReplyApi = ({ inputs }: Mutation<LovedComment & { replyId: string }>) =>
  body(
    http.put(path`v2.0/api/community-replies/${inputs.replyId}/${loveStep(inputs.isLoved)}`, {
      post: inputs.postId,
      comment: inputs.commentId,
    }),
  );

export const reportCommentApi = ({ url, inputs }: Mutation<{ id: string; body: { post: string } }>) =>
  succeeded(http.put(`${path`v2.0/api/community-comments/${inputs.id}`}/${url}`, inputs.body));

export const getCommentRepliesApi = async (page: number, commentId: string) =>
  readPage(
    (await http.get<unknown>(path`v2.0/api/community-comments/${commentId}/replies?page=${page}&limit=5`))
      .data,
    readComment,
  );

type ReportedUser = { id: string; body: { commentId?: string; postId?: string } };

export const reportCommunityUserApi = ({ url, inputs }: Mutation<ReportedUser>) =>
  succeeded(http.put(path`v2.0/api/community-users/${inputs.id}` + url, inputs.body));

type SeenNotification = { communityUserId: string; notificationId: string };

export const communityNotificationUpdateSeenApi = async ({ inputs }: Mutation<SeenNotification>) => {
  const { communityUserId, notificationId } = inputs;
  const address = path`v2.0/api/community-users/${communityUserId}/notifications/${notificationId}/seen`;
  return (await http.put<unknown>(address)).data;
};
