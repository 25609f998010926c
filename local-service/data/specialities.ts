/*
 * Holds the fixed catalogue of professions, qualifications and topics, with names in Arabic and
 * English. Two keys tie the lists together: a qualification points to its profession by `typeId`,
 * and qualifications, topics and main categories meet in the same `Field` values. The lists are
 * built once, when the module loads. Some ids are written out and the others are derived from
 * English words, so editing such a word changes the id.
 */
import { idOf, text, type Text } from '../records';

/** The two types that the app knows by their ids. */
export const DOCTOR = '60ce7322e943d711fe0964bf';
export const SOCIAL_WORKER = '60ce7322e943d711fe0964c1';
/**
 * This id and the two below derive from the words given here and not from the displayed names. The
 * names can be reworded freely, but a change to these words would break whatever has stored the
 * old id.
 */
export const PSYCHOLOGIST = idOf('consultant type', 'psychologist');
export const PSYCHOTHERAPIST = idOf('consultant type', 'psychotherapist');
export const FAMILY_COUNSELLOR = idOf('consultant type', 'family counsellor');

/**
 * `forWoman` is a plain Arabic string beside the two-language name, because the Arabic title
 * changes with gender while the English one serves for both.
 */
export const types = [
  { _id: DOCTOR, name: text('طبيب', 'doctor'), forWoman: 'طبيبة' },
  { _id: SOCIAL_WORKER, name: text('أخصائي اجتماعي', 'social worker'), forWoman: 'أخصائية اجتماعية' },
  { _id: PSYCHOLOGIST, name: text('أخصائي نفسي', 'psychologist'), forWoman: 'أخصائية نفسية' },
  { _id: PSYCHOTHERAPIST, name: text('معالج نفسي', 'psychotherapist'), forWoman: 'معالجة نفسية' },
  { _id: FAMILY_COUNSELLOR, name: text('مستشار أسري', 'family counsellor'), forWoman: 'مستشارة أسرية' },
];

/**
 * The link between what people need and who can help. A new value needs an entry in
 * `mainCategories`, at least one topic and a qualification that lists it; otherwise one side of
 * the link stays empty.
 */
export type Field = 'mind' | 'family' | 'children' | 'growth' | 'body';

/**
 * `typeId` has to be the `_id` of an entry in `types`. The compiler sees only a string and won't
 * notice a wrong one. `fields` may hold several values: parenting counselling counts for both
 * children and family.
 */
type SubType = { typeId: string; fields: Field[]; name: Text; description?: Text };

/** Qualifications, with the fields in which people who have them work. */
const SUB_TYPES: SubType[] = [
  {
    typeId: DOCTOR,
    fields: ['mind'],
    name: text('طب نفسي للبالغين', 'Adult psychiatry'),
    description: text(
      'تشخيص الاضطرابات النفسية لدى البالغين وعلاجها، بالحوار وبالدواء حين تستدعي الحالة.',
      'Finds and treats mental disorders in adults, by talking and, where it helps, with medicine.',
    ),
  },
  {
    typeId: DOCTOR,
    fields: ['children'],
    name: text('طب نفس الأطفال والمراهقين', 'Child and adolescent psychiatry'),
    description: text(
      'متابعة نمو الطفل وسلوكه ومزاجه مع الأسرة والمدرسة.',
      'Follows how a child grows, behaves and feels, together with the family and the school.',
    ),
  },
  { typeId: DOCTOR, fields: ['body'], name: text('طب الأسرة', 'Family medicine') },
  {
    typeId: PSYCHOLOGIST,
    fields: ['mind'],
    name: text('علم النفس الإكلينيكي', 'Clinical psychology'),
    description: text(
      'تقييم نفسي بمقاييس معتمدة، وعلاج يقوم على ما أثبتت الدراسات نفعه. لا يشمل وصف الأدوية.',
      'Assesses with recognised scales and treats with methods that studies support. Does not prescribe medicine.',
    ),
  },
  {
    typeId: PSYCHOLOGIST,
    fields: ['growth', 'mind'],
    name: text('الإرشاد النفسي', 'Counselling psychology'),
  },
  {
    typeId: PSYCHOTHERAPIST,
    fields: ['mind'],
    name: text('العلاج المعرفي السلوكي', 'Cognitive behavioural therapy'),
    description: text(
      'يربط بين ما نفكّر فيه وما نشعر به وما نفعله، ويدرّبك على تغيير ما يتعبك منها خطوة بعد خطوة.',
      'Links what we think, feel and do, and trains you to change what weighs on you, a step at a time.',
    ),
  },
  { typeId: PSYCHOTHERAPIST, fields: ['mind', 'growth'], name: text('علاج الصدمات', 'Trauma therapy') },
  { typeId: FAMILY_COUNSELLOR, fields: ['family'], name: text('الإرشاد الزوجي', 'Couples counselling') },
  {
    typeId: FAMILY_COUNSELLOR,
    fields: ['children', 'family'],
    name: text('الإرشاد التربوي', 'Parenting counselling'),
  },
  {
    typeId: SOCIAL_WORKER,
    fields: ['family', 'growth'],
    name: text('الخدمة الاجتماعية الطبية', 'Medical social work'),
  },
];

/**
 * The English name is the source of the id, so it must be unique among the qualifications, even
 * across professions. Correcting the Arabic name or the description leaves the id as it was;
 * correcting the English name doesn't.
 */
export const subTypes = SUB_TYPES.map((subType) => ({ _id: idOf('sub-type', subType.name.en), ...subType }));

/**
 * The ids are written out, so both names can be reworded here without changing the id. They follow
 * no steady sequence: a new row needs an id of its own, not the previous one plus one. The rows
 * carry no field, as they all become 'growth'.
 */
const SELF_DEVELOPMENT: [id: string, ar: string, en: string][] = [
  ['60ce73211eb9811205c54686', 'الثقة بالنفس', 'Self-confidence'],
  ['60ce73211eb9811205c54687', 'تنظيم الوقت', 'Managing time'],
  ['60ce7321e943d711fe0964af', 'إدارة الغضب', 'Managing anger'],
  ['60ce7321e943d711fe0964b2', 'ضغوط العمل', 'Stress at work'],
  ['60ce7321e943d711fe0964b3', 'مهارات التواصل', 'Communication skills'],
  ['60ce7321e943d711fe0964b4', 'اتخاذ القرار', 'Making decisions'],
  ['60ce73211eb9811205c5468d', 'التوازن بين العمل والحياة', 'Balance of work and life'],
  ['60ce7321e943d711fe0964b6', 'تحقيق الأهداف', 'Reaching goals'],
  ['60ce73211eb9811205c5468e', 'العادات اليومية', 'Daily habits'],
  ['60ce73211eb9811205c5468f', 'تقدير الذات', 'Self-worth'],
  ['60ce73211eb9811205c54690', 'وضع الحدود', 'Setting boundaries'],
  ['60ce73211eb9811205c54691', 'التسويف', 'Procrastination'],
  ['60ce73211eb9811205c54692', 'التوجيه المهني', 'Career guidance'],
  ['60ce73211eb9811205c54671', 'جودة النوم', 'Better sleep'],
];

/**
 * The English name also makes the id, so two rows can't share one, even in different fields:
 * 'Anxiety' and 'Social anxiety' are distinct, a second 'Anxiety' would not be. Topics of 'growth'
 * come from the list above instead.
 */
const OTHERS: [field: Field, ar: string, en: string][] = [
  ['mind', 'القلق', 'Anxiety'],
  ['mind', 'الاكتئاب', 'Depression'],
  ['mind', 'نوبات الهلع', 'Panic attacks'],
  ['mind', 'الوسواس القهري', 'OCD'],
  ['mind', 'الرهاب الاجتماعي', 'Social anxiety'],
  ['mind', 'آثار الصدمات', 'Trauma'],
  ['mind', 'الحزن والفقد', 'Grief and loss'],
  ['mind', 'تقلبات المزاج', 'Mood swings'],
  ['mind', 'اضطرابات الأكل', 'Eating disorders'],
  ['mind', 'الأرق', 'Sleeplessness'],
  ['mind', 'التعافي من الإدمان', 'Recovery from addiction'],
  ['mind', 'فرط الحركة وتشتت الانتباه', 'ADHD'],
  ['family', 'الخلافات الزوجية', 'Conflicts in marriage'],
  ['family', 'الاستعداد للزواج', 'Preparing for marriage'],
  ['family', 'الانفصال والطلاق', 'Separation and divorce'],
  ['family', 'العلاقة مع الأهل', 'Relations with parents'],
  ['family', 'اكتئاب ما بعد الولادة', 'Postnatal depression'],
  ['children', 'تربية الأطفال', 'Raising children'],
  ['children', 'سنوات المراهقة', 'Teenage years'],
  ['children', 'صعوبات التعلم', 'Learning difficulties'],
  ['children', 'طيف التوحد', 'Autism spectrum'],
  ['children', 'سلوك الأطفال', 'Children’s behaviour'],
  ['body', 'الصداع', 'Headache'],
  ['body', 'الإرهاق المستمر', 'Constant tiredness'],
  ['body', 'خفقان القلب', 'Palpitations'],
  ['body', 'آلام المعدة', 'Stomach pain'],
  ['body', 'آلام الظهر', 'Back pain'],
  ['body', 'نزلات البرد', 'Colds'],
];

/**
 * Both lists end in one shape, 28 topics from `OTHERS` followed by 14 for 'growth', so readers
 * needn't know which ids were derived. The cast keeps `field` a `Field`, where the bare literal
 * would widen to string.
 */
export const subCategories = [
  ...OTHERS.map(([field, ar, en]) => ({ _id: idOf('sub-category', en), field, name: text(ar, en) })),
  ...SELF_DEVELOPMENT.map(([_id, ar, en]) => ({ _id, field: 'growth' as Field, name: text(ar, en) })),
];

/**
 * The id depends on the field alone, so both names can change without touching it. `field` is
 * inferred as a plain string here, so the compiler doesn't catch a misspelt one, and its topics
 * would then find no category.
 */
export const mainCategories = [
  { field: 'mind', name: text('القلق والمزاج والنفس', 'Anxiety, mood and mind') },
  { field: 'family', name: text('الزواج والأسرة', 'Marriage and family') },
  { field: 'children', name: text('الأطفال والمراهقون', 'Children and teenagers') },
  { field: 'growth', name: text('تطوير الذات', 'Personal growth') },
  { field: 'body', name: text('أعراض جسدية', 'Physical complaints') },
].map((category) => ({ _id: idOf('main category', category.field), ...category }));
