import { defineStrings } from '@/foundation/strings/define';

export const insuranceInstantTexts = defineStrings({
  en: {
    sureBookInstant: 'Would you like to book an instant session?',
    byClickingConfirm: 'By pressing “Confirm” you accept the',
    byClickingConfirm2: 'for insured sessions.',
    selectService: 'Choose a service',
    yourShare: 'Your share',
    pleaseWait: 'One moment, please',
    takeWhile: 'Your insurer is checking your cover. This can take a minute or two.',
    noInsuredService: 'Your insurer doesn’t cover any of our services at the moment.',
  },
  ar: {
    sureBookInstant: 'هل تود حجز جلسة فورية؟',
    byClickingConfirm: 'بالضغط على «تأكيد» فإنك توافق على',
    byClickingConfirm2: 'الخاصة بالجلسات المغطاة بالتأمين.',
    selectService: 'اختر الخدمة',
    yourShare: 'حصتك',
    pleaseWait: 'لحظة من فضلك',
    takeWhile: 'تتحقق شركة التأمين من تغطيتك، وقد يستغرق ذلك دقيقة أو دقيقتين.',
    noInsuredService: 'لا تغطي شركة التأمين أيًّا من خدماتنا حاليًا.',
  },
});
