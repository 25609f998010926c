import { defineStrings } from '@/foundation/strings/define';

export const supportHelpTexts = defineStrings({
  en: {
    numbersImportant: 'Important numbers',
    Blog: 'Blog',
    WeAreHereToHelp: 'How can we help?',
    ChatwithCustomerService: 'Chat with customer service',
    appPermissions: 'App permissions',
    callNow: 'Call now',
    refundRequest: 'Ask for a refund',
  },
  ar: {
    numbersImportant: 'أرقام مهمة',
    Blog: 'المدونة',
    WeAreHereToHelp: 'كيف نساعدك؟',
    ChatwithCustomerService: 'محادثة خدمة العملاء',
    appPermissions: 'أذونات التطبيق',
    callNow: 'اتصل الآن',
    refundRequest: 'اطلب استرداد المبلغ',
  },
});
