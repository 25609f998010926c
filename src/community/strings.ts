import { joinStrings } from '@/foundation/strings/define';
import { actionsTexts } from './actions/texts';
import { emojiTexts } from './emojis/texts';
import { feedTexts } from './feed/texts';
import { postTexts } from './post/texts';
import { profileTexts } from './profile/texts';
import { topicsTexts } from './topics/texts';
import { writingTexts } from './writing/texts';

export const communityStrings = joinStrings(
  emojiTexts,
  feedTexts,
  postTexts,
  writingTexts,
  actionsTexts,
  profileTexts,
  topicsTexts,
);
