import { defineData, idOf, text } from '../records';
import { PATIENT_ID } from './server';
import { subCategories } from './specialities';

export type Member = {
  _id: string;
  patient: string;
  name: string;
  icon: string;
  topics: string[];
  hasAcceptedTerms: boolean;
  reported?: boolean;
  blocked?: boolean;
  isVerified?: boolean;
  isAdmin?: boolean;
};

export type Post = {
  _id: string;
  postNumber: number;
  text: string;
  topic: string;
  hashtags: string[];
  purpose: string;
  /** Who reacted with what. */
  reactions: { reaction: string; by: string }[];
  member: string;
  createdAt: string;
  updatedAt: string;
  hiddenFrom: string[];
};

export type Comment = {
  _id: string;
  text: string;
  post: string;
  /** On a reply: the comment that it answers. */
  comment?: string;
  member: string;
  createdAt: string;
  lovedBy: string[];
};

const HOUR = 3_600_000;
const before = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();

const topics = [
  { icon: '🌱', name: text('تطوير الذات', 'Growth'), color: '#E2F7ED' },
  { icon: '🫶', name: text('العلاقات', 'Relationships'), color: '#FAE3E3' },
  { icon: '🌙', name: text('النوم', 'Sleep'), color: '#E9EDFE' },
  { icon: '💼', name: text('العمل والضغوط', 'Work and strain'), color: '#FEF6E0' },
  { icon: '👶', name: text('الأمومة والأبوة', 'Being a parent'), color: '#E0F5FB' },
  { icon: '🧩', name: text('القلق', 'Anxiety'), color: '#EBE9FD' },
].map((topic) => ({ _id: idOf('topic', topic.name.en), ...topic }));

const faces: [name: string, icon: string][] = [
  ['نسمة', '🌿'],
  ['على مهل', '🐢'],
  ['ضوء خافت', '🕯️'],
  ['بحر', '🌊'],
  ['قهوة وكتاب', '☕'],
  ['غيمة', '☁️'],
];

const stories = [
  'جرّبت اليوم أن أمشي عشر دقائق دون هاتف. لم يتغيّر العالم، لكني عدت أخفّ.',
  'كيف تتعاملون مع القلق قبل الاجتماعات؟ قلبي يسبقني دائمًا.',
  'بعد ثلاثة أشهر من الجلسات، نمت أمس سبع ساعات متواصلة. أردت أن أشارككم هذا.',
  'أشعر أني أمّ غير كافية، ثم أرى ابنتي تضحك فأهدأ قليلًا.',
  'I said no at work for the first time this year. My hands shook, and nothing bad happened.',
  'من منكم يكتب يومياته؟ هل تساعدكم فعلًا؟',
  'أذكّر نفسي وإياكم: الراحة ليست مكافأة، هي حاجة.',
  'Some days the win is getting up and opening the curtains.',
];
const answers = [
  'أشعر بك تمامًا، شكرًا لأنك كتبت.',
  'التنفس ببطء يساعدني كثيرًا.',
  'Thank you for sharing this.',
];
const emojis = ['❤️', '🤍', '🌷', '👏', '🫂'];
const purposes = ['STORY', 'HELP', 'THOUGHT', 'ADVICE', 'OTHER'];
const pick = <Item>(list: Item[], at: number) => list[at % list.length]!;

export default defineData(() => {
  const members: Member[] = [
    {
      _id: idOf('member', 'own'),
      patient: PATIENT_ID,
      name: 'ياسمين',
      icon: '🌼',
      topics: topics.slice(0, 3).map(({ _id }) => _id),
      hasAcceptedTerms: true,
    },
    ...faces.map(([name, icon], at) => ({
      _id: idOf('member', at),
      patient: idOf('member patient', at),
      name,
      icon,
      topics: [],
      hasAcceptedTerms: true,
      isVerified: at === 2,
    })),
  ];
  const posts: Post[] = Array.from({ length: 50 }, (_, at) => ({
    _id: idOf('post', at),
    postNumber: 7300 - at,
    text: pick(stories, at),
    topic: pick(topics, at)._id,
    hashtags: [pick(subCategories, at * 3)._id],
    purpose: pick(purposes, at),
    reactions: members
      .slice(1, 1 + (at % 6))
      .map(({ _id }, by) => ({ reaction: pick(emojis, at + by), by: _id })),
    member: pick(members, at % 9 === 4 ? 0 : 1 + (at % 6))._id,
    createdAt: before(1 + at * 7),
    updatedAt: before(1 + at * 7),
    hiddenFrom: [],
  }));
  const comments: Comment[] = posts.flatMap((post, at) =>
    Array.from({ length: at % 4 === 0 ? 13 : at % 3 }, (_, number) => ({
      _id: idOf('comment', `${at} ${number}`),
      text: pick(answers, at + number),
      post: post._id,
      member: pick(members, 1 + number)._id,
      createdAt: before(at * 7),
      lovedBy: number % 2 ? [members[0]!._id] : [],
    })),
  );
  const replies: Comment[] = comments.slice(0, 1).flatMap((comment) =>
    Array.from({ length: 7 }, (_, number) => ({
      ...comment,
      _id: idOf('reply', number),
      comment: comment._id,
      text: pick(answers, number),
      lovedBy: [],
    })),
  );
  return {
    topics,
    members,
    posts,
    comments,
    replies,
    notifications: [0, 1, 2].map((at) => ({
      _id: idOf('community notification', at),
      member: members[0]!._id,
      subject: posts[4]!._id,
      is_seen: at > 0,
      created_at: before(2 + at * 20),
      contentV2: text('علّق أحدهم على منشورك', 'Somebody commented on your post'),
      by: members[at + 1]!._id,
    })),
  };
});
