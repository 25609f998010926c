import { defineData, idOf } from '../records';
import { PATIENT_ID } from './server';

export type TestResult = { _id: string; patient: string; kind: string; total: number; createdAt: string };

const DAY = 86_400_000;
/** From the first to the last. The list of results has a second page. */
const past: [kind: string, totals: number[]][] = [
  ['gad-test', [14, 12, 12, 9, 7]],
  ['phq-test', [11, 10, 6]],
  ['selfEsteem-test', [18, 24]],
  ['burnout-test', [2.4]],
  ['ocd-test', [19, 13]],
  ['shyness-scale-test', [44]],
  ['narcissistic-test', [5]],
  ['meaning-of-life-test', [131, 168]],
  ['psychological-wellBeing-test', [58]],
  ['marriage-readiness-test', [92]],
  ['marriage-problem-solving-test', [55]],
  ['love-language-test', [2]],
];

export default defineData(() => ({
  results: past.flatMap(([kind, totals], scale) =>
    totals.map((total, at): TestResult => ({
      _id: idOf('test result', `${kind} ${at}`),
      patient: PATIENT_ID,
      kind,
      total,
      createdAt: new Date(Date.now() - (totals.length - at) * 21 * DAY - scale * DAY).toISOString(),
    })),
  ),
  /** The last answers, by patient and scale. */
  answers: new Map<string, Record<string, unknown>>(),
  takers: {
    'gad-Count': 18_420,
    'phq-Count': 15_307,
    'ocd-Count': 6_114,
    'selfEsteem-Count': 9_870,
    'burnout-Count': 7_265,
    'shyness-Count': 3_942,
    'narcissistic-Count': 5_508,
    'psychologicalWellBeing-Count': 2_871,
    'meaningOfLife-Count': 2_206,
    'marriage-readiness-Count': 4_019,
    'marriage-problem-solving-Count': 1_954,
    'love-language-Count': 8_133,
  } as Record<string, number>,
}));
