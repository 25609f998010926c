import { defineStrings } from '@/foundation/strings/define';

export const purchaseTexts = defineStrings({
  en: {
    programBooked_HopeYouAreWell: 'Your program is booked. We wish you well.',
    joinedSuccessfully: 'You have joined',
    holdEnded: 'This time is no longer held for you. Nothing was charged.',
    paymentNotSent: 'Nothing was sent.',
    priceUnknown: 'We don’t know the price of this purchase right now. Go back and choose again.',
  },
  ar: {
    programBooked_HopeYouAreWell: 'تم حجز برنامجك. نتمنى لك العافية.',
    joinedSuccessfully: 'تم انضمامك بنجاح',
    holdEnded: 'لم يعد هذا الموعد محجوزًا لك، ولم يُخصم شيء.',
    paymentNotSent: 'لم يُرسل شيء.',
    priceUnknown: 'لا نعرف سعر هذا الطلب الآن. ارجع واختر مرة أخرى.',
  },
});
