import { defineStrings } from '@/foundation/strings/define';

export const businessVerificationTexts = defineStrings({
  en: {
    validate: 'Verify',
    validating: 'Verifying',

    verifyCompanyCodeDesc:
      'Your company has given its people a code. If you don’t have it, ask your human resources team.',
    companyCode: 'Company code',
    enterCompanyCode: 'Enter the company code',

    emailNotifications: 'Work e-mail',
    enterEmail: 'Enter your work e-mail',
    emailNotValid: 'Check the address: it should look like name@example.com',

    enterEmailCode: 'We’ve sent a code to this address. If it doesn’t arrive, check your junk folder.',
    emaiVerifyCode: 'Code from the e-mail',
    enterEmailCode2: 'Enter the code',
    codeMayBeUsedUp: 'We couldn’t confirm that. This code may be used up: ask for a new one.',

    welcomePerson: 'Welcome',
    in: 'to',
    toCompany: 'to',
    checkVerifyDescription: 'You can now book with the specialists of your company’s plan.',
    checkVerifyDescriptionOrg: 'You can now book at the prices for your organization’s people.',
  },
  ar: {
    validate: 'تحقّق',
    validating: 'جارٍ التحقق',

    verifyCompanyCodeDesc: 'تعطي الشركة موظفيها رمزًا خاصًا بها. إن لم يكن لديك، فاطلبه من الموارد البشرية.',
    companyCode: 'رمز الشركة',
    enterCompanyCode: 'أدخل رمز الشركة',

    emailNotifications: 'بريد العمل',
    enterEmail: 'أدخل بريد العمل',
    emailNotValid: 'تأكد من العنوان، مثال: name@example.com',

    enterEmailCode: 'أرسلنا رمزًا إلى هذا العنوان. إن لم يصلك، فابحث عنه في البريد غير المرغوب فيه.',
    emaiVerifyCode: 'الرمز المرسل بالبريد',
    enterEmailCode2: 'أدخل الرمز',
    codeMayBeUsedUp: 'لم نتمكن من التأكد. ربما استُخدم هذا الرمز، فاطلب رمزًا جديدًا.',

    welcomePerson: 'أهلًا',
    in: 'في',
    toCompany: 'في',
    checkVerifyDescription: 'يمكنك الآن الحجز لدى مختصي باقة شركتك.',
    checkVerifyDescriptionOrg: 'يمكنك الآن الحجز بالأسعار الخاصة بمنسوبي جهتك.',
  },
});
