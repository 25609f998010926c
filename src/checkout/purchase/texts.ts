import { defineStrings } from '@/foundation/strings/define';

export const purchaseTexts = defineStrings({
  en: {
    programBooked_HopeYouAreWell: 'Your program is booked. We wish you well.',
    joinedSuccessfully: 'You have joined',
    nothingSent: 'You are offline. Nothing was sent, and nothing was charged.',
    priceUnknown: 'We don’t know the price of this purchase right now. Go back and choose again.',
    applePayUnavailable: 'This device can’t pay with Apple Pay. Choose another way to pay.',
    paymentRefused: 'The payment didn’t go through. Nothing was charged.',
    findItIn: (place: string) => `You will find it in ${place}.`,
  },
  ar: {
    programBooked_HopeYouAreWell: 'تم حجز برنامجك. نتمنى لك العافية.',
    joinedSuccessfully: 'تم انضمامك بنجاح',
    nothingSent: 'أنت غير متصل بالإنترنت. لم يُرسل شيء ولم يُخصم شيء.',
    priceUnknown: 'لا نعرف سعر هذا الطلب الآن. ارجع واختر مرة أخرى.',
    applePayUnavailable: 'لا يمكن لهذا الجهاز الدفع عبر Apple Pay. اختر طريقة دفع أخرى.',
    paymentRefused: 'لم تكتمل عملية الدفع، ولم يُخصم شيء.',
    findItIn: (place: string) => `ستجدها في ${place}.`,
  },
});
