import { defineStrings } from '@/foundation/strings/define';

export const assessmentsConsultantsTexts = defineStrings({
  en: { WeRecommendConsultantsWhoWillAssistYou: 'Specialists who can help you with this' },
  ar: { WeRecommendConsultantsWhoWillAssistYou: 'مختصون يمكنهم مساعدتك في هذا' },
});
