import { joinStrings } from '@/foundation/strings/define';
import { homeArticleTexts } from './article/texts';
import { homeBannersTexts } from './banners/texts';
import { homeBottomTexts } from './bottom/texts';
import { homeExpertsTexts } from './experts/texts';
import { homeFiguresTexts } from './figures/texts';
import { homeFrameTexts } from './frame/texts';
import { homeHeaderTexts } from './header/texts';
import { homeOffersTexts } from './offers/texts';
import { homeOnePageTexts } from './one-page/texts';
import { homeReassuranceTexts } from './reassurance/texts';
import { homeRowsTexts } from './rows/texts';

export const homeStrings = joinStrings(
  homeArticleTexts,
  homeBannersTexts,
  homeBottomTexts,
  homeExpertsTexts,
  homeFiguresTexts,
  homeFrameTexts,
  homeHeaderTexts,
  homeOffersTexts,
  homeOnePageTexts,
  homeReassuranceTexts,
  homeRowsTexts,
);
