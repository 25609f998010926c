import { defineStrings } from '@/foundation/strings/define';

export const purchaseTexts = defineStrings({
  en: {
    programBooked_HopeYouAreWell: 'Your program is booked. We wish you well.',
    joinedSuccessfully: 'You have joined',
    nothingSent: 'You are offline. Nothing was sent, and nothing was charged.',
    holdEnded: 'This time is no longer held for you. Nothing was charged.',
    priceUnknown: 'We don’t know the price of this purchase right now. Go back and choose again.',
    applePayUnavailable: 'This device can’t pay with Apple Pay. Choose another way to pay.',
    paymentRefused: 'The payment didn’t go through. Try again or choose another way to pay.',
    paymentNotBegun: 'Your purchase isn’t finished and nothing was charged. Open it again to pay.',
    askingBank: 'We are asking the bank about your payment. This takes a few seconds.',
    takesLong: 'This takes longer than usual. Stay here: we are still waiting for the answer.',
    payTwice: 'You may have paid already',
    payTwiceHint: (place: string) =>
      `The bank hasn’t told us yet how your last payment ended. If it goes through and you pay again, you pay twice. Look at ${place} first.`,
    payAgain: 'Pay again',
    dontPay: 'Don’t pay now',
    findItIn: (place: string) => `You will find it in ${place}.`,
  },
  ar: {
    programBooked_HopeYouAreWell: 'تم حجز برنامجك. نتمنى لك العافية.',
    joinedSuccessfully: 'تم انضمامك بنجاح',
    nothingSent: 'أنت غير متصل بالإنترنت. لم يُرسل شيء ولم يُخصم شيء.',
    holdEnded: 'لم يعد هذا الموعد محجوزًا لك، ولم يُخصم شيء.',
    priceUnknown: 'لا نعرف سعر هذا الطلب الآن. ارجع واختر مرة أخرى.',
    applePayUnavailable: 'لا يمكن لهذا الجهاز الدفع عبر Apple Pay. اختر طريقة دفع أخرى.',
    paymentRefused: 'لم تكتمل عملية الدفع. حاول مرة أخرى أو اختر طريقة دفع أخرى.',
    paymentNotBegun: 'لم يكتمل طلبك ولم يُخصم شيء. افتحه مرة أخرى للدفع.',
    askingBank: 'نسأل البنك عن دفعتك. يستغرق ذلك بضع ثوانٍ.',
    takesLong: 'يستغرق ذلك وقتًا أطول من المعتاد. ابقَ هنا، فما زلنا ننتظر الرد.',
    payTwice: 'ربما دفعت بالفعل',
    payTwiceHint: (place: string) =>
      `لم يخبرنا البنك بعد بنتيجة دفعتك السابقة. إذا اكتملت ودفعت مرة أخرى فستدفع مرتين. راجع ${place} أولًا.`,
    payAgain: 'ادفع مرة أخرى',
    dontPay: 'لا تدفع الآن',
    findItIn: (place: string) => `ستجدها في ${place}.`,
  },
});
