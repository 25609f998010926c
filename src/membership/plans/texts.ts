import { defineStrings } from '@/foundation/strings/define';

export const planTexts = defineStrings({
  en: {
    choosePlan: 'Membership plan',
    subscribeAnd: 'Join, and enjoy',
    enjoyBenefits: 'all that the membership gives',
    gold: 'Gold',
    silver: 'Silver',
    mostPopular: 'Most popular',
    new: 'new',
    freeSessionsDurationsNote: 'Your first free session lasts 45 minutes, each later one 30.',
    bestQualifiedConsultantsForYou: 'Specialists chosen for members',
    HalvioPlusConsultants: 'Specialists for members',
    goldPackage: 'Gold plan',
    silverPackage: 'Silver plan',
    halvioPlusTerms: 'By joining you accept the {text}',
  },
  ar: {
    choosePlan: 'باقة العضوية',
    subscribeAnd: 'اشترك واستمتع',
    enjoyBenefits: 'بكل مزايا العضوية',
    gold: 'الذهبية',
    silver: 'الفضية',
    mostPopular: 'الأكثر طلبًا',
    new: 'جديد',
    freeSessionsDurationsNote: 'مدة جلستك المجانية الأولى 45 دقيقة، وكل جلسة بعدها 30 دقيقة.',
    bestQualifiedConsultantsForYou: 'نخبة من المختصين للأعضاء',
    HalvioPlusConsultants: 'مختصو الأعضاء',
    goldPackage: 'الباقة الذهبية',
    silverPackage: 'الباقة الفضية',
    halvioPlusTerms: 'باشتراكك توافق على {text}',
  },
});
