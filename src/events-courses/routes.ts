import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type EventRecord } from '@/server/events';
import { type EventTab } from '@/shared/event-card/tab-order';

export type EventsCoursesRoutes = {
  mettingdetails:
    | {
        eventId?: string;
        /** The tab that it was opened from. */
        eventType?: EventTab;
        /** In place of the id: the record of a list. */
        eventItem?: Partial<EventRecord>;
      }
    | undefined;
  events:
    | {
        /** The tab to begin with. */
        tabName?: 'monitoring-events' | 'recorded-events' | 'upcoming-events';
      }
    | undefined;
  'consultant-events':
    | {
        consultantId?: string;
        consultantName?: string;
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
        twoStarsCount?: number;
        threeStarsCount?: number;
        fourStarsCount?: number;
        fiveStarsCount?: number;
        ratesCounts?: number;
      }
    | undefined;
  courses: undefined;
  'courses-list': undefined;
  groupMentoring: undefined;
  'display-video':
    | {
        title?: string;
        /** Seconds; so is `seenDuration`. */
        duration?: number;
        /** Null for a course's trailer, of which nothing is kept. */
        _id?: string | null;
        /** A stored file, an address that plays for an hour, or the trailer's. */
        uri?: string;
        courseId?: string;
        /** Missing where it couldn't be read. */
        seenDuration?: number;
        /** `uri` is a stored file. */
        isLoaded?: boolean;
      }
    | undefined;
};

export const eventsCoursesScreens = defineScreens<EventsCoursesRoutes>({
  mettingdetails: lazy(() => import('./event-details/EventDetailsScreen')),
  events: lazy(() => import('./event-lists/EventsScreen')),
  'consultant-events': lazy(() => import('./event-lists/ConsultantEvent')),
  'event-survey': lazy(() => import('./survey/EventSurvey')),
  'course-details': lazy(() => import('./course-details/CourseDetails')),
  'course-reviews-screen': lazy(() => import('./reviews/CourseReviewsScreen')),
  courses: lazy(() => import('./course-lists/Courses')),
  'courses-list': lazy(() => import('./course-lists/CoursesListScreen')),
  groupMentoring: lazy(() => import('./event-lists/GroupMentoring')),
  'display-video': lazy(() => import('./player/DisplayVideo')),
});
