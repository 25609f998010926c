/*
 * Provides the insurance records: policies, insured services, symptoms and approvals. Policies and
 * approvals belong to a patient by id, and an approval names its insurer by the number that a
 * policy keeps as payerNphiesId. Expiry dates are counted from the moment the data is built, so
 * the same policies are current or expired whenever the program starts.
 */
import { defineData, idOf, text } from '../records';
import { personId } from './people';
import { PATIENT_ID } from './server';

/**
 * A patient can have several of these, so a search by patient alone may meet an expired one;
 * expiryDate has to be compared as well.
 */
export type Policy = {
  _id: string;
  patient: string;
  insuranceCompanyName: string;
  /** Milliseconds. */
  expiryDate: number;
  maritalStatus: string;
  occupation: string;
  insurancePlan: { memberCardId: string; payerNphiesId: string; patientShare: number };
};

/**
 * The sample approvals have no appointment, so code that reads one must cope with its absence.
 */
export type Approval = {
  _id: string;
  patient: string;
  /** The session that it is for. */
  appointment?: string;
  /**
   * Any string fits here; the samples use "approved", "need-additional-info" and "rejected".
   */
  status: string;
  transactionId: string;
  payerId: string;
};

const YEAR = 365 * 86_400_000;

/** Riyals for one session. */
export const MOST_PAID_BY_PATIENT = 75;

/**
 * The id comes from the code alone, so a new price or wording keeps it, while two services with
 * one code would share an id.
 */
const service = (code: string, price: number, ar: string, en: string) => ({
  _id: idOf('insured service', code),
  code,
  price,
  text: text(ar, en),
});

/**
 * ICD-10 codes. Each one is also the key of the symptom's id, so a code may appear only once.
 */
const symptoms: [code: string, ar: string, en: string][] = [
  ['F41.1', 'قلق مستمر', 'Lasting worry'],
  ['F41.0', 'نوبات هلع', 'Panic attacks'],
  ['F32.9', 'حزن وفقدان الاهتمام', 'Low mood and loss of interest'],
  ['G47.0', 'صعوبة في النوم', 'Trouble sleeping'],
  ['F43.2', 'ضغط بعد تغيّر في الحياة', 'Strain after a change in life'],
  ['F42.9', 'أفكار متكررة ومزعجة', 'Unwanted thoughts that return'],
  ['F90.0', 'تشتت الانتباه', 'Trouble keeping attention'],
  ['F50.9', 'مشكلات في الأكل', 'Trouble with eating'],
  ['R45.4', 'سرعة الانفعال', 'Irritability'],
  ['F40.1', 'خوف من المواقف الاجتماعية', 'Fear of being among people'],
  ['R53.8', 'إرهاق دائم', 'Constant tiredness'],
  ['Z63.0', 'خلافات زوجية', 'Trouble in the marriage'],
];

/**
 * Half a year ahead is 182.5 days, and a twelfth of a year back is about 30. The insured person
 * holds both a current and an expired policy. The approvals all belong to the main patient, even
 * the rejected one, whose payer is the insurer of the other person's policy.
 */
export default defineData(() => ({
  policies: [
    {
      _id: idOf('policy'),
      patient: PATIENT_ID,
      insuranceCompanyName: 'TAWUNIYA',
      expiryDate: Date.now() + YEAR / 2,
      maritalStatus: 'U',
      occupation: 'administration',
      insurancePlan: { memberCardId: '31048275', payerNphiesId: '7000911508', patientShare: 20 },
    },
    {
      _id: idOf('policy', 'of the insured'),
      patient: personId('insured'),
      insuranceCompanyName: 'Bupa Private Health Insurance & Care',
      expiryDate: Date.now() + YEAR / 3,
      maritalStatus: 'M',
      occupation: 'business',
      insurancePlan: { memberCardId: '40277193', payerNphiesId: '7001571327', patientShare: 15 },
    },
    {
      _id: idOf('policy', 'that has expired'),
      patient: personId('insured'),
      insuranceCompanyName: 'Al Rajhi Co. for Cooperative Insurance',
      expiryDate: Date.now() - YEAR / 12,
      maritalStatus: 'M',
      occupation: 'business',
      insurancePlan: { memberCardId: '22901654', payerNphiesId: '7001593321', patientShare: 20 },
    },
  ] as Policy[],
  services: [
    service('83600-10', 150, 'جلسة نفسية قصيرة', 'Short psychological session'),
    service('83600-20', 260, 'جلسة نفسية', 'Psychological session'),
    service('83600-30', 400, 'جلسة مع طبيب نفسي', 'Session with a psychiatrist'),
  ],
  symptoms: symptoms.map(([code, ar, en]) => ({ _id: idOf('symptom', code), code, name: text(ar, en) })),
  approvals: [
    ['approved', '90418273', '7000911508'],
    ['need-additional-info', '90432216', '7000911508'],
    ['rejected', '90397751', '7001571327'],
    // The app doesn't know this insurer.
    ['approved', '90355002', '7009999999'],
  ].map(([status = '', transactionId = '', payerId = '']): Approval => ({
    _id: idOf('approval', transactionId),
    patient: PATIENT_ID,
    status,
    transactionId,
    payerId,
  })),
}));
