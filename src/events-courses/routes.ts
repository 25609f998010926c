import { lazy } from '@/foundation/lazy';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type EventsCoursesRoutes = {
  mettingdetails:
    | {
        eventId?: string;
        eventType?: unknown;
        eventItem?: unknown;
      }
    | undefined;
  events:
    | {
        tabName?: string;
      }
    | undefined;
  'event-survey':
    | {
        eventId?: string;
        eventRate?: number;
      }
    | undefined;
  'course-details':
    | {
        _id?: string;
      }
    | undefined;
  'course-reviews-screen':
    | {
        _id?: string;
        oneStarsCount?: number;
        threeStarsCount?: number;
        fiveStarsCount?: number;
      }
    | undefined;
  courses: undefined;
  'courses-list': undefined;
  groupMentoring: undefined;
  'display-video':
    | {
        title?: string;
        duration?: number;
        _id?: string;
        uri?: string;
        courseId?: string;
        seenDuration?: number;
        isLoaded?: boolean;
      }
    | undefined;
};

export const eventsCoursesScreens = defineScreens<EventsCoursesRoutes>({
  mettingdetails: lazy(() => import('./details/LaterEventScreen')),
  events: LaterScreen,
  'event-survey': LaterScreen,
  'course-details': LaterScreen,
  'course-reviews-screen': LaterScreen,
  courses: LaterScreen,
  'courses-list': LaterScreen,
  groupMentoring: LaterScreen,
  'display-video': LaterScreen,
});
