import { defineStrings } from '@/foundation/strings/define';

/** In place of `sar` and `sar2` stands the riyal sign. It is drawn left of the amount in both languages. */
export const topUpTexts = defineStrings({
  en: {
    topUpHeader: 'Top up your wallet',
    topUpAmount: 'Amount',
    enterTopUpAmount: 'Enter an amount',
    cashbackAlert: 'Add {sar} {value} more: for {sar2} {amount} you get {percentage} cashback.',
    amount2: 'Amount',
    cashback2: 'Cashback',
    total2: 'Added to your wallet',
    cashbackHint: 'You get {percentage} cashback. You can spend it for {durationLabel}.',
    cashbackHintWithoutEnd: 'You get {percentage} cashback.',

    // how the payment ended
    paymentFailedV2: 'The payment didn’t go through. Try again or choose another way to pay.',
    INSUFFICIENT_FUNDSPayement: 'There isn’t enough money on this card. Choose another way to pay.',
    paymentTimeExpired:
      'The bank hasn’t confirmed your payment yet. Look at your transactions before you pay again.',
  },
  ar: {
    topUpHeader: 'شحن المحفظة',
    topUpAmount: 'المبلغ',
    enterTopUpAmount: 'أدخل المبلغ',
    cashbackAlert: 'أضف {value} {sar} أخرى: عند شحن {amount} {sar2} تحصل على كاش باك {percentage}.',
    amount2: 'المبلغ',
    cashback2: 'الكاش باك',
    total2: 'يُضاف إلى محفظتك',
    cashbackHint: 'تحصل على كاش باك {percentage}، ومدة استخدامه {durationLabel}.',
    cashbackHintWithoutEnd: 'تحصل على كاش باك {percentage}.',

    paymentFailedV2: 'لم تكتمل عملية الدفع. حاول مرة أخرى أو اختر طريقة دفع أخرى.',
    INSUFFICIENT_FUNDSPayement: 'لا يوجد رصيد كافٍ في هذه البطاقة. اختر طريقة دفع أخرى.',
    paymentTimeExpired: 'لم يؤكد البنك دفعتك بعد. راجع معاملاتك قبل أن تدفع مرة أخرى.',
  },
});
