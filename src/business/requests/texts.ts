import { defineStrings } from '@/foundation/strings/define';

/** Asking for a company or an organization that isn't listed yet. */
export const businessRequestsTexts = defineStrings({
  en: {
    phone: 'Phone number',
    phoneNumber: '05xxxxxxxx',
    signup_email_invalid: 'Please check this e-mail address.',
    sending: 'Sending…',
    SubmittingThanks: 'Thank you, we have your request',
    SubmittingThanksDescription: 'We will look into it.',

    addOrganizationRequest: 'Ask us to add your organization',
    organizationName: 'Name of the organization',
    enterOrganizationName: 'Such as Waha University',
    Email1: 'Work or university e-mail',
    EnterYourEntityEmail: 'name@organization.edu.sa',
  },
  ar: {
    phone: 'رقم الجوال',
    phoneNumber: '05xxxxxxxx',
    signup_email_invalid: 'تحقق من عنوان البريد الإلكتروني.',
    sending: 'جارٍ الإرسال…',
    SubmittingThanks: 'شكرًا لك، وصلنا طلبك',
    SubmittingThanksDescription: 'سندرس طلبك.',

    addOrganizationRequest: 'اطلب إضافة جهتك',
    organizationName: 'اسم الجهة',
    enterOrganizationName: 'مثل: جامعة الواحة',
    Email1: 'بريد العمل أو الجامعة',
    EnterYourEntityEmail: 'name@organization.edu.sa',
  },
});
