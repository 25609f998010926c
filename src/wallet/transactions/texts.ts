import { defineStrings } from '@/foundation/strings/define';

export const transactionsTexts = defineStrings({
  en: {
    transactions: 'Transactions',
    noTransactionFound: 'No transactions yet',
    youHaveNotMadeAnyTransactionYet: 'Money that you add, receive or spend will show here.',
    // A date follows each of these two.
    expiredAt: 'Expired on',
    validTo2: 'Valid until',
  },
  ar: {
    transactions: 'المعاملات',
    noTransactionFound: 'لا توجد معاملات بعد',
    youHaveNotMadeAnyTransactionYet: 'سيظهر هنا ما تضيفه من رصيد وما يصلك وما تنفقه.',
    expiredAt: 'انتهت صلاحيته في',
    validTo2: 'صالح حتى',
  },
});
