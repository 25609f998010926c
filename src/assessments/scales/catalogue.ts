import { type TestKind } from '@/foundation/store/types';
import { type strings } from '@/foundation/strings';
import {
  burnoutIcon,
  GADIcon,
  loveLanguageIcon,
  marriageProblemSolvingIcon,
  marriageReadinessIcon,
  molIcon,
  npdIcon,
  PHQIcon,
  psychologicalWellbeingIcon,
  selfEsteem,
  shynessIcon,
  Y_BOCS,
} from '@/ui-kit/icons/scales';
import { factorAnswers, namedAnswers, openAnswers, type ScaleAnswers } from './answers';

type TextKey = {
  [Key in keyof typeof strings]: (typeof strings)[Key] extends string ? Key : never;
}[keyof typeof strings];

/** A colour, and where it stands between the reading start, 0, and the reading end, 1. */
type Stop = [color: string, at: number];

/** What the home needs of a measure before its questions are loaded. All else stands in the measure's own file. */
export interface Scale {
  /** Under which results and reminders are filed. */
  kind: TestKind;
  /** `test` of the routes `canShare` and `myTestResualt`. */
  test: string;
  /** The route of its questions, by which the introduction knows it. */
  screen: string;
  /** The last part of its links. */
  slug: string;
  /** The text with its name. */
  name: TextKey;
  /** What statistics call it when its questions are left half-way. */
  exitType: string;
  /** Its entry in the numbers of people who have taken it. */
  count: string;
  /** How many there are: the introduction says so before the questions are loaded. */
  questions: number;
  minutes: number;
  icon: string;
  /** The size of the icon behind the questions, in points of the design. */
  iconSize: number;
  color: string;
  /** What the ring shows where nothing is filled. */
  lightColor?: string;
  /** The gradient behind the questions, from above. */
  ground: [string, string];
  /** What can be read on that ground. */
  ink: 'WhiteBase' | 'BlackBase';
  /** Its card on the home. */
  card: {
    stops: [Stop, Stop, ...Stop[]];
    /** The colour of the words: black, unless white is easier to read on the whole card. */
    ink?: 'WhiteBase';
    /** Offered in Arabic alone. Links open it in both languages. */
    isArabic?: boolean;
  };
  answers: ScaleAnswers;
  /** Up to this total the store's review question comes right after the save. */
  reviewUpTo?: number;
}

/** The twelve measures that end with a result of their own, in the order in which they are offered. */
export const scales: readonly Scale[] = [
  {
    kind: 'love-language-test',
    test: 'love-language-test',
    screen: 'love-language-test',
    slug: 'love-language',
    name: 'loveLanguageMeasurement',
    exitType: 'love-language',
    count: 'love-language-Count',
    questions: 20,
    minutes: 3,
    icon: loveLanguageIcon,
    iconSize: 159,
    color: '#13C06D',
    lightColor: 'rgba(19, 192, 109, 0.09)',
    ground: ['#13C06D', '#ADDAE9'],
    ink: 'BlackBase',
    card: {
      isArabic: true,
      stops: [
        ['#13C06D', 0],
        ['#ADDAE9', 1],
      ],
    },
    answers: openAnswers('loveLang', 'love-lang'),
  },
  {
    kind: 'marriage-problem-solving-test',
    test: 'marriage-problem-solving-test',
    screen: 'marriage-problem-solving-test',
    slug: 'marriage-problem-solving',
    name: 'marriageProblemSolvingMeasurement',
    exitType: 'marriageProblemSolving',
    count: 'marriage-problem-solving-Count',
    questions: 24,
    minutes: 5,
    icon: marriageProblemSolvingIcon,
    iconSize: 134,
    color: '#E53068',
    lightColor: 'rgba(229, 48, 104, 0.09)',
    ground: ['#E53068', '#FF9559'],
    ink: 'WhiteBase',
    card: {
      isArabic: true,
      stops: [
        ['#E53068', 0],
        ['#FF9559', 1],
      ],
    },
    answers: openAnswers('marriageProblem', 'marriage-problem'),
  },
  {
    kind: 'marriage-readiness-test',
    test: 'marriage-readiness-test',
    screen: 'marriage-readiness-test',
    slug: 'marriage-readiness',
    name: 'marriageReadinessMeasurement',
    exitType: 'marriageReadiness',
    count: 'marriage-readiness-Count',
    questions: 25,
    minutes: 5,
    icon: marriageReadinessIcon,
    iconSize: 134,
    color: '#6349FA',
    lightColor: 'rgba(99, 73, 250, 0.09)',
    ground: ['#6349FA', '#ADDAE9'],
    ink: 'WhiteBase',
    card: {
      isArabic: true,
      stops: [
        ['#6349FA', 0],
        ['#ADDAE9', 1],
      ],
    },
    answers: openAnswers('marriageReadiness', 'marriage-readiness'),
  },
  {
    kind: 'meaning-of-life-test',
    test: 'meaning-of-life-test',
    screen: 'meaning-of-life-test',
    slug: 'meaning-of-life',
    name: 'molMeasurement',
    exitType: 'meaning-of-life-test',
    count: 'meaningOfLife-Count',
    questions: 39,
    minutes: 5,
    icon: molIcon,
    iconSize: 144,
    color: '#E53068',
    lightColor: 'rgba(229, 48, 104, 0.09)',
    ground: ['#E53068', 'rgba(229, 48, 104, 0.5)'],
    ink: 'WhiteBase',
    card: {
      isArabic: true,
      stops: [
        ['#E53068', 0],
        ['rgba(229, 48, 104, 0.5)', 1],
      ],
    },
    answers: factorAnswers('mol', 'mol'),
  },
  {
    kind: 'psychological-wellBeing-test',
    test: 'psychological-wellBeing-test',
    screen: 'psychological-wellBeing-test',
    slug: 'psychological-wellbeing',
    name: 'PsychologicalMeasurement',
    exitType: 'psychological-wellBeing-test',
    count: 'psychologicalWellBeing-Count',
    questions: 18,
    minutes: 3,
    icon: psychologicalWellbeingIcon,
    iconSize: 134,
    color: '#8080D0',
    lightColor: 'rgba(128, 128, 208, 0.09)',
    ground: ['#8080D0', 'rgba(128, 128, 208, 0.5)'],
    ink: 'BlackBase',
    card: {
      stops: [
        ['#8080D0', 0],
        ['rgba(128, 128, 208, 0.5)', 1],
      ],
    },
    answers: factorAnswers('psychological', 'psychological'),
  },
  {
    kind: 'npd-test',
    test: 'npd',
    screen: 'npd',
    slug: 'npd',
    name: 'npdMeasurement',
    exitType: 'npd',
    count: 'narcissistic-Count',
    questions: 16,
    minutes: 3,
    icon: npdIcon,
    iconSize: 159,
    color: '#2970FF',
    ground: ['#2970FF', '#92B0EB'],
    ink: 'WhiteBase',
    card: {
      stops: [
        ['#2970FF', 0],
        ['#92B0EB', 1],
      ],
    },
    answers: openAnswers('npd', 'npd'),
  },
  {
    kind: 'phq-test',
    test: 'PHQ',
    screen: 'myPHQ',
    slug: 'phq',
    name: 'depressionMeasurement',
    exitType: 'PHQ',
    count: 'phq-Count',
    questions: 9,
    minutes: 3,
    icon: PHQIcon,
    iconSize: 138,
    color: '#6349FA',
    ground: ['#6349FA', '#8080D0'],
    ink: 'WhiteBase',
    card: {
      ink: 'WhiteBase',
      stops: [
        ['#6349FA', 0.52],
        ['#664FF5', 0.64],
        ['#6F60E8', 0.8],
        ['#7E7DD2', 0.98],
        ['#8080D0', 1],
      ],
    },
    answers: namedAnswers(
      'QuestionnaireInterpretation',
      'set-user-Questionnaire-interpretation-',
      'reset-Questionnaire-interpretation-data',
    ),
    reviewUpTo: 14,
  },
  {
    kind: 'shyness-scale-test',
    test: 'shyness',
    screen: 'shyness',
    slug: 'shyness',
    name: 'shynessScale',
    exitType: 'shyness',
    count: 'shyness-Count',
    questions: 14,
    minutes: 3,
    icon: shynessIcon,
    iconSize: 134,
    color: '#006837',
    ground: ['#0B9A56', '#13C06D'],
    ink: 'BlackBase',
    card: {
      ink: 'WhiteBase',
      stops: [
        ['#006837', 0],
        ['#07874A', 0.25],
        ['#0DA65D', 0.56],
        ['#12B969', 0.82],
        ['#13C06D', 1],
      ],
    },
    answers: openAnswers('shynessScale', 'shyness'),
  },
  {
    kind: 'gad-test',
    test: 'GAD',
    screen: 'myGAD',
    slug: 'gad',
    name: 'anxietyMeasurement',
    exitType: 'GAD',
    count: 'gad-Count',
    questions: 7,
    minutes: 3,
    icon: GADIcon,
    iconSize: 138,
    color: '#EA7B86',
    ground: ['#EA7B86', '#F1CFD2'],
    ink: 'BlackBase',
    card: {
      stops: [
        ['#EA7B86', 0],
        ['#F1CFD2', 1],
      ],
    },
    answers: namedAnswers(
      'GeneralizedAnxietyDisorderAssessment',
      'set-user-GeneralizedAnxiety-Disorder-Assessment-',
      'reset-GeneralizedAnxiety-Disorder-data',
    ),
    reviewUpTo: 15,
  },
  {
    kind: 'ocd-test',
    test: 'Y_BOCS',
    screen: 'myY_BOCS',
    slug: 'OCD',
    name: 'ObsessiveCompulsiveDisorder',
    exitType: 'OCD',
    count: 'ocd-Count',
    questions: 10,
    minutes: 5,
    icon: Y_BOCS,
    iconSize: 138,
    color: '#00B0C5',
    ground: ['#13B5CA', '#86D3E3'],
    ink: 'BlackBase',
    card: {
      stops: [
        ['#00B0C5', 0],
        ['#9CD8E7', 1],
      ],
    },
    answers: namedAnswers('Y_BOCS_Assessment', 'set-Y-BOCS-', 'reset-Y-BOCS-data'),
    reviewUpTo: 7,
  },
  {
    kind: 'burnout-test',
    test: 'burnout',
    screen: 'burnout',
    slug: 'burnout',
    name: 'burnoutAssessment',
    exitType: 'burnout',
    count: 'burnout-Count',
    questions: 33,
    minutes: 5,
    icon: burnoutIcon,
    iconSize: 144,
    color: '#FF7925',
    ground: ['#FF7925', '#FD9430'],
    ink: 'BlackBase',
    card: {
      stops: [
        ['#FF7925', 0],
        ['#FF8028', 0.25],
        ['#FD932F', 0.6],
        ['#FBB03B', 1],
      ],
    },
    answers: openAnswers('burnoutAssessment', 'burnout'),
  },
  {
    kind: 'selfEsteem-test',
    test: 'SelfEsteem',
    screen: 'mySelfEsteem',
    slug: 'SelfEsteem',
    name: 'SelfEsteem',
    exitType: 'selfEsteem',
    count: 'selfEsteem-Count',
    questions: 10,
    minutes: 5,
    icon: selfEsteem,
    iconSize: 138,
    color: '#FCB404',
    ground: ['#FCB404', '#FCED20'],
    ink: 'BlackBase',
    card: {
      stops: [
        ['#FCB404', 0],
        ['#FCBB07', 0.24],
        ['#FCCE11', 0.58],
        ['#FCED20', 1],
      ],
    },
    answers: namedAnswers('selfEsteemAssessment', 'set-userSelfEsteem-', 'reset-userSelfEsteem-data'),
    reviewUpTo: 14,
  },
];

/** By one of its names, which may come from a link or from the server: nothing for a measure that the app doesn't know. */
export const findScale = (by: 'kind' | 'test' | 'screen' | 'slug', name: string | undefined) =>
  scales.find((scale) => scale[by] === name);
