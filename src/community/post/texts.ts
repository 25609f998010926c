import { defineStrings } from '@/foundation/strings/define';

export const postTexts = defineStrings({
  en: {
    postPage: 'Post',
    postNotAvailable: 'We can’t show this post right now. It may have been deleted.',
    commentNotAvailable: 'This comment is no longer there.',
    repliesNote: 'A kind word helps more than good advice.',
    topReply: 'Comments',
    noRepliesYet: 'No comments yet. Yours could be the first.',
    writeComment: 'Write a comment',
    writeReply: 'Write a reply',
    answering: 'Your reply to',
    reply2: 'Reply',
    loves: (count: number): string => (count === 1 ? 'love' : 'loves'),
    moreReplies: 'More replies',
    commentNotSent: 'Your comment hasn’t been posted',
  },
  ar: {
    postPage: 'منشور',
    postNotAvailable: 'لا يمكننا عرض هذا المنشور الآن. ربما حُذف.',
    commentNotAvailable: 'لم يعد هذا التعليق موجودًا.',
    repliesNote: 'الكلمة الطيبة تنفع أكثر من النصيحة.',
    topReply: 'التعليقات',
    noRepliesYet: 'لا توجد تعليقات بعد. قد يكون تعليقك الأول.',
    writeComment: 'اكتب تعليقًا',
    writeReply: 'اكتب ردًا',
    answering: 'ردك على',
    reply2: 'رد',
    loves: (count: number): string => (count >= 3 && count <= 10 ? 'إعجابات' : 'إعجاب'),
    moreReplies: 'مزيد من الردود',
    commentNotSent: 'لم يُنشر تعليقك',
  },
});
