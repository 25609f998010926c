import { defineStrings } from '@/foundation/strings/define';

export const favouritesTexts = defineStrings({
  en: {
    myFavourite: 'Favourites',
    events: 'Events',
    favouritesHint: 'What you mark with a heart is kept here.',
  },
  ar: {
    myFavourite: 'المفضلة',
    events: 'اللقاءات',
    favouritesHint: 'كل ما تضع عليه علامة القلب تجده هنا.',
  },
});
