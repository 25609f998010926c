import { defineStrings } from '@/foundation/strings/define';

export const morePagesTexts = defineStrings({
  en: {
    moodTracker: 'Mood diary',
    inviteAFriend: 'Invite a friend',
    moreTabHalvioBusiness: 'Halvio for companies',
    organizations: 'Universities and organizations',
    logOut: 'Log out',
    logoutWarning: 'Your sessions and chats stay in your account. You can come back at any time.',
  },
  ar: {
    moodTracker: 'يوميات المزاج',
    inviteAFriend: 'ادعُ صديقًا',
    moreTabHalvioBusiness: 'هالفيو للشركات',
    organizations: 'الجامعات والجهات',
    logOut: 'تسجيل الخروج',
    logoutWarning: 'تبقى جلساتك ومحادثاتك في حسابك، ويمكنك العودة في أي وقت.',
  },
});
