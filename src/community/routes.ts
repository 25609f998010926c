import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type CommunityTopic, type PostSort } from '@/server/community';

export type CommunityRoutes = {
  'post-details-screen':
    | {
        sort?: PostSort;
        postId?: string;
        postNumber?: string;
        /** The patient has pressed the number of comments: the field is ready to write in. */
        focusInput?: boolean;
      }
    | undefined;
  TopicDetailsScreen: {
    item: CommunityTopic;
    sort?: PostSort;
  };
  topics:
    | {
        sort?: PostSort;
      }
    | undefined;
  'interested-topics': undefined;
  'select-avatar': undefined;
  'community-updated-name': undefined;
  'my-community-posts':
    | {
        sort?: PostSort;
      }
    | undefined;
  'my-community-notification':
    | {
        sort?: PostSort;
      }
    | undefined;
  'my-community-profile-screen':
    | {
        sort?: PostSort;
      }
    | undefined;
  'share-with-community':
    | {
        consultantId?: string;
        /** The family member whom the rated session was for; empty for the patient. */
        familyMember?: string;
      }
    | undefined;
};

export const communityScreens = defineScreens<CommunityRoutes>({
  'post-details-screen': lazy(() => import('./post/PostDetailsScreen')),
  TopicDetailsScreen: lazy(() => import('./topics/TopicDetailsScreen')),
  topics: lazy(() => import('./topics/Topics')),
  'interested-topics': lazy(() => import('./topics/InterestedTopics')),
  'select-avatar': lazy(() => import('./profile/SelectAvatar')),
  'community-updated-name': lazy(() => import('./profile/CommunityUpdatedName')),
  'my-community-posts': lazy(() => import('./profile/CommunityProfilePost')),
  'my-community-notification': lazy(() => import('./profile/CommunityNotifications')),
  'my-community-profile-screen': lazy(() => import('./profile/MyCommunityProfile')),
  'share-with-community': lazy(() => import('./writing/ShareWithCommunity')),
});
