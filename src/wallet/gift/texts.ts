import { defineStrings } from '@/foundation/strings/define';

/** `sar` is replaced by the riyal sign, which stands left of the amount in both languages. */
export const giftTexts = defineStrings({
  en: {
    giftingAFriend: 'Gift a friend',

    // whom
    sendMoneyToFriend: 'Send money to a friend',
    enterFriendNumber: 'Enter the number that your friend uses on Halvio.',
    receverNumber: 'Mobile number',
    friendNumberRequired: 'Enter your friend’s number first.',
    chooseFromContacts: 'Choose from contacts',
    WrongNUmberEnterValidOne2: 'This number doesn’t look complete. Check it and try again.',
    giftErrorMessage3: 'This is your own number. Enter your friend’s number.',

    // how much
    enterAmount: 'Amount of the gift',
    giftErrorMessage: 'A gift can be up to 2000 riyals, without halalas.',
    giftErrorMessage2: 'Choose an amount from 1 to 2000 riyals.',
    previewMessage: 'What your friend will read',
    previewMessage1: 'You have received {amount} riyals ',
    previewMessage2: 'from {name}',
    previewMessage3: 'as a gift. You will find them in your Halvio wallet.',
    hideMyName: 'Don’t show my name',

    // payment
    primaryMethod: 'From your balance',
    continuePaymentWith: 'Pay with',
    giftSummary: '{sar} {amount} to {friend}',
    giftOnItsWay:
      'The bank is still confirming your gift. We will tell you how it ends: there is no need to send it again.',

    // success
    giftSent: 'Your gift has arrived',
    giftSentMessage: '{sar} {amount} went to {friend}.',
    sendAnother: 'Send another',
    backToHome: 'Back to home',
    shareGifting: 'Tell others about gifts',
  },
  ar: {
    giftingAFriend: 'أهدِ صديقًا',

    sendMoneyToFriend: 'أرسل مبلغًا إلى صديق',
    enterFriendNumber: 'أدخل الرقم الذي يستخدمه صديقك في هالفيو.',
    receverNumber: 'رقم الجوال',
    friendNumberRequired: 'أدخل رقم صديقك أولًا.',
    chooseFromContacts: 'اختر من جهات الاتصال',
    WrongNUmberEnterValidOne2: 'يبدو أن الرقم غير مكتمل. تأكد منه وحاول مرة أخرى.',
    giftErrorMessage3: 'هذا رقمك أنت. أدخل رقم صديقك.',

    enterAmount: 'مبلغ الهدية',
    giftErrorMessage: 'أكبر مبلغ للهدية هو 2000 ريال، دون هللات.',
    giftErrorMessage2: 'اختر مبلغًا من 1 إلى 2000 ريال.',
    previewMessage: 'ما سيقرؤه صديقك',
    previewMessage1: 'وصلك {amount} ريال ',
    previewMessage2: 'من {name}',
    previewMessage3: 'هدية لك. ستجدها في محفظتك في هالفيو.',
    hideMyName: 'لا تُظهر اسمي',

    primaryMethod: 'من رصيدك',
    continuePaymentWith: 'ادفع عبر',
    giftSummary: '{amount} {sar} إلى {friend}',
    giftOnItsWay: 'ما زال البنك يؤكد هديتك. سنخبرك بالنتيجة، ولا داعي لإرسالها مرة أخرى.',

    giftSent: 'وصلت هديتك',
    giftSentMessage: 'وصل {amount} {sar} إلى {friend}.',
    sendAnother: 'أرسل هدية أخرى',
    backToHome: 'إلى الرئيسية',
    shareGifting: 'أخبر غيرك عن الهدايا',
  },
});
