import { type TestKind } from '@/foundation/store/types';
import { type LocalText } from '@/server/app-types';

/** What a patient says of the own result. Its name follows. */
export const shareMessages: Record<TestKind, LocalText> = {
  'burnout-test': {
    ar: 'أجريت مقياس الاحتراق الوظيفي في هالفيو، ونتيجتي:',
    en: 'I took the burnout assessment on Halvio. My result:',
  },
  'gad-test': {
    ar: 'أجريت مقياس القلق في هالفيو، ونتيجتي:',
    en: 'I took the anxiety assessment on Halvio. My result:',
  },
  'phq-test': {
    ar: 'أجريت مقياس الاكتئاب في هالفيو، ونتيجتي:',
    en: 'I took the depression assessment on Halvio. My result:',
  },
  'selfEsteem-test': {
    ar: 'أجريت مقياس تقدير الذات في هالفيو، ونتيجتي:',
    en: 'I took the self-esteem assessment on Halvio. My result:',
  },
  'ocd-test': {
    ar: 'أجريت مقياس الوسواس القهري في هالفيو، ونتيجتي:',
    en: 'I took the obsessive-compulsive assessment on Halvio. My result:',
  },
  'shyness-scale-test': {
    ar: 'أجريت مقياس الخجل في هالفيو، ونتيجتي:',
    en: 'I took the shyness assessment on Halvio. My result:',
  },
  'npd-test': {
    ar: 'أجريت مقياس الشخصية النرجسية في هالفيو، ونتيجتي:',
    en: 'I took the narcissistic personality assessment on Halvio. My result:',
  },
  'meaning-of-life-test': {
    ar: 'أجريت مقياس معنى الحياة في هالفيو. مقدار المعنى في حياتي:',
    en: 'I took the meaning of life assessment on Halvio. How much meaning I find:',
  },
  'psychological-wellBeing-test': {
    ar: 'أجريت مقياس الرفاه النفسي في هالفيو. رفاهي النفسي:',
    en: 'I took the psychological well-being assessment on Halvio. My well-being:',
  },
  'marriage-readiness-test': {
    ar: 'أجريت مقياس الاستعداد للزواج في هالفيو، ونتيجتي:',
    en: 'I took the marriage readiness assessment on Halvio. My result:',
  },
  'marriage-problem-solving-test': {
    ar: 'أجريت مقياس حل المشكلات الزوجية في هالفيو، ونتيجتي:',
    en: 'I took the marriage problem-solving assessment on Halvio. My result:',
  },
  'love-language-test': {
    ar: 'أجريت مقياس لغة الحب في هالفيو. لغتي هي:',
    en: 'I took the love language assessment on Halvio. My language:',
  },
};
