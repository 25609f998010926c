import { defineStrings } from '@/foundation/strings/define';

export const moreInboxTexts = defineStrings({
  en: { noNotifications: "You don't have any notifications" },
  ar: { noNotifications: 'لا يوجد إشعارات' },
});
