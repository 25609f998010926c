import { defineStrings } from '@/foundation/strings/define';

export const medicalLaboratoryTexts = defineStrings({
  en: {
    testsHomeDeliveryMessage: 'Al-Ziridu can take your samples at home.',
    laboratoryTestsWerePrescribed: 'Your specialist asks for laboratory tests',
    medicalTestBottomSheetDetails: (consultant: string) =>
      `${consultant || 'Your specialist'} asks for tests that help to understand how you are. You choose which of them to take.`,
  },
  ar: {
    testsHomeDeliveryMessage: 'يمكن لمختبر الزيريدو أخذ العينات في منزلك.',
    laboratoryTestsWerePrescribed: 'طلب مختصك تحاليل مخبرية',
    medicalTestBottomSheetDetails: (consultant: string) =>
      consultant
        ? `طلب ${consultant} تحاليل تساعد على فهم حالتك. أنت تختار ما تريد إجراءه منها.`
        : 'طلب مختصك تحاليل تساعد على فهم حالتك. أنت تختار ما تريد إجراءه منها.',
  },
});
