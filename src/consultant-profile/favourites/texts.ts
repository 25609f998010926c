import { defineStrings } from '@/foundation/strings/define';

export const favouritesTexts = defineStrings({
  en: {
    myFavourite: 'Favourites',
    consultants: 'Specialists',
    events: 'Events',
    favouritesHint: 'What you mark with a heart is kept here.',
  },
  ar: {
    myFavourite: 'المفضلة',
    consultants: 'المختصون',
    events: 'الفعاليات',
    favouritesHint: 'كل ما تضع عليه علامة القلب تجده هنا.',
  },
});
