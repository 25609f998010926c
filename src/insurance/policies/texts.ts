import { defineStrings } from '@/foundation/strings/define';

export const insurancePoliciesTexts = defineStrings({
  en: {
    membershipId: 'Membership number',
    expire: 'Valid until',
    policyActive: 'Active',
    notActive: 'Expired',
    policyMenu: 'More about this policy',
    choosePolicy: 'Which policy should pay?',
    insuranceCoversSessionsError: 'We couldn’t check your cover',
    checkAgain: 'Check again',
    bookInsuredSession: 'Book an instant session',

    noInsurance: 'No insurance linked yet',
    noInsuranceMessage: 'Link your health insurance and pay only your share of a session.',
    linkNow: 'Link my insurance',
    insuranceDataShared:
      'To check your cover, we share your ID number, marital status and occupation with your insurer.',

    insuranceApprovals: 'Approvals',
  },
  ar: {
    membershipId: 'رقم العضوية',
    expire: 'صالحة حتى',
    policyActive: 'سارية',
    notActive: 'منتهية',
    policyMenu: 'المزيد عن هذه الوثيقة',
    choosePolicy: 'أي وثيقة تغطي جلستك؟',
    insuranceCoversSessionsError: 'تعذّر علينا التحقق من تغطيتك',
    checkAgain: 'تحقق مرة أخرى',
    bookInsuredSession: 'احجز جلسة فورية',

    noInsurance: 'لا يوجد تأمين مرتبط بعد',
    noInsuranceMessage: 'اربط تأمينك الصحي وادفع حصتك فقط من الجلسة.',
    linkNow: 'ربط تأميني',
    insuranceDataShared: 'للتحقق من تغطيتك، نشارك مع شركة التأمين رقم هويتك وحالتك الاجتماعية ومهنتك.',

    insuranceApprovals: 'الموافقات',
  },
});
