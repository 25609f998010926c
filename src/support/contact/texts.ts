import { defineStrings } from '@/foundation/strings/define';

export const supportContactTexts = defineStrings({
  en: {
    communicateCustomerServiceTitle: 'Talk to customer service',
    communicateCustomerServiceDetails: 'Write to us. Somebody answers you in the chat.',
    talkNow: 'Talk now',
  },
  ar: {
    communicateCustomerServiceTitle: 'تواصل مع خدمة العملاء',
    communicateCustomerServiceDetails: 'اكتب لنا، وسيجيبك أحدنا في المحادثة.',
    talkNow: 'تحدث الآن',
  },
});
