import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type CommunityRoutes = {
  'post-details-screen':
    | {
        sort?: unknown;
        postId?: string;
        postNumber?: string;
      }
    | undefined;
  TopicDetailsScreen:
    | {
        item?: unknown;
        sort?: unknown;
      }
    | undefined;
  topics:
    | {
        sort?: unknown;
      }
    | undefined;
  'interested-topics': undefined;
  'select-avatar': undefined;
  'community-updated-name': undefined;
  'my-community-posts':
    | {
        sort?: unknown;
      }
    | undefined;
  'my-community-notification':
    | {
        sort?: unknown;
      }
    | undefined;
  'my-community-profile-screen':
    | {
        sort?: unknown;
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
