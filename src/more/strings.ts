import { joinStrings } from '@/foundation/strings/define';
import { moreDocumentsTexts } from './documents/texts';
import { moreInboxTexts } from './inbox/texts';
import { morePagesTexts } from './pages/texts';
import { moreProfileTexts } from './profile/texts';

export const moreStrings = joinStrings(morePagesTexts, moreProfileTexts, moreInboxTexts, moreDocumentsTexts);
