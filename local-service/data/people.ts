/*
 * Describes the people who can be signed in and expands each into a full patient record. The table
 * holds only what sets a person apart; patientOf adds the shared defaults and lets the values of
 * the table win. The keys of the table serve as names: ids are derived from them, and they form
 * the type that callers use to ask for somebody.
 */
import { idOf } from '../records';
import type { Patient } from './server';

const DAY = 86_400_000;

type Person = {
  /** The description that `npm start` prints. */
  about: string;
  name: string;
  mobile: string;
  /**
   * Digits without the plus sign. If it is left out, patientOf and peopleTable each fill in '966'
   * on their own, so a new default has to be set in both.
   */
  countryCode?: string;
  country?: string;
  /** Days since they signed up. */
  since: number;
  gender: 'male' | 'female';
  /**
   * Day, month, year. The year has to stand last with four digits, because the patient profiles
   * read it from the end.
   */
  date_of_birth: string;
  /**
   * Fields of the patient record that replace the defaults. Their names are not checked by the
   * compiler, so a misspelt one is added beside the default instead of replacing it.
   */
  more?: Record<string, unknown>;
};

/**
 * Keeps the age steady as the years pass: in 2030, an age of 16 gives 02/01/2014. The birthday is
 * 2 January, so on the first day of a year the person is still one year younger.
 */
const birthdayOf = (age: number) => `02/01/${new Date().getFullYear() - age}`;

/**
 * The order counts, since the position goes into uniqueID; new people go at the end. `satisfies`
 * checks each entry but keeps the exact keys, from which PersonName is made.
 */
const people = {
  running: {
    about: 'has a session running, and a long history',
    name: 'نورة القحطاني',
    mobile: '512345678',
    since: 64,
    gender: 'female',
    date_of_birth: '14/03/1994',
    more: { uniqueID: '204815', firstPaidAppointment: idOf('appointment', 'first paid') },
  },
  later: {
    about: 'has a session later today, and a treatment plan on offer',
    name: 'سلطان الدوسري',
    mobile: '501000002',
    since: 90,
    gender: 'male',
    date_of_birth: '21/09/1988',
    more: { firstPaidAppointment: idOf('appointment', 'a week ago') },
  },
  fresh: {
    about: 'is new here and has a code for the first session',
    name: 'جود الزهراني',
    mobile: '501000003',
    since: 0,
    gender: 'female',
    date_of_birth: '30/06/2000',
    more: {
      viewedGuidingTips: false,
      isMoodOnboardingShown: false,
      hasBasicPatientProfileData: false,
      hasGeneralApprovalAck: false,
      hasRightsApprovalAck: false,
      firstTimePromo: 'WELCOME20',
      promocodeExtraData: {
        promocodeEndDate: new Date(Date.now() + 2 * DAY).toISOString(),
        amount: 20,
        durationText: { ar: 'يومين', en: 'two days' },
      },
    },
  },
  member: {
    about: 'is a Plus member',
    name: 'لمى الحربي',
    mobile: '501000004',
    since: 200,
    gender: 'female',
    date_of_birth: '11/11/1991',
    more: { firstPaidAppointment: idOf('appointment', 'for a member') },
  },
  formerMember: {
    about:
      'was a Plus member until last week, has a support group that meets now, and was reported in the community',
    name: 'ماجد الشهري',
    mobile: '501000005',
    since: 410,
    gender: 'male',
    date_of_birth: '05/02/1985',
    more: { firstPaidAppointment: idOf('appointment', 'as a member') },
  },
  employee: {
    about: 'works for a company that pays, has codes for the family, and no profile yet',
    name: 'هند العتيبي',
    mobile: '501000006',
    since: 130,
    gender: 'female',
    date_of_birth: '19/04/1990',
    more: {
      company: idOf('company', 'Nakhla Foods'),
      halvioBusinessVerified: true,
      familyCodesMaster: true,
      hasBasicPatientProfileData: false,
    },
  },
  minor: {
    about: 'is 16, and has no guardian here yet',
    name: 'ياسر المطيري',
    mobile: '501000007',
    since: 3,
    gender: 'male',
    date_of_birth: birthdayOf(16),
    more: { hasGeneralApprovalAck: false, hasRightsApprovalAck: false },
  },
  family: {
    about: 'books for a cousin of 16, who has no guardian here',
    name: 'أمل الغامدي',
    mobile: '501000008',
    since: 75,
    gender: 'female',
    date_of_birth: '27/08/1986',
  },
  waiting: {
    about: 'has to decide: a held session, another consultant, an instant session nobody took',
    name: 'فيصل العنزي',
    mobile: '501000009',
    since: 55,
    gender: 'male',
    date_of_birth: '16/12/1993',
    more: { firstPaidAppointment: idOf('appointment', 'before all this') },
  },
  friend: {
    about: 'lives in the Emirates, can receive gifts, has a reassurance session, and joined twelve programs',
    name: 'مريم المنصوري',
    mobile: '501234567',
    countryCode: '971',
    country: 'AE',
    since: 33,
    gender: 'female',
    date_of_birth: '08/05/1995',
  },
  insured: {
    about: 'has an insured session that the insurer has to approve, and two policies, one of them expired',
    name: 'عبير السبيعي',
    mobile: '501000010',
    since: 40,
    gender: 'female',
    date_of_birth: '17/07/1990',
    more: { nationalId: '1087654321', nationalIdVerified: true, isYaqeenVerified: true },
  },
  twoMemberships: {
    about: 'has two insurance memberships, and no policy here yet',
    name: 'خالد الرشيد',
    mobile: '501000011',
    since: 12,
    gender: 'male',
    date_of_birth: '03/10/1987',
    more: { nationalId: '2000000002', nationalIdVerified: true, isYaqeenVerified: true },
  },
  associate: {
    about: 'belongs to a university that has prices of its own',
    name: 'رهف العمري',
    mobile: '501000012',
    since: 20,
    gender: 'female',
    date_of_birth: '22/02/2002',
    more: { organization: idOf('organization', 'waha') },
  },
} satisfies Record<string, Person>;

export type PersonName = keyof typeof people;

/** The id of one of these people. The first one is signed in if a test names nobody. */
export const personId = (name: PersonName) => (name === 'running' ? idOf('patient') : idOf('patient', name));

/**
 * Looks at own keys only, so that inherited names such as 'toString' are not taken for people.
 */
export const isPerson = (name: string): name is PersonName => Object.hasOwn(people, name);

/**
 * For 'later', at position 1, this gives the uniqueID '204901' and a sign-up 90 days ago.
 * 'running' would get '204900', but its `more` sets another.
 */
function patientOf(name: PersonName, at: number): Patient {
  // The annotation as Person allows reading optional fields that some entries lack. `about`,
  // `since` and `more` are taken out here so that they do not end up as fields of the record.
  const { about: _about, since, more, countryCode = '966', country = 'SA', ...person }: Person = people[name];
  // Later spreads win: first the defaults, then the person, then `more`. Moving a default below
  // them would undo exceptions such as the missing approvals of 'fresh'.
  return {
    id: personId(name),
    uniqueID: String(204_900 + at),
    countryCode,
    country,
    email: `${name === 'running' ? 'noura' : name.toLowerCase()}@example.com`,
    created_at: Date.now() - since * DAY,
    nationalIdVerified: false,
    isYaqeenVerified: false,
    communicationChannel: ['WHATSAPP'],
    joinedMaiList: true,
    hasGeneralApprovalAck: true,
    hasRightsApprovalAck: true,
    hasBasicPatientProfileData: true,
    hasAdditionalPatientProfileData: false,
    answeredPatientSurvey: false,
    viewedGuidingTips: true,
    isMoodOnboardingShown: true,
    isMoodReminderEnabled: false,
    shareMoodsWithConsultant: true,
    ...person,
    ...more,
  };
}

const names = Object.keys(people) as PersonName[];

/**
 * Makes new records on each call, with created_at counted from the present moment. Objects nested
 * in `more` are shared between calls, so they should not be changed in place.
 */
export const patients = () => names.map(patientOf);

/** One line for everybody who can be signed in. */
export const peopleTable = () =>
  names.map((name) => {
    const { mobile, about, countryCode = '966' }: Person = people[name];
    return `+${countryCode} ${mobile}   ${about}`;
  });
