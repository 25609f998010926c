import { defineStrings } from '@/foundation/strings/define';

export const goalsTexts = defineStrings({
  en: {
    /** One heading, each piece in its own colour of the palette. */
    selectYourGools: [
      { text: 'What would you like to ', color: 'BlackBase' },
      { text: 'work on?', color: 'BlueBase' },
    ],
    goalsHint: 'Choose up to three, or go back to skip this.',
    maximumThreeGools: 'You can choose up to three goals. To add this one, take another one out first.',
    mustSelectChoice: 'Choose at least one goal first.',
  },
  ar: {
    selectYourGools: [
      { text: 'ما الذي تودّ ', color: 'BlackBase' },
      { text: 'العمل عليه؟', color: 'BlueBase' },
    ],
    goalsHint: 'اختر ثلاثة أهداف على الأكثر، أو ارجع لتخطي هذه الخطوة.',
    maximumThreeGools: 'يمكنك اختيار ثلاثة أهداف على الأكثر. لإضافة هذا الهدف، ألغِ اختيار هدف آخر أولًا.',
    mustSelectChoice: 'اختر هدفًا واحدًا على الأقل أولًا.',
  },
});
