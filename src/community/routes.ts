import { LaterScreen } from '@/ui-kit/states/LaterScreen';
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
  TopicDetailsScreen:
    | {
        item?: CommunityTopic;
        sort?: PostSort;
      }
    | undefined;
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
      }
    | undefined;
};

export const communityScreens = defineScreens<CommunityRoutes>({
  'post-details-screen': LaterScreen,
  TopicDetailsScreen: LaterScreen,
  topics: LaterScreen,
  'interested-topics': LaterScreen,
  'select-avatar': LaterScreen,
  'community-updated-name': LaterScreen,
  'my-community-posts': LaterScreen,
  'my-community-notification': LaterScreen,
  'my-community-profile-screen': LaterScreen,
  'share-with-community': LaterScreen,
});
