import { idOf, text, type Text } from '../records';
import {
  DOCTOR,
  FAMILY_COUNSELLOR,
  PSYCHOLOGIST,
  PSYCHOTHERAPIST,
  SOCIAL_WORKER,
  subCategories,
} from './specialities';

const icon = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="#ffffff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>`;

const icons = {
  cloud: icon(
    '<path d="M7 17.5a4 4 0 0 1-.4-8A5.5 5.5 0 0 1 17.3 11a3.3 3.3 0 0 1-.3 6.5Z"/><path d="M9 21h6"/>',
  ),
  hearts: icon(
    '<path d="M12 20s-7.5-4.4-7.5-10A4.2 4.2 0 0 1 12 7.4 4.2 4.2 0 0 1 19.5 10c0 5.6-7.5 10-7.5 10Z"/>',
  ),
  child: icon(
    '<circle cx="12" cy="6.5" r="3"/><path d="M6 21c0-5 2.4-8 6-8s6 3 6 8"/><path d="M4.5 13.5 8 15M19.5 13.5 16 15"/>',
  ),
  moon: icon('<path d="M19.5 14.5A8 8 0 0 1 9.5 4.5a8 8 0 1 0 10 10Z"/><path d="M16 4h3l-3 3.5h3"/>'),
  leaf: icon('<path d="M5 19C4 10 10 4.5 19.5 4.5 20 14 14 20 7.5 17.5"/><path d="M5 20c2-5 5-8 9-10"/>'),
  path: icon('<path d="M6 20c0-4 12-4 12-8S6 8 6 4"/><circle cx="18" cy="20" r="1.5"/>'),
  pulse: icon('<path d="M3 12.5h4l2.5-6 4.5 11 2.5-5H21"/>'),
};

type Clinic = {
  title: Text;
  description: Text;
  color: string;
  icon: keyof typeof icons;
  types: string[];
  /** The sub-categories by their English names. */
  treats: string[];
  /** The clinic's own prices of 30 minutes. */
  prices?: [low: number, high: number][];
  parts?: { title: Text; description: Text; treats: string[] }[];
};

const CLINICS: Clinic[] = [
  {
    title: text('عيادة القلق والمزاج', 'Anxiety and mood clinic'),
    description: text('حين يثقل القلق أو يطول الحزن', 'When worry weighs on you or sadness stays too long'),
    color: '#486DF6',
    icon: 'cloud',
    types: [DOCTOR, PSYCHOLOGIST, PSYCHOTHERAPIST],
    treats: [
      'Anxiety',
      'Depression',
      'Panic attacks',
      'Social anxiety',
      'Mood swings',
      'OCD',
      'Sleeplessness',
    ],
    parts: [
      {
        title: text('القلق ونوبات الهلع', 'Anxiety and panic'),
        description: text('تهدئة الجسد وفهم ما يثير الخوف', 'Calm the body and see what sets the fear off'),
        treats: ['Anxiety', 'Panic attacks', 'Social anxiety'],
      },
      {
        title: text('الاكتئاب وتقلبات المزاج', 'Depression and mood swings'),
        description: text(
          'استعادة الطاقة والاهتمام شيئًا فشيئًا',
          'Win energy and interest back, little by little',
        ),
        treats: ['Depression', 'Mood swings', 'Postnatal depression'],
      },
      {
        title: text('الوسواس القهري', 'Obsessive thoughts'),
        description: text(
          'التحرر من الأفكار والطقوس المتكررة',
          'Loosen the hold of thoughts and rituals that return',
        ),
        treats: ['OCD'],
      },
    ],
  },
  {
    title: text('عيادة الأسرة والزواج', 'Marriage and family clinic'),
    description: text('مساحة هادئة لحديث يصعب في البيت', 'A calm place for talks that are hard at home'),
    color: '#E0719A',
    icon: 'hearts',
    types: [FAMILY_COUNSELLOR, SOCIAL_WORKER],
    treats: [
      'Conflicts in marriage',
      'Preparing for marriage',
      'Separation and divorce',
      'Relations with parents',
    ],
    prices: [
      [100, 150],
      [150, 250],
    ],
  },
  {
    title: text('عيادة الطفل والمراهق', 'Child and teenager clinic'),
    description: text(
      'دعم للصغار، وإرشاد لمن يرعاهم',
      'Support for the young and guidance for those who care for them',
    ),
    color: '#F5A524',
    icon: 'child',
    types: [DOCTOR, PSYCHOLOGIST, FAMILY_COUNSELLOR],
    treats: [
      'Raising children',
      'Teenage years',
      'Learning difficulties',
      'Autism spectrum',
      'Children’s behaviour',
      'ADHD',
    ],
    parts: [
      {
        title: text('التعلم والانتباه', 'Learning and attention'),
        description: text('تقييم وخطة للبيت والمدرسة', 'An assessment, and a plan for home and school'),
        treats: ['Learning difficulties', 'ADHD', 'Autism spectrum'],
      },
      {
        title: text('السلوك والتربية', 'Behaviour and upbringing'),
        description: text('خطوات عملية للوالدين', 'Practical steps for parents'),
        treats: ['Raising children', 'Teenage years', 'Children’s behaviour'],
      },
    ],
  },
  {
    title: text('عيادة النوم', 'Sleep clinic'),
    description: text('لليالٍ أهدأ وصباحات أخف', 'For quieter nights and lighter mornings'),
    color: '#5B5FC7',
    icon: 'moon',
    types: [DOCTOR, PSYCHOTHERAPIST],
    treats: ['Sleeplessness', 'Better sleep'],
  },
  {
    title: text('عيادة الصدمات والفقد', 'Trauma and loss clinic'),
    description: text('بالسرعة التي تناسبك، ودون ضغط', 'At your own pace, without pressure'),
    color: '#0CA783',
    icon: 'leaf',
    types: [PSYCHOTHERAPIST, PSYCHOLOGIST],
    treats: ['Trauma', 'Grief and loss'],
  },
  {
    title: text('عيادة تطوير الذات', 'Personal growth clinic'),
    description: text('ثقة وعادات وأهداف تشبهك', 'Confidence, habits and goals that are your own'),
    color: '#2E90C9',
    icon: 'path',
    types: [PSYCHOLOGIST, SOCIAL_WORKER],
    treats: [
      'Self-confidence',
      'Managing time',
      'Setting boundaries',
      'Procrastination',
      'Reaching goals',
      'Self-worth',
    ],
  },
  {
    title: text('عيادة الطب العام', 'General medicine clinic'),
    description: text('حين يتكلم الجسد قبل النفس', 'When the body speaks before the mind does'),
    color: '#D9644A',
    icon: 'pulse',
    types: [DOCTOR],
    treats: ['Headache', 'Constant tiredness', 'Palpitations', 'Stomach pain', 'Back pain', 'Colds'],
  },
];

const CHIPS = ['#486DF6', '#0CA783', '#E0719A', '#F5A524', '#5B5FC7', '#D9644A'];

/** Fails at once if a name in this file is misspelt. */
function categoriesOf(names: string[]) {
  return names.map((name) => {
    const category = subCategories.find((candidate) => candidate.name.en === name);
    if (!category) throw new Error(`There is no sub-category "${name}".`);
    return category;
  });
}

const common = ({ title, description, treats }: Pick<Clinic, 'title' | 'description' | 'treats'>) => ({
  _id: idOf('clinic', title.en),
  title,
  description,
  subCategories: categoriesOf(treats).map(({ _id }) => _id),
  tags: categoriesOf(treats).map(({ name }, at) => ({
    color: CHIPS[at % CHIPS.length]!,
    subCategory: { name },
  })),
});

export const mainClinics = CLINICS.map((clinic) => ({
  ...common(clinic),
  color: clinic.color,
  svgIcon: icons[clinic.icon],
  consultantTypeIds: clinic.types,
  subClinicCount: clinic.parts?.length ?? 0,
  prices: clinic.prices?.map(([minPrice, maxPrice]) => ({ minPrice, maxPrice })),
}));

export const subClinics = CLINICS.flatMap((clinic, at) =>
  (clinic.parts ?? []).map((part) => ({
    ...common(part),
    color: clinic.color,
    svgIcon: icons[clinic.icon],
    consultantTypeIds: clinic.types,
    mainClinic: mainClinics[at]!,
  })),
);
