/*
 * Supplies the content of a home screen: an article, promotions, banners and ratings. Pictures
 * come from the picture helper by kind and name, and each stored id is derived from a fixed key,
 * so it doesn't depend on the place in the list. Some banners point at a course, a program, a
 * consultant or an event, whose ids are read from those data sets while this one is being built.
 * Promotions point at feelings instead, which are looked up by their English names.
 */
import { here } from '../addresses';
import { picture } from '../pictures/picture';
import { defineData, idOf, text, type Data } from '../records';
import consultantsData from './consultants';
import coursesData from './courses';
import eventsData from './events';
import programsData from './programs';
import { subCategories } from './specialities';

/** The feelings that a promotion's list is limited to. */
const feelings = (...names: string[]) => ({
  subcategories: subCategories.filter(({ name }) => names.includes(name.en)).map(({ _id }) => _id),
});

/**
 * The order number does three jobs: it gives the place, the id and the picture's name, so order 4
 * uses the picture "home4". Moving a banner to another number therefore also changes its id and
 * its picture, and two banners must not share a number. Gaps are allowed, as with 3 and 5. The
 * extra fields are spread last, so they add to the common ones and would replace any of the same
 * name.
 */
const banner = (order: number, type: string, ar: string, more: Record<string, unknown> = {}) => ({
  _id: idOf('banner', order),
  name: ar,
  type,
  order,
  active: true,
  image: picture('banner', `home${order}`).file,
  blurHash: picture('banner', `home${order}`).blurHash,
  ...more,
});

/**
 * Linked banners take the first course, program and consultant but the second event, so those
 * lists must be long enough, or reading the id throws. A feeling whose English name matches no
 * subcategory is dropped silently, which leaves a shorter query; renaming a subcategory has that
 * effect here. Two promotions share order 5, so order alone doesn't decide which of them comes
 * first. Ratings go back 9 days at a time, from 0 to 99 days, and since names repeat every four
 * and languages every two, each name keeps one language.
 */
export default defineData((data: Data) => ({
  articles: [
    {
      title: text('حين يطول الحزن', 'When sadness stays'),
      description: text(
        'كيف تفرّق بين يوم ثقيل وبين ما يحتاج إلى مساعدة، وما الخطوة الأولى.',
        'How to tell a heavy day from what needs help, and what the first step is.',
      ),
      button: text('اقرأ المقال', 'Read the article'),
      link: here('server/articles/sadness'),
      fontColor: '#0A1326',
      buttonBackgroundColor: '#486DF6',
      buttonFontColor: '#FFFFFF',
      image: picture('cover', 'article').file,
      home_article_blur_hash: picture('cover', 'article').blurHash,
    },
  ],
  promotions: [
    {
      _id: idOf('promotion', 'narcissism'),
      name: 'العلاقة مع النرجسي',
      type: 'narcissism-article',
      isActive: true,
      order: 4,
    },
    {
      _id: idOf('promotion', 'abroad'),
      name: 'بعيدًا عن الأهل',
      title: text('بعيدًا عن الأهل', 'Far from home'),
      subtitle: text('مختصون يفهمون الغربة', 'Specialists who know what living abroad is like'),
      query: feelings('Anxiety', 'Relations with parents'),
      image: { url: picture('banner', 'abroad').file, blurHash: picture('banner', 'abroad').blurHash },
      isOutsideKSA: true,
      isActive: true,
      order: 1,
    },
    {
      _id: idOf('promotion', 'sleep'),
      name: 'أسبوع النوم',
      title: text('أسبوع النوم الهادئ', 'A week of quiet sleep'),
      subtitle: text('جلسات مع مختصين في اضطرابات النوم', 'Sessions with specialists in sleep'),
      query: feelings('Sleeplessness', 'Better sleep'),
      image: { url: picture('banner', 'sleep').file, blurHash: picture('banner', 'sleep').blurHash },
      active: true,
      isActive: true,
      order: 3,
    },
    {
      // If the picture has no preview, the app draws this banner itself.
      _id: idOf('promotion', 'mothers'),
      name: 'بعد الولادة',
      title: text('بعد الولادة', 'After a birth'),
      subtitle: text('مختصات يصغين إليكِ في الأشهر الأولى', 'Someone to listen in the first months'),
      query: feelings('Postnatal depression', 'Anxiety'),
      image: { url: picture('banner', 'mothers').file },
      isActive: true,
      order: 5,
    },
    {
      _id: idOf('promotion', 'exams'),
      name: 'موسم الاختبارات',
      title: text('اختبارات بلا قلق', 'Exams without worry'),
      subtitle: text('دعم للطلاب وأهاليهم', 'Support for students and their parents'),
      query: feelings('Anxiety', 'Panic attacks', 'Teenage years'),
      image: { url: picture('banner', 'exams').file, blurHash: picture('banner', 'exams').blurHash },
      active: true,
      isActive: true,
      order: 5,
    },
  ],
  banners: [
    banner(0, 'first-time', 'أول مرة في هالفيو', { isStatic: true }),
    banner(1, 'test', 'اختبار القلق', { testType: 'gad-test' }),
    banner(2, 'support-group', 'مجموعات الدعم'),
    banner(4, 'instant-appointment', 'جلسة فورية'),
    banner(6, 'course', 'دورة هذا الشهر', { course: data(coursesData).courses[0]!._id }),
    banner(7, 'program', 'برنامج خطوة بخطوة', { program: data(programsData).programs[0]!._id }),
    banner(8, 'consultant-profile', 'تعرّف على مختصينا', {
      consultant: data(consultantsData).consultants[0]!._id,
    }),
    banner(9, 'url', 'هالفيو بلس', { halvioPlus: true }),
    banner(10, 'patient-referral', 'ادعُ من تحب'),
    banner(11, 'insurance', 'جلسات يغطيها التأمين'),
    banner(12, 'ziridu', 'تحاليل قريبة من منزلك'),
    banner(13, 'event', 'لقاء هذا الأسبوع', { event: data(eventsData).events[1]!._id }),
    banner(14, 'consultant-packages', 'باقات الجلسات'),
    banner(15, 'narcissism-relationship-assessment', 'هل شريكك نرجسي؟'),
    banner(16, 'url', 'مقال الأسبوع', { url: here('server/articles/week') }),
  ],
  rates: Array.from({ length: 12 }, (_, index) => ({
    patient: { name: ['سارة', 'خالد', 'ريم', 'فهد'][index % 4] },
    created_at: new Date(Date.now() - index * 9 * 86_400_000).toISOString(),
    details:
      index % 2
        ? 'بيئة العمل تغيّرت بعد أن صار الدعم النفسي متاحًا للجميع.'
        : 'Booking was easy, and my team finally talks about stress.',
  })),
}));
