import { defineStrings, joinStrings } from '@/foundation/strings/define';
import { favouritesTexts } from './favourites/texts';
import { profileTexts } from './profile/texts';
import { questionsTexts } from './questions/texts';
import { reviewsTexts } from './reviews/texts';
import { storiesTexts } from './stories/texts';

/** Each screen has a file of its own for its texts; here is what they share. */
const common = defineStrings({
  en: { 'consultant-profile': 'Specialist' },
  ar: { 'consultant-profile': 'المختص' },
});

export const consultantProfileStrings = joinStrings(
  common,
  favouritesTexts,
  profileTexts,
  questionsTexts,
  reviewsTexts,
  storiesTexts,
);
