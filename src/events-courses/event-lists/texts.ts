import { defineStrings } from '@/foundation/strings/define';

export const eventListsTexts = defineStrings({
  en: {
    allGroups: 'All groups',
    myGroups: 'My groups',
    upComing: 'Upcoming',
    consultantEvents: (name: string) => `${name}’s events`,
    /** By the number of the tab. */
    noEventsInTab: {
      1: 'Sorry, there are no support group events',
      2: 'Sorry, there are no recorded events',
      3: 'Sorry, there are no upcoming events',
      4: 'Sorry, you don’t have support group events',
    },
  },
  ar: {
    allGroups: 'كل المجموعات',
    myGroups: 'مجموعاتي',
    upComing: 'القادمة',
    consultantEvents: (name: string) => `لقاءات ${name}`,
    noEventsInTab: {
      1: 'عفواً، لا توجد مجموعات دعم',
      2: 'عفواً، لا توجد لقاءات مسجلة',
      3: 'عفواً، لا توجد لقاءات قادمة',
      4: 'عفواً، لا يوجد لديك مجموعات دعم',
    },
  },
});
