/*
 * Joins the texts of each matching feature into one set. A new feature's texts have to be added to
 * the call below to be part of it.
 */
import { joinStrings } from '@/foundation/strings/define';
import { filterTexts } from './filter/texts';
import { flowBTexts } from './flow-b/texts';
import { guideTexts } from './guide/texts';
import { introTexts } from './intro/texts';
import { lookAlikesTexts } from './look-alikes/texts';
import { questionnaireTexts } from './questionnaire/texts';

export const matchingStrings = joinStrings(
  filterTexts,
  flowBTexts,
  guideTexts,
  introTexts,
  lookAlikesTexts,
  questionnaireTexts,
);
