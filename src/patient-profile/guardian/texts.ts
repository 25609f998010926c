import { defineStrings } from '@/foundation/strings/define';

export const guardianTexts = defineStrings({
  en: {
    guardianNeeded: 'A guardian is needed',
    under18: 'Under 18, a guardian has to agree first.',
    under18V2: 'Under 18, a guardian has to agree before a session can be booked.',
    start3: 'Add a guardian',

    personalAcknowledgment: 'Guardian',
    guardianInfo: 'Who is the guardian?',
    guardianInfoDesc: 'The adult who agrees to the treatment of somebody under 18.',
    communicationsWithGuardian: 'How do we reach the guardian?',
    mobileNumber: 'Guardian’s mobile number',
    guardianNumberRequired: 'Enter the guardian’s mobile number first',
  },
  ar: {
    guardianNeeded: 'نحتاج إلى موافقة ولي الأمر',
    under18: 'لمن هم دون 18 عامًا، يلزم أن يوافق ولي الأمر أولًا.',
    under18V2: 'لمن هم دون 18 عامًا، يلزم أن يوافق ولي الأمر قبل حجز الجلسة.',
    start3: 'أضف ولي الأمر',

    personalAcknowledgment: 'ولي الأمر',
    guardianInfo: 'من هو ولي الأمر؟',
    guardianInfoDesc: 'الشخص البالغ الذي يوافق على علاج من هم دون 18 عامًا.',
    communicationsWithGuardian: 'كيف نتواصل مع ولي الأمر؟',
    mobileNumber: 'رقم جوال ولي الأمر',
    guardianNumberRequired: 'أدخل رقم جوال ولي الأمر أولًا',
  },
});
