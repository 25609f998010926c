import { defineStrings } from '@/foundation/strings/define';

export const optionsTexts = defineStrings({
  en: {
    instantCounseling: 'Book an instant session',
    instantCounselingSubtitle: 'With whoever is free',
    subTypesCount: 'Specialties: {val}',
    allClinics: 'See all clinics',
    clinicsNotLoaded: 'We couldn’t load the clinics',

    // clinic screens and sheet
    ScheduledAppointment: 'Choose a clinic',
    noClinics: 'There are no clinics here yet',
  },
  ar: {
    instantCounseling: 'احجز جلسة فورية',
    instantCounselingSubtitle: 'مع أول مختص متاح',
    subTypesCount: 'التخصصات: {val}',
    allClinics: 'عرض كل العيادات',
    clinicsNotLoaded: 'تعذّر تحميل العيادات',

    ScheduledAppointment: 'اختر العيادة',
    noClinics: 'لا توجد عيادات هنا بعد',
  },
});
