import { defineStrings } from '@/foundation/strings/define';

export const transferTexts = defineStrings({
  en: {
    transferOffered: 'Your session has a new consultant',
    transferOfferedDesc: 'Your consultant can’t be there. Have a look at who can, then decide.',
    viewNewConsultant: 'Meet the new consultant',
    isConsultantRight: 'Is this consultant right for you?',
    accept: 'Accept',
    other_consultant: 'Choose another consultant',
    reject: 'Reject and get a refund',
    dismiss: 'Decide later',
    transferred_completed: 'You have a new consultant',
    transferred_completed_des: 'You’ll find the session among your sessions.',
    click_to_continue: 'Press to continue',
    transferred_rejected: 'Your session is cancelled',
    transferred_rejected_des: 'The price is back in your wallet.',
  },
  ar: {
    transferOffered: 'لجلستك مختص جديد',
    transferOfferedDesc: 'تعذّر على مختصك الحضور. تعرّف على المختص الجديد ثم قرّر.',
    viewNewConsultant: 'تعرّف على المختص الجديد',
    isConsultantRight: 'هل يناسبك هذا المختص؟',
    accept: 'قبول',
    other_consultant: 'اختيار مختص آخر',
    reject: 'رفض واسترداد المبلغ',
    dismiss: 'القرار لاحقًا',
    transferred_completed: 'لديك مختص جديد',
    transferred_completed_des: 'ستجد الجلسة بين جلساتك.',
    click_to_continue: 'اضغط للمتابعة',
    transferred_rejected: 'أُلغيت جلستك',
    transferred_rejected_des: 'عاد المبلغ إلى محفظتك.',
  },
});
