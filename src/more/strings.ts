import { defineStrings } from '@/foundation/strings/define';

export const moreStrings = defineStrings({
  en: {
    logOut: 'Log out',
    logoutWarning: 'Your sessions and chats stay in your account. You can come back at any time.',
  },
  ar: {
    logOut: 'تسجيل الخروج',
    logoutWarning: 'تبقى جلساتك ومحادثاتك في حسابك، ويمكنك العودة في أي وقت.',
  },
});
