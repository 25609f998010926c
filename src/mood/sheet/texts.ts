import { defineStrings } from '@/foundation/strings/define';

export const sheetTexts = defineStrings({
  en: {
    moodWelcome: [
      ['Hello.', 'It’s good that you’re here.'],
      ['Some days feel light,', 'others are hard to carry.', 'Both are worth noticing.'],
      [
        'Choose the face that fits,',
        'and add a few words',
        'if you feel like it.',
        'There is no wrong answer.',
      ],
      ['After a while you’ll see', 'what does you good', 'and what weighs on you.'],
    ],
    moodScaleNotLoaded: 'We couldn’t load the moods',
    moodRecommendationMessage: 'You have noted this feeling on',
    moodRecommendationMessage2:
      'You don’t have to carry it alone. A specialist or a program about it can make it lighter.',
    recommendedConsultants: 'Specialists who can help',
    reminderOfMoodTracker: 'A small question every day',
    reminderOfMoodTrackerSubtitle:
      'We can ask how you are at a time that suits you. The more days you note, the more you see.',
    turnOn: 'Turn on',
  },
  ar: {
    moodWelcome: [
      ['أهلًا بك.', 'يسعدنا أنك هنا.'],
      ['بعض الأيام خفيفة،', 'وبعضها يصعب حمله،', 'وكلها تستحق الانتباه.'],
      ['اختر الوجه الذي يشبه شعورك،', 'وأضف كلمات قليلة', 'إن أحببت.', 'لا إجابة خاطئة هنا.'],
      ['ومع الوقت سترى', 'ما الذي يريحك', 'وما الذي يثقل عليك.'],
    ],
    moodScaleNotLoaded: 'تعذّر تحميل قائمة المشاعر',
    moodRecommendationMessage: 'سجّلت هذا الشعور في',
    moodRecommendationMessage2: 'لا داعي لأن تحمله وحدك. قد يخفف عنك مختص أو برنامج يتناول ما تمر به.',
    recommendedConsultants: 'مختصون يمكنهم مساعدتك',
    reminderOfMoodTracker: 'سؤال صغير كل يوم',
    reminderOfMoodTrackerSubtitle:
      'يمكننا أن نسألك عن حالك في وقت يناسبك. كلما سجّلت أيامًا أكثر، رأيت صورة أوضح.',
    turnOn: 'تفعيل',
  },
});
