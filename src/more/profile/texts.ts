import { defineStrings } from '@/foundation/strings/define';

export const moreProfileTexts = defineStrings({
  en: {
    personalInfo: 'Personal information',
    profileName: 'Name',
    youCanUseNickName: 'a nickname will do',
    ownMobileNumber: 'Mobile number',
    ownGender: 'Gender',
    chooseGender: 'Choose your gender',
    addEmailMessage: 'Add your e-mail address',
    saveChanges: 'Save',
    profileNotSaved: 'Your details weren’t saved',
    settings: 'Settings',
    emailSubscription: 'News by e-mail',
    emailSubscriptionDescription: 'Articles and offers, now and then.',
    subscribtionFailed: 'That couldn’t be changed. Please try again.',
  },
  ar: {
    personalInfo: 'المعلومات الشخصية',
    profileName: 'الاسم',
    youCanUseNickName: 'يمكنك كتابة اسم مستعار',
    ownMobileNumber: 'رقم الجوال',
    ownGender: 'الجنس',
    chooseGender: 'اختر جنسك',
    addEmailMessage: 'أضف بريدك الإلكتروني',
    saveChanges: 'حفظ',
    profileNotSaved: 'لم تُحفظ بياناتك',
    settings: 'الإعدادات',
    emailSubscription: 'أخبارنا بالبريد الإلكتروني',
    emailSubscriptionDescription: 'مقالات وعروض بين حين وآخر.',
    subscribtionFailed: 'تعذّر حفظ التغيير. حاول مرة أخرى.',
  },
});
