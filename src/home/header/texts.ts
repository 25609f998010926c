/*
 * Holds the home header's wording in English and Arabic. Both languages carry the same keys, which
 * components read from strings.
 */
import { defineStrings } from '@/foundation/strings/define';

export const homeHeaderTexts = defineStrings({
  en: {
    hi2: 'Hello',
    howToFeelToday: 'How do you feel today?',
    findConsultant: 'Find a specialist',
    notificationInbox: 'Notifications',
  },
  ar: {
    hi2: 'أهلًا',
    howToFeelToday: 'كيف تشعر اليوم؟',
    findConsultant: 'ابحث عن مختص',
    notificationInbox: 'الإشعارات',
  },
});
