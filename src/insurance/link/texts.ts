/*
 * Holds the wording of the linking steps in English and Arabic, from the introduction and terms to
 * the result and the later check of cover. Both languages carry the same keys, and components ask
 * for a text by its key, as the form does with `selectOccupation`. A key that is added, renamed or
 * dropped has to change in both halves and wherever it is read.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * `{terms}` is a place to be filled in, so it stays as it is in each language, wherever the
 * sentence puts it. `verificationFailureMessage2` is shown when the insurer says that the member
 * isn't entitled at this facility. The linking tests find buttons and messages by the English
 * words, so rewording 'Choose' or 'Link the policy' means changing them too. One label there is
 * joined from two texts: 'Choose your occupation, Occupation'.
 */
export const insuranceLinkTexts = defineStrings({
  en: {
    linkInsurance: 'Link your insurance',
    linkInsuranceHeading: 'Let your insurance pay for your sessions',
    linkInsuranceHow:
      'We look up your policy with your ID number, so you don’t need your card. Here we only ask you two short questions.',
    linkInsuranceTerms: 'By continuing you accept the {terms} for insured sessions.',
    insuranceTerm1:
      'We share with your insurer your ID number, date of birth, marital status and occupation, and what you tell us about your condition, so that it can check your cover.',
    insuranceTerm3: 'Your insurer decides what it covers. You pay your own share of each session.',
    agree: 'I agree',
    supportedInsurers: 'Insurers we work with',

    occupation: 'Occupation',
    selectOccupation: 'Choose your occupation',
    set2: 'Choose',
    add: 'Link the policy',
    verificationSuccessfully: 'Your insurance is linked',
    successfullyAddedInsurance: 'You can now book a session and pay only your share.',
    verificationFailure: 'We couldn’t link your insurance',
    verificationFailureMessage: 'Please try again in a moment. Your answers are still here.',
    verificationFailureMessage2:
      'Your policy doesn’t cover sessions at Halvio. Your insurer can tell you more about what it covers.',
    verifyAgain: 'Try again',
    verificationBupaeMessage:
      'Your insurer has more than one membership number for you. Which one would you like to use?',

    supportedHalvio2: 'Check your cover',
    verifyNow: 'Check now',
    checkCoverAgain: 'Are these still right? Your insurer checks your cover with them.',
  },
  ar: {
    linkInsurance: 'ربط التأمين',
    linkInsuranceHeading: 'دع تأمينك يغطي جلساتك',
    linkInsuranceHow:
      'نبحث عن وثيقتك برقم هويتك، فلا تحتاج إلى بطاقة التأمين. ولا نسألك هنا إلا سؤالين قصيرين.',
    linkInsuranceTerms: 'بالمتابعة فإنك توافق على {terms} الخاصة بالجلسات المغطاة بالتأمين.',
    insuranceTerm1:
      'نشارك مع شركة التأمين رقم هويتك وتاريخ ميلادك وحالتك الاجتماعية ومهنتك، وما تخبرنا به عن شكواك، لتتحقق من تغطيتك.',
    insuranceTerm3: 'تقرر شركة التأمين ما تغطيه، وتدفع أنت حصتك من كل جلسة.',
    agree: 'أوافق',
    supportedInsurers: 'شركات التأمين التي نتعامل معها',

    occupation: 'المهنة',
    selectOccupation: 'اختر مهنتك',
    set2: 'اختيار',
    add: 'ربط الوثيقة',
    verificationSuccessfully: 'تم ربط تأمينك',
    successfullyAddedInsurance: 'يمكنك الآن حجز جلسة ودفع حصتك فقط.',
    verificationFailure: 'تعذّر ربط تأمينك',
    verificationFailureMessage: 'حاول مرة أخرى بعد قليل. إجاباتك ما زالت محفوظة هنا.',
    verificationFailureMessage2: 'لا تغطي وثيقتك الجلسات في هالفيو. يمكن لشركة التأمين أن توضح لك ما تغطيه.',
    verifyAgain: 'حاول مرة أخرى',
    verificationBupaeMessage: 'لدى شركة التأمين أكثر من رقم عضوية لك. أيّها تود استخدامه؟',

    supportedHalvio2: 'التحقق من التغطية',
    verifyNow: 'تحقق الآن',
    checkCoverAgain: 'هل ما زالت هذه المعلومات صحيحة؟ تتحقق شركة التأمين من تغطيتك بها.',
  },
});
