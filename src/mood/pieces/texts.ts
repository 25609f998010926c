import { defineStrings } from '@/foundation/strings/define';

export const pieceTexts = defineStrings({
  en: {
    howDoYouFeel2: 'How are you feeling?',
    moodChoice: 'Your mood',
    whatIsHappening: 'What is behind it?',
    moodNote: 'Note',
    describeWhatHappened: 'Write what happened, if you like',
    shareWithConsultants: 'Share with my specialist',
    shareWithConsultantsSubtitle: 'Specialists you have sessions with can read your moods and notes.',
    setNotificationTimeTitle: 'When shall we ask you?',
    wheelHour: 'Hour',
    wheelMinute: 'Minute',
    timeOfDay: 'Morning or afternoon',
    moodSettingNotSaved: 'We couldn’t save this. Please try again.',
  },
  ar: {
    howDoYouFeel2: 'كيف تشعر الآن؟',
    moodChoice: 'مزاجك',
    whatIsHappening: 'ما الذي وراء هذا الشعور؟',
    moodNote: 'ملاحظة',
    describeWhatHappened: 'اكتب ما حدث إن أحببت',
    shareWithConsultants: 'المشاركة مع المختص',
    shareWithConsultantsSubtitle: 'يمكن للمختصين الذين لديك جلسات معهم قراءة مزاجك وملاحظاتك.',
    setNotificationTimeTitle: 'متى نسألك؟',
    wheelHour: 'الساعة',
    wheelMinute: 'الدقيقة',
    timeOfDay: 'صباحًا أو مساءً',
    moodSettingNotSaved: 'لم نتمكن من الحفظ. حاول مرة أخرى.',
  },
});
