import { defineStrings } from '@/foundation/strings/define';

export const invoicesTexts = defineStrings({
  en: {
    invoices: 'Payments and invoices',
    noTransaction: 'No payments yet',
    noTransactionDescription: 'Once you have paid for something, you will find its invoice here.',
    invoice: 'Invoice',
    openInvoice: 'View invoice',
  },
  ar: {
    invoices: 'المدفوعات والفواتير',
    noTransaction: 'لا توجد مدفوعات بعد',
    noTransactionDescription: 'بعد أن تدفع مقابل أي خدمة، ستجد فاتورتها هنا.',
    invoice: 'الفاتورة',
    openInvoice: 'عرض الفاتورة',
  },
});
