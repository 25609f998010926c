/*
 * Defines the laboratory tests and the packages that bundle them, with texts in Arabic and
 * English. Each test is made once as a constant, and packages refer to these same objects, so a
 * changed cost or text shows wherever the test is used. Package prices are not written down but
 * worked out from the tests when the module loads. The medical data builds its sample orders from
 * both exported lists and relies on their order.
 */
import { idOf, text, type Text } from '../records';

/**
 * The cost is what the test counts for in a package before the discount.
 */
type Test = { _id: string; name: Text; description: Text; originalCost: number };

/**
 * The English name is the key of the id. Correcting that name gives the test a new id, and two
 * tests with the same one would collide.
 */
const test = (name: Text, description: Text, originalCost: number): Test => ({
  _id: idOf('laboratory test', name.en),
  name,
  description,
  originalCost,
});

const BLOOD_COUNT = test(
  text('صورة الدم الكاملة', 'Complete blood count'),
  text(
    'تكشف فقر الدم والالتهابات، وكلاهما قد يسبب التعب وضعف التركيز.',
    'Shows anaemia and infections: both can make you tired and distracted.',
  ),
  60,
);
/**
 * Offered alone as well as in packages, so a new cost touches both: 10 more here makes each
 * package that holds it 8 dearer.
 */
const THYROID = test(
  text('وظائف الغدة الدرقية', 'Thyroid function'),
  text(
    'خمول الغدة أو نشاطها الزائد يغيّر المزاج والنوم والوزن.',
    'A slow or an overactive thyroid changes mood, sleep and weight.',
  ),
  140,
);
/**
 * Comes first among the single tests, which makes it the one with a finished result in the
 * half-done sample order.
 */
const VITAMIN_D = test(
  text('فيتامين د', 'Vitamin D'),
  text('يرتبط نقصه بانخفاض المزاج وآلام العضلات.', 'Too little of it goes with a low mood and sore muscles.'),
  110,
);
const VITAMIN_B12 = test(
  text('فيتامين ب12', 'Vitamin B12'),
  text('يحتاجه الجسم للأعصاب والذاكرة.', 'The body needs it for nerves and memory.'),
  90,
);
const IRON = test(
  text('مخزون الحديد', 'Ferritin'),
  text('يقيس ما لدى الجسم من حديد مخزون.', 'Measures how much iron the body has in store.'),
  70,
);
const SUGAR = test(
  text('السكر التراكمي', 'HbA1c'),
  text('متوسط سكر الدم في ثلاثة أشهر.', 'The average blood sugar of three months.'),
  65,
);
const LIVER = test(
  text('وظائف الكبد', 'Liver function'),
  text('يُطلب قبل بعض الأدوية وأثناء تناولها.', 'Asked for before and during some medicines.'),
  85,
);
const KIDNEY = test(
  text('وظائف الكلى', 'Kidney function'),
  text('يُطلب مع أدوية تثبيت المزاج.', 'Goes with medicines that steady the mood.'),
  75,
);
const FATS = test(
  text('دهون الدم', 'Blood lipids'),
  text('الكوليسترول والدهون الثلاثية.', 'Cholesterol and triglycerides.'),
  80,
);
const CORTISOL = test(
  text('الكورتيزول الصباحي', 'Morning cortisol'),
  text('هرمون التوتر، ويؤخذ بين السابعة والتاسعة صباحًا.', 'The stress hormone, taken between 7 and 9 a.m.'),
  130,
);
/**
 * Used by the mood medicine package alone, unlike the tests that several packages share.
 */
const LITHIUM = test(
  text('مستوى الليثيوم', 'Lithium level'),
  text('يضبط الطبيب الجرعة بحسبه.', 'The doctor sets the dose by it.'),
  120,
);

/**
 * Belongs to a package as a whole: one test that needs fasting is enough to give its package this
 * note. Cortisol and sugar, for instance, appear under both notes, so the choice is made by hand
 * for each package and isn't derived from the tests.
 */
const FASTING = text(
  'صم ثماني ساعات قبل التحليل، والماء مسموح.',
  'Eat nothing for eight hours before; water is fine.',
);
const ANY_TIME = text('لا يحتاج إلى صيام.', 'You can eat before it.');

/**
 * The id is for packages that must keep a fixed one; without it the id is derived from the English
 * name, so renaming such a package changes its id. The field days is published as turnaroundTime
 * and left out under its old name.
 */
type Package = { id?: string; name: Text; description: Text; notes: Text; days: number; tests: Test[] };

/**
 * The anxiety and depression packages must stay first and second, because the medical data picks
 * them by position. The price follows from the tests: anxiety costs 140 + 60 + 90 + 130 = 420,
 * less a fifth, so 336. As the costs are multiples of 5, the result is whole anyway, and rounding
 * just removes floating-point remainders.
 */
const PACKAGES: Package[] = [
  {
    id: '664c8282cd6eacc2df1ec047',
    name: text('باقة القلق', 'Anxiety package'),
    description: text('أسباب جسدية قد تشبه أعراضها القلق', 'Bodily causes that can feel like anxiety'),
    notes: ANY_TIME,
    days: 2,
    tests: [THYROID, BLOOD_COUNT, VITAMIN_B12, CORTISOL],
  },
  {
    id: '664c8282cd6eacc2df1ec046',
    name: text('باقة الاكتئاب', 'Depression package'),
    description: text('ما قد يخفض المزاج والطاقة', 'What can lower your mood and energy'),
    notes: ANY_TIME,
    days: 2,
    tests: [THYROID, VITAMIN_D, VITAMIN_B12, IRON],
  },
  {
    name: text('باقة النوم', 'Sleep package'),
    description: text('لمن يستيقظ متعبًا', 'For those who wake up tired'),
    notes: ANY_TIME,
    days: 2,
    tests: [IRON, THYROID, VITAMIN_D],
  },
  {
    name: text('باقة التركيز', 'Focus package'),
    description: text('حين يضعف الانتباه والذاكرة', 'When attention and memory slip'),
    notes: FASTING,
    days: 2,
    tests: [BLOOD_COUNT, VITAMIN_B12, SUGAR, IRON],
  },
  {
    name: text('متابعة أدوية المزاج', 'Mood medicine check'),
    description: text('يطلبها الطبيب كل ستة أشهر', 'Doctors ask for it twice a year'),
    notes: FASTING,
    days: 3,
    tests: [LIVER, KIDNEY, THYROID, LITHIUM],
  },
  {
    name: text('الفحص الشامل', 'Full check'),
    description: text('نظرة عامة على الصحة', 'An overall look at your health'),
    notes: FASTING,
    days: 3,
    tests: [BLOOD_COUNT, SUGAR, FATS, LIVER, KIDNEY, VITAMIN_D],
  },
  {
    name: text('باقة الفيتامينات', 'Vitamin package'),
    description: text('أكثر ما ينقص في منطقتنا', 'What most of us here lack'),
    notes: ANY_TIME,
    days: 1,
    tests: [VITAMIN_D, VITAMIN_B12],
  },
  {
    name: text('باقة المراهقين', 'Teenage package'),
    description: text('للنمو والطاقة بين 12 و18 سنة', 'Growth and energy from 12 to 18'),
    notes: ANY_TIME,
    days: 2,
    tests: [BLOOD_COUNT, IRON, VITAMIN_D],
  },
  {
    name: text('ما بعد الولادة', 'After childbirth'),
    description: text('للأمهات في السنة الأولى', 'For mothers in the first year'),
    notes: ANY_TIME,
    days: 2,
    tests: [BLOOD_COUNT, IRON, THYROID, VITAMIN_D],
  },
  {
    name: text('القلب والسكر', 'Heart and sugar'),
    description: text('لمن تجاوز الأربعين', 'For those over 40'),
    notes: FASTING,
    days: 1,
    tests: [SUGAR, FATS],
  },
  {
    name: text('باقة التوتر', 'Stress package'),
    description: text('أثر الضغط المستمر في الجسم', 'What lasting pressure does to the body'),
    notes: FASTING,
    days: 3,
    tests: [CORTISOL, SUGAR, THYROID],
  },
  {
    name: text('قبل بدء العلاج', 'Before treatment'),
    description: text('تحاليل يحتاجها الطبيب قبل وصف الدواء', 'What a doctor needs before prescribing'),
    notes: FASTING,
    days: 2,
    tests: [LIVER, KIDNEY, BLOOD_COUNT, THYROID],
  },
];

/** A package costs a fifth less than its tests. */
export const packages = PACKAGES.map(({ id, days, ...one }) => ({
  _id: id ?? idOf('laboratory package', one.name.en),
  ...one,
  turnaroundTime: days,
  price: Math.round(one.tests.reduce((sum, { originalCost }) => sum + originalCost, 0) * 0.8),
}));

/**
 * These are the same objects that the packages hold, so whoever adds a field for one order, such
 * as a result, must copy the test first.
 */
export const singleTests = [VITAMIN_D, THYROID];
