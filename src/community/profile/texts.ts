/*
 * Holds the English and Arabic words for the community's introduction, its set-up pages and the
 * patient's own profile. Both languages carry the same keys in the same order, which makes a
 * forgotten translation easy to spot.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * A key that is added, renamed or removed has to change in both languages and wherever the pages
 * read it from strings. Some of these words are never drawn: changeEmoji, plusMember and unread
 * serve as labels of the pen, the member badge and the dot, so they must make sense when only
 * heard. The profile tests look for "New" and "We can’t look up your profile" letter by letter,
 * including the curly apostrophe, and fail when the English wording changes. The hint under
 * profileNotRead is shown when the look-up failed, so it can't say whether a profile exists and
 * says "if" instead.
 */
export const profileTexts = defineStrings({
  en: {
    communityTitle: 'You are not alone here',
    communityTitleDesc:
      'People who go through something similar write to each other, under names of their choice.',
    build_your_virtual: 'A name of your own choice',
    build_your_virtual_details:
      'Others see an emoji and the name that you choose. Plus members also have a mark.',
    discover_topics: 'Find what moves you',
    discover_topics_details: 'Follow the topics that you would like to read about.',
    ask_any_question: 'Ask, or just tell',
    ask_any_question_details: 'Others who know the feeling can answer you, and so can specialists.',

    setup_your_virtual: 'Choose how others see you',
    profileNotRead: 'We can’t look up your profile',
    profileNotReadHint: 'If you already have one, it is safe. Please try again in a moment.',
    updateCommunityNameDetails:
      'Everybody in the community sees this name. Choose one that doesn’t tell who you are.',
    changeEmoji: 'Choose another emoji',
    communitySuccessTitle: 'One moment',
    communitySuccessDetails: 'We are setting up your place in the community.',

    myProfile: 'My profile',
    editProfile: 'Edit profile',
    plusMember: 'Halvio Plus member',
    my_posts: 'My posts',
    no_notification: 'Nothing new yet',
    no_notification_details: 'When somebody answers what you have written, you will find it here.',
    unread: 'New',
  },
  ar: {
    communityTitle: 'لست وحدك هنا',
    communityTitleDesc: 'أناس يمرّون بما يشبه تجربتك، يكتب بعضهم لبعض بأسماء من اختيارهم.',
    build_your_virtual: 'اسم من اختيارك',
    build_your_virtual_details: 'يرى الآخرون رمزًا تعبيريًا والاسم الذي تختاره. ولأعضاء بلس علامة تميّزهم.',
    discover_topics: 'اكتشف ما يهمّك',
    discover_topics_details: 'تابع المواضيع التي تودّ القراءة عنها.',
    ask_any_question: 'اسأل، أو احكِ فقط',
    ask_any_question_details: 'قد يجيبك من يعرف هذا الشعور، أو أحد المختصين.',

    setup_your_virtual: 'اختر كيف يراك الآخرون',
    profileNotRead: 'تعذّر الوصول إلى ملفك',
    profileNotReadHint: 'إن كان لديك ملف في المجتمع فهو محفوظ. حاول مرة أخرى بعد قليل.',
    updateCommunityNameDetails: 'يرى هذا الاسم كل من في المجتمع. اختر اسمًا لا يدلّ عليك.',
    changeEmoji: 'اختيار رمز آخر',
    communitySuccessTitle: 'لحظة من فضلك',
    communitySuccessDetails: 'نجهّز مكانك في المجتمع.',

    myProfile: 'ملفي',
    editProfile: 'تعديل الملف',
    plusMember: 'عضو هالفيو بلس',
    my_posts: 'منشوراتي',
    no_notification: 'لا جديد بعد',
    no_notification_details: 'عندما يردّ أحد على ما كتبته، ستجده هنا.',
    unread: 'جديد',
  },
});
