import { defineStrings } from '@/foundation/strings/define';

export const offerTexts = defineStrings({
  en: {
    halvioPlusOfferModalTitle: 'A verified Halvio Plus member',
    halvioPlusOfferModalHint: 'Members have this mark, and save {val}% on their sessions.',
    getHalvioPlusDiscount: 'Join Halvio Plus and pay less for every session and program.',
    DontAskAgain: 'Don’t ask again',
    tryNow: 'Try it now',
    offerCloseLater: 'Maybe later',
    offerSeeMore: 'See more',
    getFreeSessions: 'Get free sessions with',
    halvioPlusAfterSuccessTitle: 'Pay less for your next session',
    halvioPlusAfterSuccessHint: 'Halvio Plus gives you free sessions and lower prices.',
    getNow: 'Get it now',
  },
  ar: {
    halvioPlusOfferModalTitle: 'عضو موثّق في هالفيو بلس',
    halvioPlusOfferModalHint: 'للأعضاء هذه العلامة، ويوفّرون {val}% على جلساتهم.',
    getHalvioPlusDiscount: 'اشترك في هالفيو بلس وادفع أقل في كل جلسة وبرنامج.',
    DontAskAgain: 'لا تسألني مجددًا',
    tryNow: 'جرّبها الآن',
    offerCloseLater: 'ربما لاحقًا',
    offerSeeMore: 'اعرف المزيد',
    getFreeSessions: 'احصل على جلسات مجانية مع',
    halvioPlusAfterSuccessTitle: 'ادفع أقل في جلستك القادمة',
    halvioPlusAfterSuccessHint: 'هالفيو بلس تمنحك جلسات مجانية وأسعارًا أقل.',
    getNow: 'احصل عليها',
  },
});
