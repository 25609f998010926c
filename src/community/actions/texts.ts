import { defineStrings } from '@/foundation/strings/define';

export const actionsTexts = defineStrings({
  en: {
    postMenu: 'What to do with this post',
    commentMenu: 'What to do with this comment',
    hidePost: 'Hide it from me only',
    report: 'Report this post',
    reportThisComment: 'Report this comment',
    reportForPerson: 'Report',
    reportTitle: 'Thank you. We will look at it.',
    communityStepFailed: 'That didn’t work in the community',
  },
  ar: {
    postMenu: 'ماذا تريد أن تفعل بهذا المنشور؟',
    commentMenu: 'ماذا تريد أن تفعل بهذا التعليق؟',
    hidePost: 'إخفاؤه عني فقط',
    report: 'الإبلاغ عن المنشور',
    reportThisComment: 'الإبلاغ عن التعليق',
    reportForPerson: 'الإبلاغ عن',
    reportTitle: 'شكرًا لك. سنراجع الأمر.',
    communityStepFailed: 'لم تكتمل خطوتك في المجتمع',
  },
});
