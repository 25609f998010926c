import { defineStrings } from '@/foundation/strings/define';

/** `sar` and `sar2` are replaced by the riyal sign, which stands left of the amount in both languages. */
export const transactionTexts = defineStrings({
  en: {
    transactionsSummary: 'Transaction details',

    // what happened
    topupReclaimed: 'Your balance is back',
    topupExpired: 'This balance has expired',
    refundedSuccessfully: 'Refunded to your wallet',
    appointmentHasBeenBookedSuccessfully: 'Your session is booked!',
    yourCashbackIsMade: 'You received cashback',
    topupMade: 'Your wallet is topped up',
    checkBalance: 'Look at your balance.',
    getBalanceBack: 'Good news: you can get it back now.',
    transferredToFriendWithVal: '{sar} {val} went to your friend.',
    sessionValueRefundedAndAddedToWallet: '{sar} {val} for your session came back to your wallet.',
    payFromYourWalletWithVal: '{sar} {val} were paid from your wallet.',
    congratulationsCashbackAddedSuccessfully: 'It was added to your wallet.',
    topupMadeWithInfo: '{sar} {amount} were added to your wallet, and {sar2} {cashback} cashback.',
    topupMadeWithInfo2: '{sar} {amount} were added to your wallet.',

    // details
    topup: 'Wallet top-up',
    youveRefundedPercentageOfSessionAmount: 'You got back {percentage}% of the price of {sar} {val}',
    youEarned: 'Cashback earned: {sar} {value}',
    sessionID: 'Session number',
    internalToWallet: 'To your wallet',
    creditCard: 'Card',
    consultationType2: 'Kind of session',
    reclaimedAt: 'Got back on',
    validTo: 'Valid until',
    expired2: 'Expired',
    reclaim: 'Get it back',
    reclaimed: 'You got it back',
  },
  ar: {
    transactionsSummary: 'تفاصيل المعاملة',

    topupReclaimed: 'عاد رصيدك إليك',
    topupExpired: 'انتهت صلاحية هذا الرصيد',
    refundedSuccessfully: 'عاد المبلغ إلى محفظتك',
    appointmentHasBeenBookedSuccessfully: 'تم حجز جلستك!',
    yourCashbackIsMade: 'وصلك كاش باك',
    topupMade: 'تم شحن محفظتك',
    checkBalance: 'اطلع على رصيدك.',
    getBalanceBack: 'خبر سار: يمكنك استعادته الآن.',
    transferredToFriendWithVal: 'وصل {val} {sar} إلى صديقك.',
    sessionValueRefundedAndAddedToWallet: 'عاد إلى محفظتك {val} {sar} من قيمة جلستك.',
    payFromYourWalletWithVal: 'تم دفع {val} {sar} من محفظتك.',
    congratulationsCashbackAddedSuccessfully: 'أُضيف إلى محفظتك.',
    topupMadeWithInfo: 'أُضيف إلى محفظتك {amount} {sar}، ومعها كاش باك {cashback} {sar2}.',
    topupMadeWithInfo2: 'أُضيف إلى محفظتك {amount} {sar}.',

    topup: 'شحن المحفظة',
    youveRefundedPercentageOfSessionAmount: 'استرددت {percentage}% من سعر الجلسة البالغ {val} {sar}',
    youEarned: 'كاش باك حصلت عليه: {value} {sar}',
    sessionID: 'رقم الجلسة',
    internalToWallet: 'إلى محفظتك',
    creditCard: 'بطاقة',
    consultationType2: 'نوع الجلسة',
    reclaimedAt: 'استُعيد في',
    validTo: 'صالح حتى',
    // Also said of sessions, which are feminine.
    expired2: 'انتهت المدة',
    reclaim: 'استعده',
    reclaimed: 'تمت استعادته',
  },
});
