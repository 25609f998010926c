import { joinStrings } from '@/foundation/strings/define';
import { dailyTexts } from './daily/texts';
import { pieceTexts } from './pieces/texts';
import { recordsTexts } from './records/texts';
import { sheetTexts } from './sheet/texts';
import { statisticsTexts } from './statistics/texts';

export const moodStrings = joinStrings(pieceTexts, sheetTexts, recordsTexts, statisticsTexts, dailyTexts);
