/*
 * Writes the opening history of a support group's chat from scripted lines. A line names its
 * writer by number, and the number is resolved to a real host or member only when the line is laid
 * on the time axis. The event's status decides how much is told: a pending event gets the welcome
 * alone, an ended one also gets the talk and the question rounds, and the others get the talk up
 * to a minute ago.
 */
import { choices } from '../pictures/chance';
import { find, type Data } from '../records';
import { document, photo, voiceNote, type Content } from './chat-messages';
import type { Sample } from './chat-samples';
import consultantsData from './consultants';
import { statusOf, type Event } from './events';

const MINUTE = 60_000;

/** The writer: the place of a host, or from 10 on the number of a member. */
type Line = [who: number, what: string | Content, more?: object];
/**
 * Keeps members clear of the host numbers below 10: place 3 becomes 13, and the sender lookup
 * subtracts 10 again.
 */
const member = (place: number) => 10 + place;

const opening: Line[] = [
  [0, 'أهلًا بكم جميعًا. هذه المحادثة لنا وحدنا، وما يُكتب هنا يبقى هنا.'],
  [0, 'يمكنكم الكتابة أو الاستماع فقط، وكلاهما مشاركة.'],
  [1, document('قواعد المجموعة.pdf', 1)],
];
const talk: Line[] = [
  [member(0), 'مساء الخير 👋'],
  [member(1), 'مساء النور، هذه أول مرة أشارك.'],
  [member(1), 'متوترة قليلًا بصراحة.'],
  [1, 'أهلًا بك. أغلبنا شعر بهذا في لقائه الأول.'],
  [member(2), voiceNote(12)],
  [member(3), photo('مكاني الهادئ.png')],
  [member(3), 'أجلس هنا كلما ضاق صدري.'],
  [member(0), 'المكان جميل! أنا أمشي حول البيت.'],
  [member(4), 'كتبت هذه في المجموعة الخطأ', { deleted: true }],
  [0, 'من يحب أن يخبرنا بشيء ساعده هذا الأسبوع؟'],
  [member(2), 'كتابة ما يقلقني قبل النوم، ثم إغلاق الدفتر.'],
  [member(5), 'الاتصال بأختي بدل قراءة الأخبار.'],
];
const QUESTIONS = [
  'كلمة واحدة: كيف وصلتم إلينا الليلة؟',
  'كم كان توتركم اليوم من عشرة؟',
  'ما الذي تأخذونه معكم من هذا اللقاء؟',
  'ما أصعب ساعة في يومكم؟',
  'إلى من تتحدثون حين يثقل اليوم؟',
  'ماذا تفعلون في أول عشر دقائق بعد الاستيقاظ؟',
  'ما الذي تقولونه لصديق في مكانكم؟',
  'كلمة واحدة قبل أن نغلق؟',
];
const ANSWERS = [
  'هدوء',
  'تعب',
  'أمل',
  'خمسة',
  'ثلاثة، أقل من أمس',
  'قبل النوم',
  'أختي',
  'المشي',
  'أنني لست وحدي',
];

/** Everybody answers each question. */
const rounds = (event: Event): Line[] => {
  const { oneOf } = choices(event._id);
  // One line by a host, alternating between numbers 0 and 1, then one by each member: 8 questions
  // to 5 members make 48 lines.
  return QUESTIONS.flatMap((question, at) => [
    [at % 2, question],
    ...event.members.map((_, place): Line => [member(place), oneOf(ANSWERS)]),
  ]);
};

/** The messages in a group's chat at the start: a welcome, and what was said so far. */
export function groupSamples(data: Data, event: Event): Sample[] {
  const { start = Date.now(), hosts, members } = event;
  const status = statusOf(event);
  const sender = (who: number) => {
    // The remainder lets the script name more people than the group has: with 3 members, number 14
    // is place 4 and falls to member 1. An empty member list would leave nobody to destructure,
    // and this would throw.
    if (who >= 10) {
      const { _id, name } = members[(who - 10) % members.length]!;
      return { from: _id, senderName: name };
    }
    // Hosts wrap round too, so a single host speaks for both 0 and 1.
    const { _id, nameV2 } = find(data(consultantsData).consultants, hosts[who % hosts.length]);
    return { from: _id, senderName: nameV2.ar };
  };
  // Dividing by the number of lines, not by one less, keeps the last line short of the end: 3
  // lines over 119 minutes fall at about 0, 40 and 79.
  const lay = (lines: Line[], from: number, to: number) =>
    lines.map(([who, what, more = {}], at): Sample => ({
      ...(typeof what === 'string' ? { type: 'text', text: what } : what),
      ...more,
      ...sender(who),
      timestamp: Math.round(from + ((to - from) * at) / lines.length),
    }));
  // The earlier of start and now keeps the welcome in the past for a coming event, and ahead of
  // the talk for one that has begun.
  const welcome = lay(
    opening,
    Math.min(start, Date.now()) - 120 * MINUTE,
    Math.min(start, Date.now()) - MINUTE,
  );
  if (status === 'PENDING') return welcome;
  const isOver = status === 'ENDED';
  const said = isOver ? [...talk, ...rounds(event)] : talk;
  return [...welcome, ...lay(said, start, isOver ? start + event.minutes * MINUTE : Date.now() - MINUTE)];
}
