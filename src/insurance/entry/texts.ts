import { defineStrings } from '@/foundation/strings/define';

export const insuranceEntryTexts = defineStrings({
  en: {
    insuredSessionInSteps: 'Your first session with insurance',
    personalVerificationSubtitle: 'So that your insurer knows it is you',
    insuranceVerification: 'Link your policy',
    insuranceVerificationSubtitle: 'We find it with your ID number',
    supportedHalvio: 'Check your cover',
    insuranceSupportHalvioServices: 'Your insurer says what it pays for',
    BookSession: 'Book a session',
    BookSessionWithInsurance: 'You pay only your share',
    checkingInsurancePolicy: 'Your insurer is checking your cover. This can take a minute or two.',
    congratulations: 'You are covered',
    insuranceCoversSessions:
      'Your insurance covers sessions here, and you pay your share. Your insurer may have to approve a session first.',
    stepDone: 'Done',
  },
  ar: {
    insuredSessionInSteps: 'جلستك الأولى مع التأمين',
    personalVerificationSubtitle: 'لتتأكد شركة التأمين من هويتك',
    insuranceVerification: 'ربط الوثيقة',
    insuranceVerificationSubtitle: 'نجدها برقم هويتك',
    supportedHalvio: 'التحقق من التغطية',
    insuranceSupportHalvioServices: 'توضح شركة التأمين ما تغطيه',
    BookSession: 'حجز جلسة',
    BookSessionWithInsurance: 'تدفع حصتك فقط',
    checkingInsurancePolicy: 'تتحقق شركة التأمين من تغطيتك، وقد يستغرق ذلك دقيقة أو دقيقتين.',
    congratulations: 'تأمينك يغطيك',
    insuranceCoversSessions:
      'يغطي تأمينك الجلسات هنا، وتدفع أنت حصتك. وقد تحتاج الجلسة إلى موافقة شركة التأمين أولًا.',
    stepDone: 'اكتملت',
  },
});
