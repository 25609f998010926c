import { joinStrings } from '@/foundation/strings/define';
import { cancelTexts } from './cancel/texts';
import { cardTexts } from './card/texts';
import { sessionDetailsTexts } from './details/texts';
import { listTexts } from './list/texts';
import { offersTexts } from './offers/texts';
import { ratingTexts } from './rating/texts';
import { slotsTexts } from './slots/texts';
import { surveyTexts } from './survey/texts';
import { transferTexts } from './transfer/texts';

/** Texts that other features use too stand in the foundation's table. */
export const appointmentsStrings = joinStrings(
  cancelTexts,
  cardTexts,
  sessionDetailsTexts,
  listTexts,
  offersTexts,
  ratingTexts,
  slotsTexts,
  surveyTexts,
  transferTexts,
);
