import { joinStrings } from '@/foundation/strings/define';
import { familyTexts } from './family/texts';

export const businessStrings = joinStrings(familyTexts);
