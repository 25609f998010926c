import { joinStrings } from '@/foundation/strings/define';
import { afterTexts } from './after/texts';
import { courseDetailsTexts } from './course-details/texts';
import { courseListsTexts } from './course-lists/texts';
import { eventDetailsTexts } from './event-details/texts';
import { eventListsTexts } from './event-lists/texts';
import { liveBannerTexts } from './live-banner/texts';
import { playerTexts } from './player/texts';
import { reviewsTexts } from './reviews/texts';
import { shynessTexts } from './shyness/texts';
import { surveyTexts } from './survey/texts';

/** Each screen has a file of its own for its texts. */
export const eventsCoursesStrings = joinStrings(
  afterTexts,
  eventDetailsTexts,
  eventListsTexts,
  surveyTexts,
  liveBannerTexts,
  courseListsTexts,
  courseDetailsTexts,
  reviewsTexts,
  shynessTexts,
  playerTexts,
);
