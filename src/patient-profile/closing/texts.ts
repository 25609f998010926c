import { defineStrings } from '@/foundation/strings/define';

type Loss = {
  /** Sessions still to come. */
  appointments?: number;
  /** The balance of the wallet, in riyals. */
  balance?: number;
  /** One of the figures could not be read. */
  isUnknown?: boolean;
};

const amount = (balance: number) => (Number.isInteger(balance) ? String(balance) : balance.toFixed(2));

function lossInEnglish({ appointments = 0, balance = 0, isUnknown }: Loss) {
  const hasSessions = appointments > 0;
  const hasMoney = balance > 0;
  return [
    'If the account was deleted you will lose all your data. this step is irreversible',
    hasSessions || hasMoney ? ', and you will lose' : '',
    hasSessions ? ` ${appointments} upcoming appointment${appointments > 1 ? 's' : ''}` : '',
    hasMoney ? ` ${hasSessions ? 'and ' : ''}${amount(balance)} SR your current wallet balance.` : '.',
    isUnknown
      ? ' We couldn’t check all of your upcoming appointments and your wallet. What is there would be lost too.'
      : '',
  ].join('');
}

function countInArabic(appointments: number) {
  if (appointments === 1) return 'موعد واحد قادم';
  if (appointments === 2) return 'موعدين قادمين';
  return `${appointments} ${appointments > 10 ? 'موعد قادم' : 'مواعيد قادمة'}`;
}

function lossInArabic({ appointments = 0, balance = 0, isUnknown }: Loss) {
  const hasSessions = appointments > 0;
  const hasMoney = balance > 0;
  return [
    'في حال تم حذف الحساب ، فإن هذه الخطوة نهائية ولا توجد طريقة لاستعادة حسابك أو بياناتك داخل هالفيو',
    hasSessions || hasMoney ? '، وسوف تفقد' : '',
    hasSessions ? ` ${countInArabic(appointments)}` : '',
    hasMoney ? ` ${hasSessions ? 'و ' : ''}${amount(balance)} ر.س رصيد محفظتك الحالي.` : '.',
    isUnknown ? ' لم نتمكن من التحقق من كل مواعيدك القادمة ومحفظتك، وستفقد ما فيها أيضًا.' : '',
  ].join('');
}

export const closingTexts = defineStrings({
  en: {
    deactivateAcount: 'Delete my account',
    deactivate: 'Delete the account',
    wishWellbeingWhereEver: 'We wish you well, wherever you go',
    forYourInfo: 'Before you decide',
    accountStays: [
      'You can always logout without deleting your account. ',
      'And log back in at your convenience. ',
      'Don’t worry all your data is securely encrypted, not Halvio nor any third parties can read it.',
    ],
    youWillLose: lossInEnglish,
    IamSure: 'I understand, and I want to delete my account',
    logOut2: 'Only log out',
    remove: 'Continue',
    deleteConfirmation: 'Delete for good',
    sharedDeletionWithConsultantTitle: 'May we tell your specialist that you are leaving?',
    sharedDeletionWithConsultant: [
      { label: 'Yes', value: true },
      { label: 'No', value: false },
    ],
    sharedDeletionWithConsultantReasonsTitle: 'Why are you leaving?',
    sharedDeletionWithConsultantReasons: [
      { label: 'I have reached my goals', value: 'TREATMENT_GOALS_ACHIEVED' },
      { label: 'My specialist didn’t answer my messages', value: 'CONSULTANT_NOT_REPLYING_TO_MESSAGES' },
      { label: 'The specialist wasn’t right for me', value: 'CONSULTANT_NOT_SUITABLE' },
      { label: 'The sessions didn’t help me', value: 'DID_NOT_GAIN_BENEFITS' },
      { label: 'I don’t have the time', value: 'SCHEDULE_BUSY' },
      { label: 'The specialist had no free times', value: 'CONSULTANT_NOT_HAVING_AVAILABLE_TIMES' },
      { label: 'The times didn’t suit me', value: 'APPOINTMENTS_NOT_MATCH' },
      { label: 'I didn’t find the service I need', value: 'DID_NOT_GAIN_NEEDED_SERVICE' },
      { label: 'It costs too much for me', value: 'DID_NOT_AFFORD_COSTS' },
      { label: 'Another reason', value: 'OTHERS' },
    ],
    other_reason: 'Tell us in a few words',
  },
  ar: {
    deactivateAcount: 'حذف حسابي',
    deactivate: 'حذف الحساب',
    wishWellbeingWhereEver: 'نتمنى لك العافية أينما كنت',
    forYourInfo: 'قبل أن تقرر',
    accountStays: [
      'يمكنك تسجيل الخروج دائماً دون الحاجة لحذف حسابك بشكل نهائي.',
      'ويمكن إعادة تسجيل الدخول بالوقت المناسب لك.',
      'لا تقلق فكافة بياناتك مشفرة ومحمية، ولا يستطيع هالفيو أو أي طرف ثالث الاطلاع عليها.',
    ],
    youWillLose: lossInArabic,
    IamSure: 'أفهم ذلك، وأريد حذف حسابي',
    logOut2: 'تسجيل الخروج فقط',
    remove: 'متابعة',
    deleteConfirmation: 'حذف نهائي',
    sharedDeletionWithConsultantTitle: 'هل نخبر المختص بأنك ستغادر؟',
    sharedDeletionWithConsultant: [
      { label: 'نعم', value: true },
      { label: 'لا', value: false },
    ],
    sharedDeletionWithConsultantReasonsTitle: 'ما سبب مغادرتك؟',
    sharedDeletionWithConsultantReasons: [
      { label: 'حققت أهدافي', value: 'TREATMENT_GOALS_ACHIEVED' },
      { label: 'لم يرد المختص على رسائلي', value: 'CONSULTANT_NOT_REPLYING_TO_MESSAGES' },
      { label: 'لم يكن المختص مناسبًا لي', value: 'CONSULTANT_NOT_SUITABLE' },
      { label: 'لم أستفد من الجلسات', value: 'DID_NOT_GAIN_BENEFITS' },
      { label: 'لا أجد الوقت', value: 'SCHEDULE_BUSY' },
      { label: 'لا توجد أوقات متاحة لدى المختص', value: 'CONSULTANT_NOT_HAVING_AVAILABLE_TIMES' },
      { label: 'لم تناسبني المواعيد', value: 'APPOINTMENTS_NOT_MATCH' },
      { label: 'لم أجد الخدمة التي أحتاجها', value: 'DID_NOT_GAIN_NEEDED_SERVICE' },
      { label: 'التكلفة أعلى من قدرتي', value: 'DID_NOT_AFFORD_COSTS' },
      { label: 'سبب آخر', value: 'OTHERS' },
    ],
    other_reason: 'أخبرنا بكلمات قليلة',
  },
});
