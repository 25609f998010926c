import { defineStrings } from '@/foundation/strings/define';

export const cancelTexts = defineStrings({
  en: {
    WillBeReturnedToYourWallet1: 'of what you paid returns to your wallet',
    WillBeReturnedToYourWallet2: '',
    errorSelectCacnelReasonFirst: 'Choose a reason first.',
    sessionNotCancelled: 'Your session isn’t cancelled',
    cancelSessionFailed: 'We couldn’t cancel your session. Please try again.',
    Cancel_session_successfully: 'Your session is cancelled',
    Cancel_session_successfully_desc: (refundPercent: number) =>
      refundPercent > 0
        ? `${refundPercent}% of what you paid is back in your wallet.`
        : 'Nothing was refunded.',
    cannotCancelNow: 'This session can’t be cancelled right now',
    cannotCancelNowHint: 'The help centre shows what else you can do.',
    bookAnotherEvent: 'Find another event',
  },
  ar: {
    WillBeReturnedToYourWallet1: 'سيعود',
    WillBeReturnedToYourWallet2: 'مما دفعته إلى محفظتك',
    errorSelectCacnelReasonFirst: 'اختر السبب أولًا.',
    sessionNotCancelled: 'لم تُلغَ جلستك',
    cancelSessionFailed: 'تعذّر إلغاء جلستك. حاول مرة أخرى.',
    Cancel_session_successfully: 'أُلغيت جلستك',
    Cancel_session_successfully_desc: (refundPercent: number) =>
      refundPercent > 0 ? `عاد ${refundPercent}% مما دفعته إلى محفظتك.` : 'لا يوجد مبلغ مسترد.',
    cannotCancelNow: 'لا يمكن إلغاء هذه الجلسة الآن',
    cannotCancelNowHint: 'ستجد في مركز المساعدة ما يمكنك فعله.',
    bookAnotherEvent: 'ابحث عن لقاء آخر',
  },
});
