import { defineStrings } from '@/foundation/strings/define';

export const insuranceApprovalsTexts = defineStrings({
  en: {
    accepted: 'Approved',
    needInfo: 'More information needed',
    queued: 'Waiting for an answer',
    unknown: 'No status yet',
    noApprovals: 'No approvals yet',
    noApprovalsHint: 'When we ask your insurer to approve a session, you’ll see its answer here.',
  },
  ar: {
    accepted: 'تمت الموافقة',
    needInfo: 'مطلوب معلومات إضافية',
    queued: 'بانتظار الرد',
    unknown: 'لا توجد حالة بعد',
    noApprovals: 'لا توجد موافقات بعد',
    noApprovalsHint: 'عندما نطلب من شركة التأمين الموافقة على جلسة، يظهر ردها هنا.',
  },
});
