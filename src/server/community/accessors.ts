import { IsIos } from '@/foundation/constants';
import { path } from '@/server/client';
import { readConsultant } from '@/server/consultants/consultant-record';
import { fetcher, fetchPage, keyOf, usePagedQuery, useServerMutation, useServerQuery } from '@/server/query';
import { localBanner } from './banner';
import { readCommunityNotification, readTopics } from './records';
import {
  addCommunityUserAPI,
  addReactionApi,
  adRemoveReactionAPI,
  communityNotificationUpdateSeenApi,
  createCommentApi,
  createPostApi,
  createReplyApi,
  deletePostApi,
  getCommentRepliesApi,
  getCommunityPostsApi,
  getCommunityPostsTopicApi,
  getMyPostsApi,
  getPostByIdApi,
  getPostByNumberApi,
  getPostCommentsApi,
  hidePostApi,
  love_UnLoveCommentApi,
  love_UnLovePostApi,
  love_UnLoveReplyApi,
  type ReactionChange,
  reportCommentApi,
  reportCommunityUserApi,
} from './requests';

export type PostSort = { sortBy: 'createdAt' | 'commentsCount' | 'reactionsCount'; sortType: 1 | -1 };

export const topicsKey = keyOf('community-topics');

export const useTopics = () =>
  useServerQuery({
    queryKey: topicsKey(),
    queryFn: () => fetcher('v2.0/api/community-topics'),
    select: readTopics,
  });

export const useGetCommunityPosts = ({ sortBy, sortType }: PostSort) =>
  usePagedQuery({
    queryKey: ['all-community-posts', sortBy, sortType],
    loadPage: (page) => getCommunityPostsApi(page, sortBy, sortType),
  });

export const useGetCommunityTopicPosts = (topicId: string) =>
  usePagedQuery({
    queryKey: ['community-posts', topicId],
    loadPage: (page) => getCommunityPostsTopicApi(page, [topicId]),
  });

export const useGetMyPosts = () => usePagedQuery({ queryKey: ['my-posts'], loadPage: getMyPostsApi });

export const useGetPostComments = (postId?: string) =>
  usePagedQuery({
    queryKey: ['post-comments', postId],
    loadPage: (page) => getPostCommentsApi(page, postId ?? ''),
    enabled: Boolean(postId),
  });

export const useGetCommentReplies = (commentId: string, enabled: boolean) =>
  usePagedQuery({
    queryKey: ['comment-replies', commentId],
    loadPage: (page) => getCommentRepliesApi(page, commentId),
    enabled,
  });

export const postKey = keyOf('community-post-by-id');

export const useGetPostById = (postId?: string) =>
  useServerQuery({
    queryKey: postKey(postId),
    queryFn: () => getPostByIdApi(postId ?? ''),
    enabled: Boolean(postId),
  });

export const useGetPostByNumber = (postNumber?: string) =>
  useServerQuery({
    queryKey: ['community-post-by-number', postNumber],
    queryFn: () => getPostByNumberApi(postNumber ?? ''),
    enabled: Boolean(postNumber),
  });

export const useCommunityNotification = ({ communityUserId }: { communityUserId: string }) =>
  usePagedQuery({
    queryKey: ['community-notifications', communityUserId],
    loadPage: (page) =>
      fetchPage(path`v2.0/api/community-users/${communityUserId}/notifications`, page, IsIos ? 10 : 15),
    enabled: Boolean(communityUserId),
    shape: readCommunityNotification,
  });

export const useBannersGuideCommunity = () =>
  usePagedQuery({
    queryKey: ['community-banners'],
    loadPage: (page) => fetchPage('v2.0/api/banners/community', page, 120),
    shape: localBanner,
  });

export const useFindCommunityConsultantsGuide = ({ limit = 5 }: { limit?: number } = {}) =>
  usePagedQuery({
    queryKey: ['top-consultants', limit],
    loadPage: (page) => fetchPage('v2.0/api/consultants/top-consultants', page, limit),
    shape: readConsultant,
  });

export const useAddCommunityUser = () => useServerMutation({ mutationFn: addCommunityUserAPI, repeats: 3 });
export const useCreateComment = () => useServerMutation({ mutationFn: createCommentApi });
export const useCreateReply = () => useServerMutation({ mutationFn: createReplyApi });
export const useAddReaction = () =>
  useServerMutation({
    mutationFn: ({ postId, reaction }: { postId: string; reaction: string }) =>
      addReactionApi(postId, reaction),
  });
export const useCreatePost = () => useServerMutation({ mutationFn: createPostApi });
export const useDeleteMyPost = () =>
  useServerMutation({ mutationKey: ['delete-posts'], mutationFn: deletePostApi });

export const useHidePost = () =>
  useServerMutation({ mutationFn: (post: { id: string }) => hidePostApi(post, 'hide-posts'), repeats: 3 });
export const useReportPost = () =>
  useServerMutation({ mutationFn: (post: { id: string }) => hidePostApi(post, 'report-posts') });
export const useReportComment = () => useServerMutation({ mutationFn: reportCommentApi });
export const useReportCommunityUser = () => useServerMutation({ mutationFn: reportCommunityUserApi });

export const useAddREmoveReaction = ({ postId }: { postId: string }) =>
  useServerMutation({
    mutationFn: (change: { reactions: ReactionChange[] }) => adRemoveReactionAPI(postId, change),
    repeats: 3,
  });

export const useLove_UnLovePost = (postId: string) =>
  useServerMutation({ mutationKey: ['love', postId], mutationFn: love_UnLovePostApi, repeats: 1 });
export const useLove_UnLoveComment = (postId: string, commentId: string) =>
  useServerMutation({
    mutationKey: ['love', postId, commentId],
    mutationFn: love_UnLoveCommentApi,
    repeats: 1,
  });
export const useLove_UnLoveReplies = (postId: string, commentId: string, replyId: string) =>
  useServerMutation({
    mutationKey: ['love', postId, commentId, replyId],
    mutationFn: love_UnLoveReplyApi,
    repeats: 1,
  });

export const useSeenCommunityNotification = () =>
  useServerMutation({ mutationFn: communityNotificationUpdateSeenApi, repeats: 3 });
