import { defineStrings } from '@/foundation/strings/define';

export const topicsTexts = defineStrings({
  en: {
    topics: 'Topics',
    interests: 'My topics',
    follow: 'Follow',
    following: 'Following',
    unFollow: 'Unfollow',
    followers: 'followers',
    // These two stand right behind a number.
    topicFollowers: ' followers',
    posts: ' posts',
    unSelectAll: 'Clear all',
  },
  ar: {
    topics: 'المواضيع',
    interests: 'مواضيعي',
    // "متابعة" alone is what the button to the next page says.
    follow: 'تابع الموضوع',
    following: 'تتابعه',
    unFollow: 'إلغاء المتابعة',
    followers: 'متابع',
    topicFollowers: ' متابع',
    posts: ' منشور',
    unSelectAll: 'إلغاء التحديد',
  },
});
