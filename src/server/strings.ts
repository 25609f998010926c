import { defineStrings } from '@/foundation/strings/define';

export const serverStrings = defineStrings({
  en: {
    someThingWentWrong: 'Something went wrong. Please try again.',
    signInUnchecked: 'We couldn’t check your sign-in. Please try again.',
    tooManyRequests: 'We’re getting a lot of requests. Please wait a moment, then try again.',
    notConfirmed:
      'We haven’t had an answer, so we can’t say whether this went through. Please check before you try again.',
    signingOut: 'One moment, we’re signing you out',
    signedOut: 'You have been signed out',
    signedOutDesc: 'Your account was opened on another device. You can sign in here again at any time.',
    howAreYouToday: 'How are you today?',
    addYourMood: 'Take a moment for yourself and note how you feel.',
    testNotificationTitle: 'Time for your assessment',
    testNotificationMessage: 'See how you are doing compared with last time.',
  },
  ar: {
    someThingWentWrong: 'حدث خطأ ما. حاول مرة أخرى.',
    signInUnchecked: 'لم نتمكن من التحقق من تسجيل دخولك. حاول مرة أخرى.',
    tooManyRequests: 'تصلنا طلبات كثيرة الآن. انتظر قليلًا ثم حاول مرة أخرى.',
    notConfirmed: 'لم يصلنا رد، ولا نعرف إن كان طلبك قد تم. تحقق منه قبل أن تحاول مرة أخرى.',
    signingOut: 'لحظة من فضلك، يجري تسجيل خروجك',
    signedOut: 'تم تسجيل خروجك',
    signedOutDesc: 'فُتح حسابك على جهاز آخر. يمكنك تسجيل الدخول هنا من جديد في أي وقت.',
    howAreYouToday: 'كيف حالك اليوم؟',
    addYourMood: 'خذ لحظة لنفسك وسجّل كيف تشعر.',
    testNotificationTitle: 'حان وقت المقياس',
    testNotificationMessage: 'اكتشف كيف أصبحت مقارنة بالمرة السابقة.',
  },
});
