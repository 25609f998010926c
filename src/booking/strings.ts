import { joinStrings } from '@/foundation/strings/define';
import { instantTexts } from './instant/texts';
import { optionsTexts } from './options/texts';
import { sheetTexts } from './sheet/texts';
import { successTexts } from './success/texts';

/** Each screen has a file of its own for its texts. */
export const bookingStrings = joinStrings(instantTexts, optionsTexts, sheetTexts, successTexts);
