import { defineStrings } from '@/foundation/strings/define';

export const serverStrings = defineStrings({
  en: {
    someThingWentWrong: 'Something went wrong. Please try again.',
    signedOut: 'You have been signed out',
    signedOutDesc: 'Your account was opened on another device. You can sign in here again at any time.',
  },
  ar: {
    someThingWentWrong: 'حدث خطأ ما. حاول مرة أخرى.',
    signedOut: 'تم تسجيل خروجك',
    signedOutDesc: 'فُتح حسابك على جهاز آخر. يمكنك تسجيل الدخول هنا من جديد في أي وقت.',
  },
});
