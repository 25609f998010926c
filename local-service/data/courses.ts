/*
 * Sets up the courses and the two that the patient has already joined. Each draft holds what is
 * special about a course, and `course` completes it with the shared goals and sections, opinions,
 * authors and pictures. The consultants have to exist first, because authors are found through
 * their sub-categories. Progress is stored by video id in a `CourseSubscription`, apart from the
 * course, so one course can serve many patients.
 */
import { choices } from '../pictures/chance';
import { picture } from '../pictures/picture';
import { defineData, idOf, text, type Data, type Text } from '../records';
import consultantsData, { type Consultant } from './consultants';
import { opinionsOf } from './opinions';
import { PATIENT_ID } from './server';

/**
 * What has to be written by hand for a course. `subject` must match the English name of a
 * sub-category exactly, or the course ends up without authors.
 */
type Draft = {
  /** Only for the course that the app knows by its id. */
  id?: string;
  name: Text;
  about: Text;
  /** English name of the authors' sub-category. */
  subject: string;
  price: number;
  /**
   * Left out if the price was not lowered.
   */
  oldPrice?: number;
  /** An author without a profile in the service. */
  guest?: { name: Text; position: Text; face: 'woman' | 'man' };
};

/**
 * The order matters. The subscriptions at the end refer to places 0 and 1, and the place also
 * decides on the cover and on whether there is a film.
 */
const drafts: Draft[] = [
  {
    id: '644a2cc1759fbe05110a8d0c',
    name: text('ما وراء الخجل', 'Beyond shyness'),
    about: text(
      'من أين يأتي الخجل، وكيف تدخل مجلسًا أو اجتماعًا وأنت مرتاح مع نفسك.',
      'Where shyness comes from, and how to walk into a room or a meeting at ease with yourself.',
    ),
    subject: 'Social anxiety',
    price: 199,
    oldPrice: 300,
  },
  {
    name: text('أساسيات النوم الجيد', 'The basics of good sleep'),
    about: text(
      'ما الذي يحدث في الليل، وما الذي يمكنك تغييره من هذا المساء.',
      'What happens at night, and what you can change from this evening on.',
    ),
    subject: 'Better sleep',
    price: 149,
  },
  {
    name: text('حوار يقرّب', 'Talking that brings you closer'),
    about: text(
      'أدوات بسيطة للأزواج حين يعلو الصوت أو يطول الصمت.',
      'Simple tools for couples when voices rise or silence lasts.',
    ),
    subject: 'Conflicts in marriage',
    price: 220,
    guest: {
      name: text('سمية الراجحي', 'Sumayyah Alrajhi'),
      position: text('كاتبة في شؤون الأسرة', 'Writer on family life'),
      face: 'woman',
    },
  },
  {
    name: text('تربية بلا صراخ', 'Parenting without shouting'),
    about: text(
      'لماذا نصرخ، وماذا نفعل في الثواني العشر التي تسبق ذلك.',
      'Why we shout, and what to do in the ten seconds before.',
    ),
    subject: 'Raising children',
    price: 180,
    oldPrice: 240,
  },
  {
    name: text('القلق في العمل', 'Worry at work'),
    about: text('للعروض والمواعيد والرسائل التي لا تنتهي.', 'For talks, deadlines and messages without end.'),
    subject: 'Stress at work',
    price: 160,
  },
  {
    name: text('حضور هادئ', 'Quiet presence'),
    about: text(
      'مدخل إلى اليقظة الذهنية بخمس دقائق في اليوم.',
      'A way into mindfulness with five minutes a day.',
    ),
    subject: 'Anxiety',
    price: 0,
    guest: {
      name: text('عبدالله الفارس', 'Abdullah Alfaris'),
      position: text('مدرّب تأمل', 'Meditation teacher'),
      face: 'man',
    },
  },
  {
    name: text('حين ينتقدك أحد', 'When somebody criticises you'),
    about: text(
      'تأخذ ما ينفعك من الكلام، وتترك الباقي.',
      'Take what helps you from the words, and leave the rest.',
    ),
    subject: 'Self-worth',
    price: 120,
  },
  {
    name: text('وقت يكفي', 'Time enough'),
    about: text('أسبوع واقعي لمن يشعر أن يومه يضيع منه.', 'A realistic week for those whose day slips away.'),
    subject: 'Managing time',
    price: 95,
  },
];

/**
 * Every course points to this same list, so changing it in place would change them all.
 */
const goals = [
  {
    title: text('تفهم قبل أن تغيّر', 'Understand before you change'),
    subTitle: text('شرح قصير بأمثلة من حياتنا.', 'Short explanations with examples from our lives.'),
  },
  {
    title: text('تجرّب في اليوم نفسه', 'Try it the same day'),
    subTitle: text('تمرين واحد بعد كل درس.', 'One exercise after every lesson.'),
  },
];

/** The real length of every film, in seconds. */
const FILM = 12;

/** All courses have these sections. The numbers are the seconds that real films would last. */
const sections: [name: Text, videos: [ar: string, en: string, duration: number][]][] = [
  [
    text('البداية', 'Beginning'),
    [
      ['مرحبًا بك', 'Welcome', 95],
      ['لماذا يحدث هذا؟', 'Why does this happen?', 412],
    ],
  ],
  [
    text('في الحياة', 'In life'),
    [
      ['تمرين اليوم', 'Exercise of the day', 368],
      ['مثال من البيت', 'An example from home', 540],
      ['أخطاء شائعة', 'What often goes wrong', 301],
    ],
  ],
  [
    text('الاستمرار', 'Keeping it up'),
    [
      ['خطة لأسبوع', 'A plan for a week', 276],
      ['حين تتعثر', 'When you stumble', 183],
    ],
  ],
];

/**
 * `id`, `subject` and `guest` are taken out here because they only steer the making of the course.
 * The rest of the draft is copied as it is.
 */
function course({ id, subject, guest, ...draft }: Draft, at: number, consultants: Consultant[]) {
  // Without a fixed id, the id is made from the English name. Rewording that name therefore also
  // changes what is derived from the id: opinions, subscribers and the ids and addresses of the
  // videos.
  const _id = id ?? idOf('course', draft.name.en);
  // The opinions also set the scale for `subscribers`, which is 1.2 to 20 times their number. Ten
  // opinions give between 12 and 200 subscribers, so there are not more opinions than people who
  // joined.
  const opinions = opinionsOf(_id, 30);
  // The place of the course is part of the key, and `kind` tells its pictures apart: nothing for
  // the cover, 'banner', or 'video' with section and place, such as `course0video12` for the third
  // video of the second section.
  const picturePart = (kind: string) => picture('cover', `course${at}${kind}`);
  return {
    _id,
    ...draft,
    goals,
    opinions,
    subscribers: Math.round(opinions.length * choices(`course ${_id}`).between(1.2, 20)),
    authors: consultants
      .filter(({ subcategory }) => subcategory.some(({ name }) => name.en === subject))
      .slice(0, guest ? 1 : 2)
      .map((consultant) => consultant._id),
    guests: guest
      ? [{ name: guest.name, position: guest.position, imageUrl: picture(guest.face, `guest${at}`).file }]
      : [],
    hasFilm: at % 3 !== 1,
    // Pictures stay functions, so that setting up the list doesn't draw them all. The portrait of
    // a guest is the exception: its file is asked for at once.
    picture: () => picturePart(''),
    banner: () => picturePart('banner'),
    sections: sections.map(([title, videos], section) => ({
      title,
      videos: videos.map(([ar, en, duration], place) => ({
        _id: idOf('video', `${_id} ${section} ${place}`),
        courseId: _id,
        title: text(ar, en),
        // This course can be watched to its end in a minute and a half.
        duration: id ? FILM : duration,
        url: `course-${_id}-${section}-${place}.mp4`,
        thumbnail: () => picturePart(`video${section}${place}`),
      })),
    })),
  };
}

/**
 * Follows from what `course` returns, so a new field there is known to the views without a second
 * declaration.
 */
export type Course = ReturnType<typeof course>;

/**
 * One patient's membership in one course. `patient` and `course` are ids, and the course itself
 * has to be looked up.
 */
export type CourseSubscription = {
  _id: string;
  patient: string;
  course: string;
  createdAt: string;
  /**
   * Missing until there is a rating; the subscriptions set up below start without one.
   */
  rate?: number;
  /** Ids of videos seen to their end. */
  seen: Set<string>;
  /** Seconds, by video. */
  seenDurations: Map<string, number>;
};

/**
 * Keeps the order of the sections and of the videos within them. `joined` relies on this when it
 * marks the first few as seen.
 */
export const videosOf = (one: Course) => one.sections.flatMap(({ videos }) => videos);

export default defineData((data: Data) => {
  const { consultants } = data(consultantsData);
  const courses = drafts.map((draft, at) => course(draft, at, consultants));

  // `place` is the index in `drafts`, `days` tells how long ago the patient joined, and `seen` is
  // the number of videos watched from the start. The id is made from the place alone, so a second
  // subscription to the same course would get the same id.
  function joined(place: number, days: number, seen: number): CourseSubscription {
    // With `joined(1, 40, 6)` these are six of the seven videos, so all but 'When you stumble'.
    // Each is entered in both collections, with its full length as the seconds seen, so that the
    // two agree.
    const watched = videosOf(courses[place]!).slice(0, seen);
    return {
      _id: idOf('course subscription', place),
      patient: PATIENT_ID,
      course: courses[place]!._id,
      createdAt: new Date(Date.now() - days * 86_400_000).toISOString(),
      seen: new Set(watched.map(({ _id }) => _id)),
      seenDurations: new Map(watched.map(({ _id, duration }) => [_id, duration])),
    };
  }
  return {
    courses,
    // The patient has just begun one course, and only lacks the last video of the other.
    subscriptions: [joined(0, 12, 2), joined(1, 40, 6)],
  };
});
