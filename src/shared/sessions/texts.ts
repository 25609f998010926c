import { defineStrings } from '@/foundation/strings/define';

export const sessionTexts = defineStrings({
  en: {
    nobodyTookSession: 'No specialist could take your session',
    moneyAfterCalledOff: 'If you paid for it, customer service can tell you what becomes of the money.',
    shareAfterRefusal: 'Customer service can tell you what becomes of the share that you paid.',
    helpInstead: 'If you’re in danger or can’t wait for help, call now:',
    dontWait:
      'If you’re in danger, don’t wait: call {number}, or the emergency number of the country you’re in.',
  },
  ar: {
    nobodyTookSession: 'لم يتمكن أي مختص من استلام جلستك',
    moneyAfterCalledOff: 'إن كنت دفعت مقابلها، فتستطيع خدمة العملاء إخبارك بما يحدث للمبلغ.',
    shareAfterRefusal: 'تستطيع خدمة العملاء إخبارك بما يحدث للحصة التي دفعتها.',
    helpInstead: 'إن كنت في خطر أو لا يمكنك انتظار المساعدة، فاتصل الآن:',
    dontWait: 'إن كنت في خطر فلا تنتظر: اتصل بالرقم {number}، أو برقم الطوارئ في البلد الذي أنت فيه.',
  },
});
