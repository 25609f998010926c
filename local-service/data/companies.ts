/*
 * Sets up companies and organizations, together with the codes that tie patients to them. The
 * helpers company and organization turn a few words into a full record, whose id and picture are
 * derived from the name or key. familyCodes finds its company by deriving the id again from the
 * name, so the name has to be spelled the same in both places.
 */
import { picture } from '../pictures/picture';
import { defineData, idOf, text } from '../records';
import { personId } from './people';

/**
 * The optional extras of company(). A company that gives neither takes no requests for
 * verification codes and has an empty plan.
 */
interface Company {
  /** Employees can prove that they work there by their work e-mail. */
  byEmail?: boolean;
  /** Some plans only pay for sessions of this length. */
  minutes?: number;
}

/** A company's code: the first word of its name and 24, such as "NAKHLA24". */
export const companyCode = (name: string) => `${name.split(' ')[0]!.toUpperCase()}24`;

/**
 * The id comes from the name, so renaming a company changes it. The key of the picture keeps only
 * unaccented Latin letters, digits and underscores: "Sahab Air" becomes "SahabAir", while a name
 * wholly in Arabic leaves nothing and falls back to "company". Without ar the record has no nameV2
 * at all. Without minutes the plan is an empty object and not missing, so fields of planId can be
 * read in either case.
 */
function company(name: string, ar?: string, { byEmail = false, minutes }: Company = {}) {
  const { file, blurHash } = picture('square', name.replace(/\W/g, '') || 'company');
  return {
    _id: idOf('company', name),
    id: idOf('company', name),
    name,
    ...(ar && { nameV2: text(ar, name) }),
    logo: file,
    imageBlurhash: blurHash,
    supportVerificationCodesRequests: byEmail,
    planId: minutes ? { acceptedDuration: { _id: idOf('duration', minutes), duration: minutes } } : {},
  };
}

/**
 * The key does three jobs: it makes the id, chooses the picture and begins the domain name. It
 * must therefore be unique, and written in characters that a host name allows.
 */
function organization(key: string, ar: string, en: string) {
  const { file, blurHash } = picture('square', key);
  return {
    _id: idOf('organization', key),
    name: text(ar, en),
    domainName: `${key}.example.com`,
    imageUrl: file,
    imageBlurhash: blurHash,
  };
}

/**
 * The mailed set is created inside this function, so each run starts with an empty one and codes
 * sent earlier are not carried over. In familyCodes the employee's own code and one more are used,
 * and two are still free. A used code need not name its patient, as the second one shows.
 */
export default defineData(() => ({
  companies: [
    company('Nakhla Foods', 'نخلة للأغذية', { byEmail: true, minutes: 30 }),
    company('Rimal Software', 'رمال للبرمجيات', { byEmail: true, minutes: 30 }),
    company('Sahab Air', 'سحاب للطيران'),
    company('Paper Boat Publishing', 'قارب الورق للنشر', { byEmail: true }),
    company('Quiet Hill Studios', 'استوديوهات التل الهادئ'),
    company('Copper Door Interiors', 'الباب النحاسي للتصميم الداخلي', { byEmail: true }),
    company('Green Well Farms', 'مزارع البئر الخضراء'),
    company('Morning Loaf Bakeries', 'مخابز رغيف الصباح', { byEmail: true }),
    company('Seven Steps Schools', 'مدارس الخطوات السبع', { byEmail: true }),
    company('Clay House Builders', 'بيت الطين للمقاولات'),
    company('Warm Lamp Electric', 'المصباح الدافئ للكهرباء'),
    company('Tall Reed Paper', 'القصب العالي للورق', { byEmail: true }),
    company('Moon Harbour Travel', 'مرفأ القمر للسفر'),
    company('Olive Thread Textiles', 'خيط الزيتون للمنسوجات', { byEmail: true }),
    company('River Stone Cement', 'حجر الوادي للأسمنت'),
    company('White Tent Events', 'الخيمة البيضاء للفعاليات', { byEmail: true }),
    company('Open Window Design', 'النافذة المفتوحة للتصميم'),
    company('Desert Lantern Media', 'فانوس الصحراء للإعلام', { byEmail: true }),
    company('Long Road Couriers', 'الطريق الطويل للتوصيل'),
    company('Blue Kettle Coffee', 'الإبريق الأزرق للقهوة'),
    company('First Rain Insurance Brokers', 'المطر الأول لوساطة التأمين', { byEmail: true }),
    company(
      'Harbour and Hinterland Engineering, Maintenance and Operations Company',
      'شركة المرفأ والبادية للأعمال الهندسية والصيانة والتشغيل المحدودة',
      { byEmail: true },
    ),
    company('zaytoun labs', 'مختبرات زيتون', { byEmail: true }),
    company('Little Anchor Toys', 'المرساة الصغيرة للألعاب'),
    company('ركن الحكاية'),
  ],
  organizations: [
    organization('waha', 'جامعة الواحة', 'Waha University'),
    organization('health', 'تجمع صحي', 'Health cluster'),
    organization('teachers', 'جمعية المعلمين', 'Teachers’ association'),
    organization('nurses', 'رابطة التمريض', 'Nurses’ league'),
    organization('polytechnic', 'كلية المهارات التقنية', 'Technical skills college'),
    organization('library', 'مكتبة المدينة', 'City library'),
    organization('museum', 'متحف البادية', 'Desert museum'),
    organization('volunteers', 'جمعية أيادٍ للتطوع', 'Helping Hands volunteers'),
    organization('engineers', 'ملتقى المهندسين', 'Engineers’ forum'),
    organization('port', 'إدارة المرفأ', 'Harbour administration'),
    organization('sports', 'اتحاد رياضات المشي', 'Walking sports federation'),
    organization(
      'research',
      'المركز الوطني لأبحاث المياه والزراعة والبيئة الصحراوية',
      'National Centre for Research on Water, Farming and the Desert Environment',
    ),
  ],
  /** Codes that were sent, with the patient who asked and the company or organization. Each works once. */
  mailed: new Set<string>(),
  /** An employee's own code and those for the family. */
  familyCodes: [
    {
      company: idOf('company', 'Nakhla Foods'),
      employee: personId('employee'),
      codes: [
        { verificationCode: 'NAK-4821', used: true, isEmployee: true, patient: personId('employee') },
        { verificationCode: 'NAK-4822', used: true },
        { verificationCode: 'NAK-4823', used: false },
        { verificationCode: 'NAK-4824', used: false },
      ],
    },
  ],
}));
