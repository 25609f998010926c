import { defineStrings } from '@/foundation/strings/define';

export const pageTexts = defineStrings({
  en: {
    balance: 'Balance',
    transaction: 'Transactions',
    cashback: 'Cashback',
    topUp: 'Top up',
  },
  ar: {
    balance: 'الرصيد',
    transaction: 'المعاملات',
    cashback: 'الكاش باك',
    topUp: 'اشحن',
  },
});
