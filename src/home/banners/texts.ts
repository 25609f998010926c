/*
 * Holds the texts of the home banners in English and Arabic, under the same keys in both
 * languages. Code refers to a text by its key, so a key that is renamed has to change in both
 * languages and wherever it is read, as in the tests of followed links.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * `{val}` and `{val2}` are gaps to be filled and must stay in each translation: with 10 and 'year'
 * the English title reads '10% off for a year'.
 */
export const homeBannersTexts = defineStrings({
  en: {
    halvioPlusCardTitle: '{val}% off for a {val2}',
    halvioPlusCardHint: 'On every session, with Halvio Plus',
    subscribeToHalvioPlus: 'Join Halvio Plus',
    clickHere: 'See more',
    firstTimeInHalvio: 'New to Halvio?',
    startHereToHelp: 'A few questions, and we find someone who suits you',
    startHere: 'Start here',
    errorWhenLoadingPromotion: 'We couldn’t open this offer. It may have ended.',
    halvioConsultantNotAvailable:
      'This specialist sees employees of companies that are with Halvio only. Others are here for you.',
  },
  ar: {
    halvioPlusCardTitle: 'خصم {val}% لمدة {val2}',
    halvioPlusCardHint: 'على كل جلساتك مع هالفيو بلس',
    subscribeToHalvioPlus: 'اشترك في هالفيو بلس',
    clickHere: 'اعرف المزيد',
    firstTimeInHalvio: 'أول مرة في هالفيو؟',
    startHereToHelp: 'أسئلة قصيرة لنجد من يناسبك',
    startHere: 'ابدأ من هنا',
    errorWhenLoadingPromotion: 'تعذّر فتح هذا العرض. ربما انتهت مدته.',
    halvioConsultantNotAvailable:
      'هذا المختص يستقبل موظفي الشركات المشتركة في هالفيو فقط. لدينا مختصون آخرون هنا من أجلك.',
  },
});
