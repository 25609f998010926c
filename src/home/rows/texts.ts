import { defineStrings } from '@/foundation/strings/define';

export const homeRowsTexts = defineStrings({
  en: {
    measuresMentalHealth: 'Mental health assessments',
    depressionMeasurement: 'Depression',
    anxietyMeasurement: 'Anxiety',
    ObsessiveCompulsiveDisorder: 'Obsessions and compulsions',
    SelfEsteem: 'Self-esteem',
    burnout: 'Burnout',
    treatmentPrograms: 'Treatment programs',
    groupTherapySessions: 'Support groups to join',
    happinessIsImportant: 'A small gift, a lighter day',
    HalvioAllowsGifts: 'Send a friend money for a session',
  },
  ar: {
    measuresMentalHealth: 'مقاييس الصحة النفسية',
    depressionMeasurement: 'الاكتئاب',
    anxietyMeasurement: 'القلق',
    ObsessiveCompulsiveDisorder: 'الوسواس القهري',
    SelfEsteem: 'تقدير الذات',
    burnout: 'الاحتراق الوظيفي',
    treatmentPrograms: 'البرامج العلاجية',
    groupTherapySessions: 'مجموعات دعم يمكنك الانضمام إليها',
    happinessIsImportant: 'هدية صغيرة تخفّف يومًا ثقيلًا',
    HalvioAllowsGifts: 'أرسل لصديقك مبلغًا لجلسة مع مختص',
  },
});
