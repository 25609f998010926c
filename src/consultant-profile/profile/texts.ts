import { defineStrings } from '@/foundation/strings/define';

export const profileTexts = defineStrings({
  en: {
    experience: 'Experience',
    consultationMethod: 'Sessions by',
    language: 'Languages',
    consultationAge: 'Works with',
    subspecialties: 'Helps with',

    shareConsultant: 'Share this profile',
    watchIntroduction: 'Watch the introduction',
    certifiedBySaudiCommission: 'Licensed by the Saudi health commission',
    onlyFormerPatients:
      'At the moment this specialist only sees people who have had a session with them before.',
    profileNotLoaded: 'This profile couldn’t be loaded',

    // licence sheet
    makeSureOfQuality: 'Qualified and licensed',
    certifiedMessage:
      'This specialist is licensed by the Saudi Commission for Health Specialties, which examines training and experience before anybody may practise.',
    understood: 'Got it',

    // scores
    performance: 'Quality of sessions',
    timeAttendance: 'Starts on time',
    quietSurroundings: 'Calls from a quiet place',
    empathySkills: 'Shows empathy',
    respectCustomerThought: 'Respects your views',
    listeningSkills: 'Listens well',
    feelingSaveDuringSession: 'Makes you feel safe',
  },
  ar: {
    experience: 'الخبرة',
    consultationMethod: 'طريقة الجلسة',
    language: 'اللغات',
    consultationAge: 'الفئات العمرية',
    subspecialties: 'يساعدك في',

    shareConsultant: 'مشاركة الملف',
    watchIntroduction: 'شاهد الفيديو التعريفي',
    certifiedBySaudiCommission: 'مرخّص من الهيئة السعودية للتخصصات الصحية',
    onlyFormerPatients: 'يستقبل هذا المختص حاليًا من سبق لهم الحجز معه فقط.',
    profileNotLoaded: 'تعذّر تحميل الملف',

    makeSureOfQuality: 'مؤهَّل ومرخَّص',
    certifiedMessage:
      'هذا المختص مرخّص من الهيئة السعودية للتخصصات الصحية، وهي تراجع المؤهلات والخبرة قبل السماح بمزاولة المهنة.',
    understood: 'فهمت',

    performance: 'جودة الجلسات',
    timeAttendance: 'الالتزام بالموعد',
    quietSurroundings: 'هدوء المكان',
    empathySkills: 'التعاطف',
    respectCustomerThought: 'احترام رأيك',
    listeningSkills: 'حسن الاستماع',
    feelingSaveDuringSession: 'الشعور بالأمان',
  },
});
