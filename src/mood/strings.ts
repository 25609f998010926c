import { joinStrings } from '@/foundation/strings/define';
import { chatMoodTexts } from './chat/texts';
import { dailyTexts } from './daily/texts';
import { pieceTexts } from './pieces/texts';
import { recordsTexts } from './records/texts';
import { sheetTexts } from './sheet/texts';
import { statisticsTexts } from './statistics/texts';
import { trackerTexts } from './tracker/texts';

export const moodStrings = joinStrings(
  pieceTexts,
  sheetTexts,
  chatMoodTexts,
  trackerTexts,
  recordsTexts,
  statisticsTexts,
  dailyTexts,
);
