import { IsIos } from '@/foundation/constants';
import { path } from '@/server/client';
import { readConsultant } from '@/server/consultants/consultant-record';
import {
  keyOf,
  pageAfter,
  useCustomMutation,
  useCustomQuery,
  usePagedQuery,
  useScrollInfiniteQuery,
  useServerQuery,
} from '@/server/query';
import { localBanner } from './banner';
import { readCommunityNotification, readTopics } from './records';
import {
  addCommunityUserAPI,
  adRemoveReactionAPI,
  communityNotificationUpdateSeenApi,
  createPostApi,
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
  reportCommentApi,
  reportCommunityUserApi,
} from './requests';

export type PostSort = { sortBy: 'createdAt' | 'commentsCount' | 'reactionsCount'; sortType: 1 | -1 };

export const useTopics = () =>
  useCustomQuery({ url: 'v2.0/api/community-topics', option: { select: readTopics } });

export const allPostsKey = keyOf('all-community-posts');

export const useGetCommunityPosts = ({ sortBy, sortType }: PostSort) =>
  usePagedQuery({
    queryKey: allPostsKey(sortBy, sortType),
    loadPage: (page) => getCommunityPostsApi(page, sortBy, sortType),
    nextPage: pageAfter('pageCount'),
  });

export const topicPostsKey = keyOf('community-posts');

export const useGetCommunityTopicPosts = (topicId: string) =>
  usePagedQuery({
    queryKey: topicPostsKey(topicId),
    loadPage: (page) => getCommunityPostsTopicApi(page, [topicId]),
    nextPage: pageAfter('pageCount'),
  });

export const myPostsKey = keyOf('my-posts');

export const useGetMyPosts = () =>
  usePagedQuery({ queryKey: myPostsKey(), loadPage: getMyPostsApi, nextPage: pageAfter('pageCount') });

export const postCommentsKey = keyOf('post-comments');

export const useGetPostComments = (postId?: string) =>
  usePagedQuery({
    queryKey: postCommentsKey(postId),
    loadPage: (page) => getPostCommentsApi(page, postId ?? ''),
    nextPage: pageAfter('pageCount'),
    enabled: Boolean(postId),
  });

export const commentRepliesKey = keyOf('comment-replies');

export const useGetCommentReplies = (commentId: string, enabled: boolean) =>
  usePagedQuery({
    queryKey: commentRepliesKey(commentId),
    loadPage: (page) => getCommentRepliesApi(page, commentId),
    nextPage: pageAfter('pageCount'),
    enabled,
  });

export const postKey = keyOf('community-post-by-id');

export const useGetPostById = (postId?: string) =>
  useServerQuery({
    queryKey: postKey(postId),
    queryFn: () => getPostByIdApi(postId ?? ''),
    enabled: Boolean(postId),
  });

export const postByNumberKey = keyOf('community-post-by-number');

export const useGetPostByNumber = (postNumber?: string) =>
  useServerQuery({
    queryKey: postByNumberKey(postNumber),
    queryFn: () => getPostByNumberApi(postNumber ?? ''),
    enabled: Boolean(postNumber),
  });

export const useCommunityNotification = ({ communityUserId }: { communityUserId: string }) =>
  useScrollInfiniteQuery({
    url: path`v2.0/api/community-users/${communityUserId}/notifications`,
    limit: IsIos ? 10 : 15,
    enabled: Boolean(communityUserId),
    shape: readCommunityNotification,
  });

export const useBannersGuideCommunity = () =>
  useScrollInfiniteQuery({ url: 'v2.0/api/banners/community', limit: 120, shape: localBanner });

export const useFindCommunityConsultantsGuide = ({ limit = 5 }: { limit?: number } = {}) =>
  useScrollInfiniteQuery({
    url: 'v2.0/api/consultants/top-consultants',
    limit,
    dependedParams: [limit],
    shape: readConsultant,
  });

export const useAddCommunityUser = () =>
  useCustomMutation({ url: 'v2.0/api/community-users', api: addCommunityUserAPI });

/** For what must not happen twice: a post whose reply was lost would stand in the feed again. */
const once = { retryCount: 0 };

export const useCreatePost = () =>
  useCustomMutation({ url: 'v2.0/api/community-posts', api: createPostApi, ...once });

export const useHidePost = () => useCustomMutation({ url: 'hide-posts', api: hidePostApi });
export const useReportPost = () => useCustomMutation({ url: 'report-posts', api: hidePostApi, ...once });
export const useDeleteMyPost = () => useCustomMutation({ url: 'delete-posts', api: deletePostApi, ...once });
export const useReportComment = () => useCustomMutation({ url: 'report', api: reportCommentApi, ...once });
export const useReportCommunityUser = () =>
  useCustomMutation({ url: '/report', api: reportCommunityUserApi, ...once });

export const useAddREmoveReaction = ({ postId }: { postId: string }) =>
  useCustomMutation({
    url: path`v2.0/api/community-posts/${postId}/reactions/bulk`,
    api: adRemoveReactionAPI,
  });

export const useLove_UnLovePost = (postId: string) =>
  useCustomMutation({ url: `post-Loving:${postId}`, api: love_UnLovePostApi, retryCount: 1 });
export const useLove_UnLoveComment = (postId: string, commentId: string) =>
  useCustomMutation({
    url: `post-${postId}-comment:${commentId}`,
    api: love_UnLoveCommentApi,
    retryCount: 1,
  });
export const useLove_UnLoveReplies = (postId: string, commentId: string, replyId: string) =>
  useCustomMutation({
    url: `post-${postId}-comment:${commentId}-reply:${replyId}`,
    api: love_UnLoveReplyApi,
    retryCount: 1,
  });

export const useSeenCommunityNotification = () =>
  useCustomMutation({ url: 'SeenCommunityNotification', api: communityNotificationUpdateSeenApi });
