/*
 * Lists the answers a patient can give about marital status and occupation. The `value` is stored
 * and sent, the `label` is only shown, in the patient's language.
 */
import { type LocalText } from '@/server/app-types';

type Option = { value: string; label: LocalText };

/**
 * Takes English before Arabic. Both are plain strings, so the compiler doesn't notice a swap.
 */
const option = (value: string, en: string, ar: string): Option => ({ value, label: { ar, en } });

/** The values are the insurers' own. */
export const maritalStatusOptions = [
  option('M', 'Married', 'متزوج'),
  option('U', 'Unmarried', 'غير متزوج'),
  option('D', 'Divorced', 'مطلق'),
  option('W', 'Widowed', 'أرمل'),
  option('L', 'Legally Separated', 'منفصل قانونياً'),
  option('UNK', 'Unknown', 'غير معروف'),
];

/**
 * Values are compared exactly: 'medical field' is recognised, 'Medical Field' isn't. 'unknown' is
 * an answer like the others and completes the form, unlike an empty value.
 */
export const jobOptions = [
  option('administration', 'Administration', 'الإدارة'),
  option('agriculture', 'Agriculture', 'الزراعة'),
  option('business', 'Business', 'الأعمال'),
  option('education', 'Education', 'التعليم'),
  option('housewife', 'Housewife', 'ربة منزل'),
  option('marine', 'Marine', 'البحرية'),
  option('medical field', 'Medical Field', 'المجال الطبي'),
  option('military', 'Military', 'الجيش'),
  option('skilled worker', 'Skilled Worker', 'عامل ماهر'),
  option('student', 'Student', 'طالب'),
  option('oil industries', 'Oil Industries', 'صناعات النفط'),
  option('unemployed', 'Unemployed', 'عاطل عن العمل'),
  option('others', 'Others', 'أخرى'),
  option('unknown', 'Unknown', 'غير معروف'),
];
