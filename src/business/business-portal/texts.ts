/*
 * Holds the English and Arabic wording of the company page, from its title and the list of
 * services to the choice of a company and the suggestion of a missing one. Components read these
 * entries by key from strings, as the row of testimonials does for its title. The keys are
 * therefore shared names: renaming one means changing both languages and the places that read it.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * Both languages carry the same keys and equally long lists: four services and six reasons, with
 * the same icons in the same order. A new entry belongs at the same position in both, so that a
 * reader sees the same offer in either language.
 */
export const businessPortalTexts = defineStrings({
  en: {
    halvio_Business_Gate: 'Halvio Business',
    halvio_business_portal_title: 'Your employer may pay for your sessions',
    halvio_business_portal_details:
      'Companies can offer their people sessions with specialists. Choose yours below, and show that you work there.',
    our_services: 'What you get',
    halvio_business_portal_services: [
      'Sessions that your company pays for, as its plan says',
      'Specialists whom you choose yourself',
      'Sessions in writing, by voice or by video',
      'Codes for your family, if your company gives them out',
    ],
    why_halvio_business: 'Why Halvio?',
    why_halvio_business_contents: [
      { icon: '🔒', title: 'Encrypted texts' },
      { icon: '🏠', title: 'Wherever you are' },
      { icon: '🕐', title: 'At a time that suits you' },
      { icon: '🌱', title: 'Specialists in many fields' },
      { icon: '🙂', title: 'Assessments and mood tracker' },
      { icon: '📅', title: 'Sessions in your calendar' },
    ],
    clients_testimonials: 'What employees say',
    ourCompany: 'Choose your company',
    halvio_business_contact_us: 'Is your company missing here?',
    halvio_business_contact_us_title: 'Suggest it',
  },
  ar: {
    halvio_Business_Gate: 'هالفيو للأعمال',
    halvio_business_portal_title: 'قد تغطي جهة عملك جلساتك',
    halvio_business_portal_details:
      'يمكن للشركات أن تتيح لموظفيها جلسات مع مختصين. اختر شركتك من القائمة، ثم أثبت أنك تعمل فيها.',
    our_services: 'ما الذي تحصل عليه؟',
    halvio_business_portal_services: [
      'جلسات تغطيها شركتك بحسب باقتها',
      'مختصون تختارهم بنفسك',
      'جلسات بالكتابة أو الصوت أو الفيديو',
      'رموز لأفراد عائلتك، إن أتاحتها شركتك',
    ],
    why_halvio_business: 'لماذا هالفيو؟',
    why_halvio_business_contents: [
      { icon: '🔒', title: 'رسائل مكتوبة مشفّرة' },
      { icon: '🏠', title: 'أينما كنت' },
      { icon: '🕐', title: 'في وقت يناسبك' },
      { icon: '🌱', title: 'مختصون في مجالات عدة' },
      { icon: '🙂', title: 'مقاييس ومتابعة المزاج' },
      { icon: '📅', title: 'جلساتك في تقويمك' },
    ],
    clients_testimonials: 'ماذا يقول الموظفون؟',
    ourCompany: 'اختر شركتك',
    halvio_business_contact_us: 'شركتك ليست في القائمة؟',
    halvio_business_contact_us_title: 'اقترحها',
  },
});
