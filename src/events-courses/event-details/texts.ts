import { defineStrings } from '@/foundation/strings/define';

export const eventDetailsTexts = defineStrings({
  en: {
    about: 'About',
    Host: 'Led by',
    goals: 'What you take with you',
    from: 'from',
    to: 'to',
    beforeNoon: 'AM',
    afterNoon: 'PM',
    eventOnline: 'Online',
    zoomMeet: 'Video meeting',

    // joining
    freeHalvioPlus: 'Free with Halvio Plus',
    sorryNoSeatsLeft: 'No seats left',
    subscriptionEnded: 'This group has already begun, so it can’t be joined any more.',
    groupSeesName: 'The group sees the name in your account.',
    linkOfMeeting: 'Open the meeting',
    chat: 'Chat',

    seeAllReviews: 'See all reviews',
    shareEvent: 'Share the event',
    eventNotLoaded: 'This event couldn’t be opened',
    eventNotLoadedHint: 'It may be over, or the connection is weak. Please try again.',
  },
  ar: {
    about: 'نبذة',
    Host: 'تقديم',
    goals: 'ما ستخرج به',
    from: 'من',
    to: 'إلى',
    beforeNoon: 'صباحاً',
    afterNoon: 'مساءً',
    eventOnline: 'عبر الإنترنت',
    zoomMeet: 'لقاء مرئي',

    freeHalvioPlus: 'مجاني مع هالفيو بلس',
    sorryNoSeatsLeft: 'لا توجد مقاعد متبقية',
    subscriptionEnded: 'بدأت هذه المجموعة، ولم يعد الانضمام إليها ممكنًا.',
    groupSeesName: 'ترى المجموعة اسمك كما هو في حسابك.',
    linkOfMeeting: 'افتح اللقاء',
    chat: 'المحادثة',

    seeAllReviews: 'عرض كل التقييمات',
    shareEvent: 'شارك اللقاء',
    eventNotLoaded: 'تعذّر فتح هذا اللقاء',
    eventNotLoadedHint: 'ربما انتهى، أو أن الاتصال ضعيف. حاول مرة أخرى.',
  },
});
