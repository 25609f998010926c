import { joinStrings } from '@/foundation/strings/define';
import { moreDocumentsTexts } from './documents/texts';
import { moreFrameTexts } from './frame/texts';
import { moreInboxTexts } from './inbox/texts';
import { morePagesTexts } from './pages/texts';
import { moreProfileTexts } from './profile/texts';

export const moreStrings = joinStrings(
  moreFrameTexts,
  morePagesTexts,
  moreProfileTexts,
  moreInboxTexts,
  moreDocumentsTexts,
);
