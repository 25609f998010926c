/*
 * Holds the wording of the stories in English and Arabic, under the same keys in both.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * A key added to one language belongs in the other as well. The two sound texts name what a tap
 * will do, not the present state. The tests find buttons by their English text, such as "Next
 * story", so they depend on that wording.
 */
export const storiesTexts = defineStrings({
  en: {
    consultantsStories: 'Stories from specialists',
    allStories: 'See all',
    noStories: 'No stories right now',
    noStoriesHint: 'New stories will appear here.',
    storiesNotLoaded: 'The stories couldn’t be loaded',
    newStory: 'New',
    previousStory: 'Previous story',
    nextStory: 'Next story',
    shareStory: 'Share this story',
    muteStory: 'Turn the sound off',
    unmuteStory: 'Turn the sound on',
    storyNotLoaded: 'This story couldn’t be loaded.',
    videoWaitsForCall: 'Videos play again after your call.',
  },
  ar: {
    consultantsStories: 'قصص المختصين',
    allStories: 'عرض الكل',
    noStories: 'لا توجد قصص الآن',
    noStoriesHint: 'ستظهر القصص الجديدة هنا.',
    storiesNotLoaded: 'تعذّر تحميل القصص',
    newStory: 'جديدة',
    previousStory: 'القصة السابقة',
    nextStory: 'القصة التالية',
    shareStory: 'مشاركة القصة',
    muteStory: 'كتم الصوت',
    unmuteStory: 'تشغيل الصوت',
    storyNotLoaded: 'تعذّر تحميل هذه القصة.',
    videoWaitsForCall: 'تعود مقاطع الفيديو بعد انتهاء مكالمتك.',
  },
});
