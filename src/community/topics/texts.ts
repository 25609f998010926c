import { defineStrings } from '@/foundation/strings/define';

/** They take the plural. */
const isFew = (count: number) => count >= 3 && count <= 10;

export const topicsTexts = defineStrings({
  en: {
    topics: 'Topics',
    interests: 'My topics',
    follow: 'Follow',
    following: 'Following',
    unFollow: 'Unfollow',
    followers: (count: number): string => (count === 1 ? 'follower' : 'followers'),
    // These two stand right behind a number.
    topicFollowers: (count: number): string => (count === 1 ? ' follower' : ' followers'),
    posts: (count: number): string => (count === 1 ? ' post' : ' posts'),
    unSelectAll: 'Clear all',
  },
  ar: {
    topics: 'المواضيع',
    interests: 'مواضيعي',
    // "متابعة" alone is what the button to the next page says.
    follow: 'تابع الموضوع',
    following: 'تتابعه',
    unFollow: 'إلغاء المتابعة',
    followers: (count: number): string => (isFew(count) ? 'متابعين' : 'متابع'),
    topicFollowers: (count: number): string => (isFew(count) ? ' متابعين' : ' متابع'),
    posts: (count: number): string => (isFew(count) ? ' منشورات' : ' منشور'),
    unSelectAll: 'إلغاء التحديد',
  },
});
