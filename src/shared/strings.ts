import { defineStrings } from '@/foundation/strings/define';

export const sharedStrings = defineStrings({
  en: {
    insufficientFunds: 'The balance isn’t enough for this payment. Choose another way to pay.',
    installmentsUnavailable: 'Payment by instalments isn’t available right now. Choose another way to pay.',
    paymentNotConfirmed: (place: string) =>
      `We couldn’t confirm your payment. Look at ${place} before you pay again.`,
    yourAppointments: 'your appointments',
    yourTransactions: 'your transactions',
    paymentArrived: 'Your payment has arrived',
  },
  ar: {
    insufficientFunds: 'الرصيد لا يكفي لهذه الدفعة. اختر طريقة دفع أخرى.',
    installmentsUnavailable: 'الدفع بالتقسيط غير متاح الآن. اختر طريقة دفع أخرى.',
    paymentNotConfirmed: (place: string) => `لم نتمكن من تأكيد الدفع. راجع ${place} قبل أن تدفع مرة أخرى.`,
    yourAppointments: 'مواعيدك',
    yourTransactions: 'معاملاتك',
    paymentArrived: 'وصلت دفعتك',
  },
});
