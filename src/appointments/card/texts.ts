import { defineStrings } from '@/foundation/strings/define';

export const cardTexts = defineStrings({
  en: {
    preAuthPending: 'Waiting for approval',
    pendingPreAuthMessage:
      'Your insurer is looking at your request. We’ll let you know as soon as there is an answer.',
    conversation: 'Chat',
    review2: 'Rate',
    continueToChooseTime: 'Choose a time',
    addToCalendar2: 'Add to calendar',
    inPerson: 'In person',
    insurerNotAsked: 'Insurer not asked yet',
    notPaidYet: 'Not paid yet',
  },
  ar: {
    preAuthPending: 'بانتظار الموافقة',
    pendingPreAuthMessage: 'تدرس شركة التأمين طلبك الآن، وسنخبرك فور وصول الرد.',
    conversation: 'المحادثة',
    review2: 'التقييم',
    continueToChooseTime: 'اختر الوقت',
    addToCalendar2: 'أضف إلى التقويم',
    inPerson: 'حضورية',
    insurerNotAsked: 'لم يُرسل طلب التأمين بعد',
    notPaidYet: 'لم تُدفع بعد',
  },
});
