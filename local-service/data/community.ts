/*
 * Builds a community whose topics, members, posts, comments, replies and notifications refer to
 * one another by _id. Most of it follows from an index and a remainder, so a position in a list
 * decides who wrote what and how many comments a post has. Order counts: members come first, then
 * the posts, then the changes to single posts, and the comments only after the team has joined the
 * members. Times count back from the moment the data is built.
 */
import { defineData, idOf, text } from '../records';
import consultantsData from './consultants';
import { personId } from './people';
import { PATIENT_ID } from './server';
import { DOCTOR, subCategories } from './specialities';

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
  /** Patients who have reported this member, and no longer see their posts. */
  reportedBy?: string[];
};

export type Post = {
  _id: string;
  postNumber: number;
  text: string;
  /** Empty for a few posts that the team has given no topic. */
  topic: string;
  hashtags: string[];
  purpose: string;
  /** Each reaction, and the member who gave it. */
  reactions: { reaction: string; by: string }[];
  /** Empty if a consultant has written it. */
  member: string;
  consultant?: string;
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
  /** Empty if a consultant has written it. */
  member: string;
  consultant?: string;
  createdAt: string;
  lovedBy: string[];
};

const HOUR = 3_600_000;
const before = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();

/**
 * The id is made from the English name, so rewording that name gives the topic a new id.
 */
const topics = [
  { icon: '🌱', name: text('تطوير الذات', 'Growth'), color: '#E2F7ED' },
  { icon: '🫶', name: text('العلاقات', 'Relationships'), color: '#FAE3E3' },
  { icon: '🌙', name: text('النوم', 'Sleep'), color: '#E9EDFE' },
  { icon: '💼', name: text('العمل والضغوط', 'Work and strain'), color: '#FEF6E0' },
  { icon: '👶', name: text('الأمومة والأبوة', 'Being a parent'), color: '#E0F5FB' },
  { icon: '🧩', name: text('القلق', 'Anxiety'), color: '#EBE9FD' },
].map((topic) => ({ _id: idOf('topic', topic.name.en), ...topic }));

/**
 * The position matters: it makes the member's id, and the face at index 2 becomes the verified
 * one.
 */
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
const manyEmojis = [...emojis, '🌟', '🙏', '💪', '🌸', '🍀'];
const fromTeam =
  'أهلًا بكم. اكتبوا كما تشعرون، ولا تذكروا أسماء أو أرقامًا. إن كنت في خطر الآن فاتصل بمن يصل إليك حالًا.';
const fromDoctor =
  'حين يشتد القلق، أطل الزفير: شهيق في أربع عدّات وزفير في ست. دقيقتان تكفيان ليهدأ الجسد قليلًا.';
const fromSpecialist =
  'Sleep comes easier when the day ends the same way each evening. Choose one small thing and keep it for a week.';
const purposes = ['STORY', 'HELP', 'THOUGHT', 'ADVICE', 'OTHER'];
/**
 * Starts again at the end of the list: with six topics, index 7 gives the topic at index 1. An
 * empty list would give undefined in spite of the type.
 */
const pick = <Item>(list: Item[], at: number) => list[at % list.length]!;

export default defineData((data) => {
  const { consultants } = data(consultantsData);
  // Both searches count on a match: without a doctor, or without a consultant of another type,
  // reading _id throws.
  const doctor = consultants.find(({ typeId }) => typeId === DOCTOR)!._id;
  const specialist = consultants.find(({ typeId }) => typeId !== DOCTOR)!._id;
  // Later steps rely on this order: index 0 is the patient's own member, 1 to 6 are the faces, and
  // 7 is the reported member.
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
    {
      _id: idOf('member', 'reported'),
      patient: personId('formerMember'),
      name: 'عابر',
      icon: '🧭',
      topics: [],
      hasAcceptedTerms: true,
      reported: true,
    },
  ];
  const team: Member = {
    _id: idOf('member', 'team'),
    patient: idOf('team'),
    name: 'Halvio',
    icon: '',
    topics: [],
    hasAcceptedTerms: true,
    isAdmin: true,
  };
  // Post 4 shows the rules: its number is 7296, it is 29 hours old, members 1 to 4 react to it,
  // and since 4 % 9 is 4, the patient's own member wrote it. Post 5 belongs to member 6, from 1 +
  // 5 % 6. The reported member at index 7 is not reached here.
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
  // These are all on the first page that the usual test patient sees.
  Object.assign(posts[2]!, { member: team._id, text: fromTeam });
  Object.assign(posts[6]!, { member: '', consultant: doctor, text: fromDoctor });
  Object.assign(posts[7]!, { topic: '' });
  // Ten reactions come from six members: the count starts again after the sixth, so members 1 to 4
  // react twice, with different emojis.
  Object.assign(posts[8]!, {
    reactions: manyEmojis.map((reaction, by) => ({ reaction, by: pick(members, 1 + (by % 6))._id })),
  });
  Object.assign(posts[12]!, { member: '', consultant: specialist, text: fromSpecialist });
  // This must come before the comments. They pick from nine members, so in a long list number 7 is
  // the team's and number 8 the patient's own; with eight members those picks would shift.
  members.push(team);
  // Every fourth post gets 13 comments and the others at % 3, so posts 0 to 5 have 13, 1, 2, 0, 13
  // and 2. Comments are dated an hour after their post.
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
  Object.assign(comments[1]!, { member: '', consultant: doctor });
  // Only the very first comment has replies. They copy its post, member and date, but need their
  // own id and a new lovedBy, which would otherwise be the same array as the comment's.
  const replies: Comment[] = comments.slice(0, 1).flatMap((comment) =>
    Array.from({ length: 7 }, (_, number) => ({
      ...comment,
      _id: idOf('reply', number),
      comment: comment._id,
      text: pick(answers, number),
      lovedBy: [],
    })),
  );
  // Post 4 is the patient's own, and members 1 to 3 wrote its first three comments, so the
  // notifications name people who did comment there. Only the newest is unseen.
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
