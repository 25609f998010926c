import { defineStrings } from '@/foundation/strings/define';

export const moreProfileTexts = defineStrings({
  en: {
    personalInfo: 'Personal information',
    profileName: 'Name',
    youCanUseNickName: 'a nickname will do',
    ownMobileNumber: 'Mobile number',
    ownGender: 'Gender',
    chooseGender: 'Choose your gender',
    addEmailMessage: 'Add your e-mail, so that you can sign in with it too.',
    saveChanges: 'Save',
    settings: 'Settings',
    emailSubscription: 'News by e-mail',
    emailSubscriptionDescription:
      'Articles and offers, now and then. Messages about your sessions always come.',
    subscribtionFailed: 'That couldn’t be changed. Please try again.',
  },
  ar: {
    personalInfo: 'المعلومات الشخصية',
    profileName: 'الاسم',
    youCanUseNickName: 'يمكنك كتابة اسم مستعار',
    ownMobileNumber: 'رقم الجوال',
    ownGender: 'الجنس',
    chooseGender: 'اختر جنسك',
    addEmailMessage: 'أضف بريدك الإلكتروني لتتمكن من الدخول به أيضًا.',
    saveChanges: 'حفظ',
    settings: 'الإعدادات',
    emailSubscription: 'أخبارنا بالبريد الإلكتروني',
    emailSubscriptionDescription: 'مقالات وعروض بين حين وآخر. رسائل جلساتك تصلك دائمًا.',
    subscribtionFailed: 'تعذّر حفظ التغيير. حاول مرة أخرى.',
  },
});
