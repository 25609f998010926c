/*
 * Builds the programs on offer and the subscriptions that patients hold. The drafts contain what
 * is written by hand; program() adds ids, sub-categories, specialists, opinions and the shared
 * stages. Subscriptions are made last, because they copy ids and prices from finished programs and
 * take their consultants from appointments or from the program's leaders. They refer to programs
 * by position, so the order of the drafts is part of the data.
 */
import { here } from '../addresses';
import { choices } from '../pictures/chance';
import { picture } from '../pictures/picture';
import { defineData, idOf, text, type Data, type Text } from '../records';
import appointmentsData from './appointments';
import consultantsData, { type Consultant } from './consultants';
import { opinionsOf } from './opinions';
import { personId } from './people';
import { quizzes, stages } from './program-texts';
import { PATIENT_ID } from './server';
import { subCategories as known } from './specialities';

type Draft = {
  /** Only for the two programs that the app knows by their ids. */
  id?: string;
  name: Text;
  about: Text;
  /** English names of sub-categories. */
  subjects: string[];
  price: number;
  /**
   * Left out if the price was not reduced; where it is given, it is higher than `price`.
   */
  oldPrice?: number;
  /** The number of sessions in each stage. */
  sessions: number[];
};

/**
 * Add new drafts at the end. The position decides duration, film, cover and recordings, and the
 * subscriptions below pick programs 0, 1 and 12 by number. `sessions` may have at most four
 * entries, one for each stage that exists.
 */
const drafts: Draft[] = [
  {
    name: text('ما بعد القلق', 'Beyond anxiety'),
    about: text(
      'برنامج لمن يسبقه القلق إلى كل يوم: تفهم إشارات جسدك، وتتدرّب على تهدئتها، وتعود إلى ما كنت تتجنبه.',
      'For those whom worry reaches before the day does: read the signs of your body, calm them, and return to what you have been avoiding.',
    ),
    subjects: ['Anxiety', 'Panic attacks'],
    price: 690,
    oldPrice: 920,
    sessions: [2, 2, 1],
  },
  {
    name: text('نوم هادئ', 'Quiet sleep'),
    about: text(
      'أربعة أسابيع تعيد للنوم موعده، بلا أدوية وبلا قوائم طويلة من الممنوعات.',
      'Four weeks that give sleep its hour back, without medicine and without long lists of forbidden things.',
    ),
    subjects: ['Sleeplessness', 'Better sleep'],
    price: 540,
    sessions: [1, 1, 1, 1],
  },
  {
    id: '63a2f550f5e025e3a50cc6c7',
    name: text('حياة لها معنى', 'A life with meaning'),
    about: text(
      'حين تبدو الأيام متشابهة: نبحث عمّا يهمك حقًا، ونضع له مكانًا في أسبوعك.',
      'When the days look alike: we look for what matters to you and make room for it in your week.',
    ),
    subjects: ['Depression', 'Reaching goals'],
    price: 760,
    sessions: [2, 2, 2],
  },
  {
    id: '62b435030207860f4862f54a',
    name: text('العافية النفسية', 'Psychological wellbeing'),
    about: text(
      'ستة جوانب للعافية، من العلاقات إلى تقبّل الذات، ومعها خطة تناسبك.',
      'Six sides of wellbeing, from relations to accepting yourself, with a plan that suits you.',
    ),
    subjects: ['Self-worth', 'Balance of work and life'],
    price: 820,
    sessions: [3, 3, 3, 3],
  },
  {
    name: text('الخروج من العتمة', 'Out of the dark'),
    about: text(
      'خطوات صغيرة حين يكون القيام من السرير صعبًا، مع مختص يتابعك عن قرب.',
      'Small steps for days when getting up is hard, with a specialist close by.',
    ),
    subjects: ['Depression', 'Grief and loss'],
    price: 980,
    sessions: [2, 2, 2, 2],
  },
  {
    name: text('زواج أمتن', 'A stronger marriage'),
    about: text(
      'تتعلمان معًا كيف تختلفان دون أن يبتعد أحدكما عن الآخر.',
      'Learn together how to disagree without moving apart.',
    ),
    subjects: ['Conflicts in marriage', 'Preparing for marriage'],
    price: 880,
    oldPrice: 1100,
    sessions: [2, 2],
  },
  {
    name: text('أم تستعيد نفسها', 'A mother finds herself again'),
    about: text(
      'للأشهر الأولى بعد الولادة: راحة ممكنة، ومساعدة بلا شعور بالذنب.',
      'For the first months after birth: rest that is possible, and help without guilt.',
    ),
    subjects: ['Postnatal depression'],
    price: 620,
    sessions: [1, 2, 1],
  },
  {
    name: text('ثقة تبدأ من الداخل', 'Confidence from within'),
    about: text(
      'تمارين قصيرة تغيّر الطريقة التي تكلّم بها نفسك.',
      'Short exercises that change how you talk to yourself.',
    ),
    subjects: ['Self-confidence', 'Social anxiety'],
    price: 450,
    sessions: [1, 1],
  },
  {
    name: text('غضب أقل، كلام أوضح', 'Less anger, clearer words'),
    about: text(
      'تلاحظ الغضب قبل أن يسبقك، وتقول ما تريد دون أن تجرح.',
      'Notice anger before it is faster than you, and say what you want without hurting.',
    ),
    subjects: ['Managing anger', 'Communication skills'],
    price: 480,
    sessions: [1, 1, 1],
  },
  {
    name: text('العمل دون احتراق', 'Work without burning out'),
    about: text(
      'حدود واضحة، ووقت يعود إليك، وخطة حين يزداد الضغط.',
      'Clear boundaries, time that comes back to you, and a plan for when strain grows.',
    ),
    subjects: ['Stress at work', 'Setting boundaries'],
    price: 560,
    sessions: [2, 1, 1],
  },
  {
    name: text('التحرر من الوسواس', 'Free from compulsions'),
    about: text(
      'تواجه ما تخافه خطوة بعد خطوة، مع من درّب كثيرين قبلك.',
      'Face what you fear a step at a time, with somebody who has guided many before you.',
    ),
    subjects: ['OCD'],
    price: 1150,
    sessions: [3, 3, 3, 3],
  },
  {
    name: text('أسرة تفهم مراهقها', 'Understanding your teenager'),
    about: text(
      'ما وراء الصمت والباب المغلق، وكيف تبقى قريبًا.',
      'What lies behind silence and a closed door, and how to stay close.',
    ),
    subjects: ['Teenage years', 'Raising children'],
    price: 520,
    sessions: [2, 1],
  },
  {
    name: text('ابدأ الآن', 'Begin now'),
    about: text(
      'لمن يؤجل حتى آخر لحظة: جلسة واحدة وخطة لأسبوع.',
      'For those who put things off until the last moment: one session and a plan for a week.',
    ),
    subjects: ['Procrastination', 'Managing time'],
    price: 190,
    sessions: [1],
  },
];

/** Specialists for the program's subjects. Some have no free seat. */
function leadersOf(id: string, subjects: string[], consultants: Consultant[]) {
  const { between } = choices(`leaders ${id}`);
  // `subjects` holds ids of sub-categories here, not the English names of the draft. One match is
  // enough; consultants with a businessType are left out.
  const specialists = consultants.filter(
    ({ businessType, subcategory }) => !businessType && subcategory.some(({ _id }) => subjects.includes(_id)),
  );
  // Takes the first seven in the order of the consultants. The third is full, with 5 of 5 seats
  // used, so a program with fewer than three specialists has no full one by this rule. With no
  // match the list is empty, and justJoined would fail on it.
  return specialists.slice(0, 7).map(({ _id }, at) => ({
    _id: idOf('program leader', `${id} ${_id}`),
    consultant: _id,
    maxUsage: 5,
    currentUsage: at === 2 ? 5 : Math.floor(between(0, 5)),
  }));
}

/**
 * `at` is the position among the drafts and varies the programs: 0 gives 30 minutes with a film, 1
 * gives 45 minutes with a film and meditation recordings, 2 gives 45 minutes without a film.
 */
function program({ id, subjects, sessions, ...draft }: Draft, at: number, consultants: Consultant[]) {
  // The ids of leaders, stages and recordings are built on this one, so changing it changes them
  // too.
  const _id = id ?? idOf('program', draft.name.en);
  // Translates the English names into ids. A name that matches no known sub-category is dropped
  // without an error, and the result follows the order of the known list.
  const subCategories = known.filter(({ name }) => subjects.includes(name.en)).map((subject) => subject._id);
  const { between } = choices(`program ${_id}`);
  const opinions = opinionsOf(_id, 26);
  return {
    _id,
    ...draft,
    subCategories,
    duration: at % 3 ? 45 : 30,
    hasFilm: at % 3 !== 2,
    /** Holds recordings of the service's meditation app. */
    hasTivraContent: at % 5 === 1,
    opinions,
    subscribers: Math.round(opinions.length * between(1.2, 30)),
    leaders: leadersOf(_id, subCategories, consultants),
    // A function, so the picture is made when a view asks for it and not while the programs are
    // built.
    picture: () => picture('cover', `program${at}`),
    mileStone: sessions.map((appointmentsCount, place) => {
      // The first count belongs to the first stage, and so on: [2, 2] uses only the first two
      // stages. A fifth count would find no stage and throw here, since `!` is no check at run
      // time.
      const { name, quizzes: exercises, tracks } = stages[place]!;
      // Stages and recordings get ids of their own in each program, while the quizzes keep one id
      // across programs. The sound files are shared as well: the second recording of the second
      // stage is meditation-1-1.m4a in any program that reaches it.
      return {
        _id: idOf('milestone', `${_id} ${place}`),
        name,
        appointmentsCount,
        quizzes: exercises.map((quiz) => ({ _id: quiz._id, name: quiz.name })),
        audio: tracks.map((title, track) => ({
          _id: idOf('audio', `${_id} ${title.en}`),
          name: title,
          track: { title, trackPath: here(`server/assets/meditation-${place}-${track}.m4a`) },
        })),
      };
    }),
  };
}

export type Program = ReturnType<typeof program>;

export type ProgramSubscription = {
  _id: string;
  patient: string;
  program: string;
  consultant: string;
  /**
   * Copied from the program when the subscription is made, so it stands apart from the program's
   * own price.
   */
  programPrice: number;
  /** Appointments, by stage; more are added as the patient books them. */
  sessions: string[][];
  /** Ids of quizzes and recordings. */
  done: Set<string>;
  /**
   * The type of `answer` is left open, so code that reads one has to check what it holds first.
   */
  answers: { quiz: string; question: string; answer: unknown }[];
  rate?: number;
};

/**
 * Consultants and appointments are fetched first: the programs need the former for their leaders,
 * the subscriptions the latter to find who leads the sessions.
 */
export default defineData((data: Data) => {
  const { consultants } = data(consultantsData);
  const { appointments } = data(appointmentsData);
  const programs = drafts.map((draft, at) => program(draft, at, consultants));

  // `place` is the position of the program, and `sessions` holds names of appointments grouped by
  // stage. The first stage must name at least one, because the consultant is read from it.
  function joined(
    place: number,
    sessions: string[][],
    done: string[] = [],
    patient = PATIENT_ID,
  ): ProgramSubscription {
    // The names must be the ones from which the appointments got their ids. If the very first
    // finds no appointment, reading its consultant below throws.
    const ids = sessions.map((names) => names.map((name) => idOf('appointment', name)));
    const { _id, price } = programs[place]!;
    // The patient is added to the id for anybody but PATIENT_ID. Without that, the two
    // subscriptions to program 12 would share one id.
    return {
      _id: idOf('program subscription', patient === PATIENT_ID ? place : `${place} ${patient}`),
      patient,
      program: _id,
      consultant: appointments.find((appointment) => appointment._id === ids[0]![0])!.consultant!,
      programPrice: price,
      sessions: ids,
      done: new Set(done),
      answers: [],
    };
  }
  // Collects the ids that mark a program as finished. Program 12 has a single stage with one quiz
  // and one recording, so it yields two.
  const everything = ({ mileStone }: Program) =>
    mileStone.flatMap(({ quizzes: exercises, audio }) => [...exercises, ...audio].map(({ _id }) => _id));
  /** For a patient who has joined many programs, but not begun any. */
  const justJoined = ({ _id, price, leaders }: Program): ProgramSubscription => ({
    _id: idOf('program subscription', `${_id} friend`),
    patient: personId('friend'),
    program: _id,
    consultant: leaders[0]!.consultant,
    programPrice: price,
    sessions: [],
    done: new Set(),
    answers: [],
  });
  // Together with the first quiz, this completes the exercises of the first stage of program 0.
  const firstTrack = programs[0]!.mileStone[0]!.audio[0]!._id;

  // Program 0 plans 2, 2 and 1 sessions but has 2, 1 and 1 here, so one is left to book. The
  // friend joins programs 0 to 11, which leaves out the last draft.
  return {
    programs,
    quizzes,
    subscriptions: [
      joined(
        0,
        [['anxiety, first', 'anxiety, second'], ['anxiety, third'], ['anxiety, next']],
        [quizzes[0]!._id, firstTrack],
      ),
      joined(1, [['sleep, first']]),
      joined(12, [['begin now']], everything(programs[12]!)),
      joined(12, [['last of the program']], everything(programs[12]!), personId('formerMember')),
      ...programs.slice(0, 12).map(justJoined),
    ],
  };
});
