import { picture } from '../pictures/picture';
import { text } from '../records';

const DAY = 86_400_000;

/** The server's switches and texts, which turn features on. It is a function, so that a reset renews them. */
export const appSettings = () => ({
  enableGuestMode: true,
  allowedCountryCodes: ['966', '971', '965', '973', '974', '968', '962', '20', '212', '44', '1', '49'],
  enableFullStory: true,

  enableZiridu: true,
  enableInsurance: true,
  showGuaranteeBanner: true,
  dismissibleDurationLimit: 30,
  freeScheduledEnabled: true,
  allowGuidingConsultation: true,
  mainClinicsTitle: text('عياداتنا', 'Our clinics'),

  instantAppointmentsTypes: [
    { tag: 'generalPhysician', price: 160, oldPrice: 200, category: 'Medical' },
    { tag: 'PSYCHOLOGICAL-WITH-SPECIALIST', price: 220, oldPrice: 280, category: 'Psychological' },
    { tag: 'FAMILY-WITH-SPECIALIST', price: 240, oldPrice: 240, category: 'Family' },
    { tag: 'DOCTOR', price: 340, oldPrice: 400, category: 'Psychological' },
  ],
  instantAppointmentDuration: 30,
  generalAppointmentDuration: 15,
  instantCancelGracePeriodInMin: 60,

  enablePatientReferral: true,
  showReferralBanner: true,
  referralBannerText: text('ادعُ من تحب واحصل على 50 ريالًا', 'Invite someone you love and get 50 SAR'),
  sharedPromoCodeNewAccountCashBack: 25,
  sharedPromoCodeBookingCashBack: 50,

  enableOffer50PercentDiscount: true,
  offer50PercentDiscountTitle: text('جلسات بنصف السعر', 'Sessions at half price'),
  offer50PercentDiscountSubTitle: text(
    'مختصون معتمدون يستقبلونك هذا الأسبوع',
    'Licensed specialists with room for you this week',
  ),
  showHomeArticle: true,
  showFirstTimeGuideBanner: true,

  allowHalvioBusiness: true,
  halvioBusinessTitle: text('هل تعمل في شركة؟', 'Do you work for a company?'),
  halvioBusinessBody: text(
    'قد تكون جلساتك مغطاة من جهة عملك. تحقّق من ذلك في دقيقة.',
    'Your employer may already cover your sessions. Find out in a minute.',
  ),
  orgBannerImageUrl: {
    ar: picture('banner', 'organization').url,
    en: picture('banner', 'organization').url,
  },

  enableHalvioPlus: true,
  halvioPlusPercentage: 20,
  halvioPlusExpirationLabel: text('سنة كاملة', 'year'),
  halvioPlusPrice: { newPrice: 149, oldPrice: 299 },
  halvioPlusBanners: { ar: picture('banner', 'plus').file, en: picture('banner', 'plus').file },
  appWalletDepositExpirationMS: 90 * DAY,

  firstAppointmentPinnedMessageTitle: text('مرحبًا بك في جلستك الأولى', 'Welcome to your first session'),
  firstAppointmentPinnedMessageSubTitle: text(
    'رسائلك مشفّرة، ولا يقرؤها غيرك أنت ومختصك.',
    'Your messages are encrypted: only you and your specialist can read them.',
  ),

  showPatientSurvey: false,
  patientSurveyTitle: text('كيف كانت تجربتك معنا؟', 'How has it been with us so far?'),
  patientSurveyUrl: 'https://example.com/survey',

  forceUpdate: false,
  defectVersions: [] as string[],
  forceUpdateText: text(
    'يتوفر إصدار أحدث وأكثر استقرارًا. حدّث التطبيق للمتابعة.',
    'A newer and steadier version is ready. Update the app to continue.',
  ),
});

/** Flags of the remote configuration. */
export const remoteConfiguration = () => ({ guestMode: true, show_ins_banner: true });
