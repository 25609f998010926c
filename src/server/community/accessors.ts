import { IsIos } from '@/foundation/constants';
import { notePatient } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { path } from '@/server/client';
import { readConsultant } from '@/server/consultants/consultant-record';
import {
  fetcher,
  fetchPage,
  keyOf,
  queryClient,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { getInfiniteCachedData, setInfiniteCachedData } from '@/ui-kit/cache-editing';
import { localBanner } from './banner';
import { withOwnReactions } from './own-reactions';
import { readCommunityNotification, readTopics } from './records';
import {
  addCommunityUserAPI,
  communityNotificationUpdateSeenApi,
  communityUserKey,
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
  reportCommentApi,
  reportCommunityUserApi,
  type SeenNotification,
} from './requests';

export type PostSort = { sortBy: 'createdAt' | 'commentsCount' | 'reactionsCount'; sortType: 1 | -1 };

export const topicsKey = keyOf('community-topics');

/** Their names come in the language of the request. */
export const useTopics = () =>
  useServerQuery({
    queryKey: topicsKey(useLang()),
    queryFn: () => fetcher('v2.0/api/community-topics'),
    select: readTopics,
  });

const current = async (posts: ReturnType<typeof getMyPostsApi>) => {
  const page = await posts;
  return { ...page, data: page.data.map(withOwnReactions) };
};

export const useGetCommunityPosts = ({ sortBy, sortType }: PostSort) =>
  usePagedQuery({
    queryKey: ['all-community-posts', sortBy, sortType],
    loadPage: (page) => current(getCommunityPostsApi(page, sortBy, sortType)),
  });

/** For everything outside the feed that changes it. */
export const refreshFeed = () => void queryClient.invalidateQueries({ queryKey: ['all-community-posts'] });

export const useGetCommunityTopicPosts = (topicId: string) =>
  usePagedQuery({
    queryKey: ['community-posts', topicId],
    loadPage: (page) => current(getCommunityPostsTopicApi(page, [topicId])),
  });

export const useGetMyPosts = () =>
  usePagedQuery({ queryKey: ['my-posts'], loadPage: (page) => current(getMyPostsApi(page)) });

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
    queryFn: async () => withOwnReactions(await getPostByIdApi(postId ?? '')),
    enabled: Boolean(postId),
  });

export const useGetPostByNumber = (postNumber?: string) =>
  useServerQuery({
    queryKey: ['community-post-by-number', postNumber],
    queryFn: async () => withOwnReactions(await getPostByNumberApi(postNumber ?? '')),
    enabled: Boolean(postNumber),
  });

const notificationsKey = keyOf('community-notifications');

export const useCommunityNotification = ({ communityUserId }: { communityUserId: string }) =>
  usePagedQuery({
    queryKey: notificationsKey(communityUserId),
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

/**
 * Keeps the profile as the server has saved it, or a new member would be asked to join again. Nobody waits until it is
 * read anew: without a connection that would never end.
 */
async function saveProfile(profile: Parameters<typeof addCommunityUserAPI>[0]) {
  const isSamePatient = notePatient();
  const saved = await addCommunityUserAPI(profile);
  if (isSamePatient()) queryClient.setQueryData(communityUserKey(), saved);
  return saved;
}

export const useAddCommunityUser = () =>
  useServerMutation({
    mutationFn: saveProfile,
    repeats: 3,
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: communityUserKey() }),
  });
export const useCreateComment = () => useServerMutation({ mutationFn: createCommentApi });
export const useCreateReply = () => useServerMutation({ mutationFn: createReplyApi });
export const useCreatePost = () => useServerMutation({ mutationFn: createPostApi });
export const useDeleteMyPost = () =>
  useServerMutation({ mutationKey: ['delete-posts'], mutationFn: deletePostApi });

export const useHidePost = () =>
  useServerMutation({ mutationFn: (post: { id: string }) => hidePostApi(post, 'hide-posts'), repeats: 3 });
export const useReportPost = () =>
  useServerMutation({ mutationFn: (post: { id: string }) => hidePostApi(post, 'report-posts') });
export const useReportComment = () => useServerMutation({ mutationFn: reportCommentApi });
export const useReportCommunityUser = () => useServerMutation({ mutationFn: reportCommunityUserApi });

/** @deprecated Nothing uses it; take `toggleReaction`. */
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

/** It counts as seen on this device at once, even if the request fails. */
export const useSeenCommunityNotification = () =>
  useServerMutation({
    mutationFn: (seen: SeenNotification) => {
      const entry = { queryClient, queryKey: notificationsKey(seen.communityUserId) };
      const { cachedData, cachedPages } = getInfiniteCachedData<{ _id: string; is_seen: boolean }>(entry);
      const seePage = (page: { _id: string; is_seen: boolean }[]) =>
        page.map((one) => (one._id === seen.notificationId ? { ...one, is_seen: true } : one));
      setInfiniteCachedData({ ...entry, cachedData, cachedPages: cachedPages?.map(seePage) });
      return communityNotificationUpdateSeenApi(seen);
    },
    repeats: 3,
  });
