/** Why patients ask for their money back, in the order shown. The server knows the reasons by these codes. */
export const refundReasonsObject = {
  CONSULTANT_ABSENT: { ar: 'لم يحضر المختص', en: 'The specialist didn’t come' },
  CONSULTANT_LATE: { ar: 'تأخر المختص أو أنهى الجلسة مبكرًا', en: 'The specialist came late or ended early' },
  TECHNICAL_PROBLEM: {
    ar: 'مشكلة في الصوت أو الصورة أو الاتصال',
    en: 'Sound, picture or connection didn’t work',
  },
  NOT_HELPFUL: { ar: 'لم تفدني الجلسة', en: 'The session didn’t help me' },
  BOOKED_BY_MISTAKE: { ar: 'حجزت بالخطأ', en: 'I booked it by mistake' },
  OTHER: { ar: 'سبب آخر', en: 'Another reason' },
};

export type RefundReason = keyof typeof refundReasonsObject;
export const refundReasons = Object.keys(refundReasonsObject) as RefundReason[];
