type ValueOf<Table> = Table[keyof Table];

/** The kinds of item in the home banner carousel. */
export const BannersTypes = {
  PROMOTIONS: 'promotions',
  BANNERS: 'banners',
  NARCISSISM_RELATIONSHIP_ASSESSMENT: 'narcissism-relationship-assessment',
  NARCISSISM_ARTICLE: 'narcissism-article',
  HALVIO_PLUS: 'halvio-plus',
} as const;
export type BannersTypes = ValueOf<typeof BannersTypes>;

/** Where a tap on a banner leads. */
export const BannersNavigationType = {
  SupportGroup: 'support-group',
  Test: 'test',
  Program: 'program',
  Event: 'event',
  Course: 'course',
  ConsultantProfile: 'consultant-profile',
  NARCISSISM_RELATIONSHIP_ASSESSMENT: 'narcissism-relationship-assessment',
  NARCISSISM_ARTICLE: 'narcissism-article',
  URL: 'url',
  InstantAppointment: 'instant-appointment',
  PatientReferral: 'patient-referral',
  ConsultantPackadge: 'consultant-packages',
  Insurance: 'insurance',
  Ziridu: 'ziridu',
} as const;
export type BannersNavigationType = ValueOf<typeof BannersNavigationType>;

/** The place that a list of banners is asked for. */
export const ShowOn = { HomeScreen: 'home-screen', Community: 'community' } as const;
export type ShowOn = ValueOf<typeof ShowOn>;

export const TEST_TYPE = {
  SELF_ESTEEM_TEST: 'selfEsteem-test',
  PHQ_TEST: 'phq-test',
  OCD_TEST: 'ocd-test',
  GAD_TEST: 'gad-test',
  SHYNESS_SCALE_TEST: 'shyness-scale-test',
  BURNOUT_TEST: 'burnout-test',
  NRS_TEST: 'narcissistic-test',
  LIFE_MEANING_TEST: 'meaning-of-life-test',
  PSYCHOLOGICAL_WELLBEING_TEST: 'psychological-wellBeing-test',
} as const;
export type TEST_TYPE = ValueOf<typeof TEST_TYPE>;

export const DeleteAccountReasons = {
  TREATMENT_GOALS_ACHIEVED: 'TREATMENT_GOALS_ACHIEVED',
  CONSULTANT_NOT_REPLYING_TO_MESSAGES: 'CONSULTANT_NOT_REPLYING_TO_MESSAGES',
  CONSULTANT_NOT_SUITABLE: 'CONSULTANT_NOT_SUITABLE',
  DID_NOT_GAIN_BENEFITS: 'DID_NOT_GAIN_BENEFITS',
  SCHEDULE_BUSY: 'SCHEDULE_BUSY',
  CONSULTANT_NOT_HAVING_AVAILABLE_TIMES: 'CONSULTANT_NOT_HAVING_AVAILABLE_TIMES',
  APPOINTMENTS_NOT_MATCH: 'APPOINTMENTS_NOT_MATCH',
  DID_NOT_GAIN_NEEDED_SERVICE: 'DID_NOT_GAIN_NEEDED_SERVICE',
  DID_NOT_AFFORD_COSTS: 'DID_NOT_AFFORD_COSTS',
  OTHERS: 'OTHERS',
} as const;
export type DeleteAccountReasons = ValueOf<typeof DeleteAccountReasons>;

export const MedicalRecordRequestStatus = {
  PENDING: 'pending',
  ACCEPTED: 'accepted',
  REJECTED: 'rejected',
  IN_PROGRESS: 'in-progress',
} as const;
export type MedicalRecordRequestStatus = ValueOf<typeof MedicalRecordRequestStatus>;

export const MedicalTestStatus = { PENDING: 'pending', ACCEPTED: 'accepted' } as const;
export type MedicalTestStatus = ValueOf<typeof MedicalTestStatus>;

export const FavItemTypes = { consultant: 'consultant', program: 'program', events: 'event' } as const;
export type FavItemTypes = ValueOf<typeof FavItemTypes>;
