import { defineStrings } from '@/foundation/strings/define';

export const businessRedeemCompaniesTexts = defineStrings({
  en: {
    halvio_Business: 'Halvio Business',
    searchForCompany: 'Search for your company',
    requestCompanyTextTilte: 'Your company isn’t here? Ask us to add it.',
    addnow: 'Ask now',
    companiesNotLoaded: 'We couldn’t load the companies',

    completePrivacy: 'Your privacy comes first',
    noShareTitle: 'Your sessions are your own',
    noShareDescription: 'The app doesn’t tell your company which specialist you see, or when.',
    informationHiddenTitle: 'So is what you share',
    informationHiddenDescription: 'It sends your company none of your chats, your answers or your files.',
    nameHiddenTitle: 'Your work e-mail',
    nameHiddenDescription: 'If you verify with it, this address is registered in your company’s portal.',

    selectVerifyType: 'How would you like to verify?',
    verificationCodeExistenceMessage: 'This isn’t your company’s code. Check it and try again.',

    addRequest: 'Ask us to add your company',
    companyName: 'Name of the company',
    enterCompanyName: 'Such as Nakhla Foods',
    employeeName: 'Your name',
    enterEmployeeName: 'First and last name',
    employeeJobPosition: 'Your position',
    enterEmployeeJobPosition: 'Such as accountant',
    enterEmailExample: 'name@example.com',
    employeeCount: 'Number of employees',
    enterEmployeeCount: 'Such as 120',
    HowDidYouKnowHalvio: 'How did you hear of Halvio?',
  },
  ar: {
    halvio_Business: 'هالفيو للأعمال',
    searchForCompany: 'ابحث عن شركتك',
    requestCompanyTextTilte: 'لم تجد شركتك؟ اطلب إضافتها.',
    addnow: 'اطلب الآن',
    companiesNotLoaded: 'تعذّر تحميل الشركات',

    completePrivacy: 'خصوصيتك أولًا',
    noShareTitle: 'جلساتك تخصك وحدك',
    noShareDescription: 'لا يخبر التطبيق شركتك بالمختص الذي تتحدث إليه ولا بمواعيد جلساتك.',
    informationHiddenTitle: 'وكذلك ما تشاركه',
    informationHiddenDescription: 'لا يرسل التطبيق إلى شركتك محادثاتك ولا إجاباتك ولا ملفاتك.',
    nameHiddenTitle: 'بريد عملك',
    nameHiddenDescription: 'إذا تحققت به، فسيُسجَّل هذا العنوان في بوابة شركتك.',

    selectVerifyType: 'كيف تود التحقق؟',
    verificationCodeExistenceMessage: 'هذا ليس رمز شركتك. تأكد منه وحاول مرة أخرى.',

    addRequest: 'اطلب إضافة شركتك',
    companyName: 'اسم الشركة',
    enterCompanyName: 'مثل: نخلة للأغذية',
    employeeName: 'اسمك',
    enterEmployeeName: 'الاسم الأول واسم العائلة',
    employeeJobPosition: 'وظيفتك',
    enterEmployeeJobPosition: 'مثل: محاسب',
    enterEmailExample: 'name@example.com',
    employeeCount: 'عدد الموظفين',
    enterEmployeeCount: 'مثل: 120',
    HowDidYouKnowHalvio: 'كيف عرفت هالفيو؟',
  },
});
