import { joinStrings } from '@/foundation/strings/define';
import { actionsTexts } from './actions/texts';
import { bannersTexts } from './banners/texts';
import { emojiTexts } from './emojis/texts';
import { feedTexts } from './feed/texts';
import { postTexts } from './post/texts';
import { profileTexts } from './profile/texts';
import { topicsTexts } from './topics/texts';
import { writingTexts } from './writing/texts';

export const communityStrings = joinStrings(
  bannersTexts,
  emojiTexts,
  feedTexts,
  postTexts,
  writingTexts,
  actionsTexts,
  profileTexts,
  topicsTexts,
);
