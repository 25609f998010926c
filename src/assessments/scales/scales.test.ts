import { store } from '@/foundation/store';
import { type Fields } from '@/server/app-types';
import { saveAssessment } from '@/server/assessments/save-assessment';
import { signedInService } from '@/server/testing';
import { chosenOf } from './answers';
import { scales } from './catalogue';
import {
  bandOf,
  calculateProgress,
  contentsOf,
  getMolContentResultText,
  getPsychologicalContentResultText,
  getResultText,
  getResultTextDesc,
} from './meanings';

const service = signedInService();

/** The server's totals with the first answer to every question, and with the last. */
const totals: Record<string, [number, number]> = {
  'gad-test': [0, 21],
  'phq-test': [0, 27],
  'selfEsteem-test': [15, 15],
  'ocd-test': [0, 40],
  'burnout-test': [0, 4],
  'shyness-scale-test': [42, 42],
  'meaning-of-life-test': [39, 273],
  'psychological-wellBeing-test': [50, 58],
  'marriage-readiness-test': [25, 125],
  'marriage-problem-solving-test': [24, 72],
};

test.each(scales.map((scale) => [scale.kind, scale] as const))(
  'every answer to %s is kept, sent and counted',
  async (kind, scale) => {
    const { questions, bands, save } = contentsOf(kind)!;
    const sums = [];
    for (const place of [0, -1]) {
      for (const question of questions) {
        const choice = question.choices.at(place)!;
        store.dispatch(scale.answers.give(question, choice));
        const answers = store.getState()[scale.answers.slice] as Fields;
        expect(chosenOf(scale.answers, answers, question)).toBe(choice);
      }
      const answers = store.getState()[scale.answers.slice] as Fields;
      const { total } = await saveAssessment({ kind, save, answers, acceptToShareData: false });
      expect((await service.requests()).at(-1)!.body).toMatchObject({ acceptToShareData: false });
      expect(Object.keys(bands)).toContain(bandOf(kind, total));
      sums.push(total);
    }
    if (totals[kind]) expect(sums).toEqual(totals[kind]);
    store.dispatch(scale.answers.reset);
    const emptied = store.getState()[scale.answers.slice] as Fields;
    expect(questions.some((question) => chosenOf(scale.answers, emptied, question))).toBe(false);
  },
);

/** The last total of each band, and the first of the next one. */
const limits: Record<string, [number, number, string, string][]> = {
  'gad-test': [
    [10, 11, 'Mild_anxiety', 'Moderate_anxiety'],
    [15, 16, 'Moderate_anxiety', 'Server_anxiety'],
  ],
  'phq-test': [
    [4, 5, 'Very_Low_Risk', 'Low_Risk'],
    [9, 10, 'Low_Risk', 'Moderate_Risk'],
    [14, 15, 'Moderate_Risk', 'High_Risk'],
    [19, 20, 'High_Risk', 'Severe_Risk'],
  ],
  'selfEsteem-test': [
    [14, 15, 'Low_SelfEsteem', 'NormalSelfEsteem'],
    [24, 25, 'NormalSelfEsteem', 'HighSelfEsteem'],
  ],
  'ocd-test': [
    [7, 8, 'VeryMildOCD', 'MildOCD'],
    [15, 16, 'MildOCD', 'ModerateOCD'],
    [23, 24, 'ModerateOCD', 'SevereOCD'],
    [31, 32, 'SevereOCD', 'ExtremeOCD'],
  ],
  'burnout-test': [
    [1.6, 1.61, 'lowBurnout', 'averageBurnout'],
    [2.4, 2.41, 'averageBurnout', 'highBurnout'],
    [3.29, 3.3, 'highBurnout', 'veryHighBurnout'],
  ],
  'shyness-scale-test': [
    [20, 21, 'normalShynessScale', 'lowShynessScale'],
    [31, 32, 'lowShynessScale', 'averageShynessScale'],
    [52, 53, 'averageShynessScale', 'highShynessScale'],
  ],
  'npd-test': [
    [5, 6, 'lowProbability', 'averageProbability'],
    [11, 12, 'averageProbability', 'highProbability'],
  ],
  'marriage-readiness-test': [
    [24, 25, 'marriageReadinessLowProbability', 'marriageReadinessAverageProbability'],
    [59, 60, 'marriageReadinessAverageProbability', 'marriageReadinessHighProbability'],
  ],
  'marriage-problem-solving-test': [
    [36, 37, 'marriageProblemSolvingVeryLowProbability', 'marriageProblemSolvingLowProbability'],
    [47, 48, 'marriageProblemSolvingLowProbability', 'marriageProblemSolvingAverageProbability'],
    [61, 62, 'marriageProblemSolvingAverageProbability', 'marriageProblemSolvingHighProbability'],
  ],
  'meaning-of-life-test': [
    [136, 137, 'lowProbabilityV3', 'averageProbabilityV3'],
    [204, 205, 'averageProbabilityV3', 'highProbabilityV3'],
  ],
  'psychological-wellBeing-test': [
    [41, 42, 'lowProbabilityV3', 'averageProbabilityV3'],
    [66, 67, 'averageProbabilityV3', 'highProbabilityV3'],
  ],
  'love-language-test': [
    [1, 2, 'loveLanguageEncouragement', 'loveLanguageTime'],
    [3, 4, 'loveLanguageGifts', 'loveLanguageService'],
    [0, 6, 'loveLanguagePhysicalTouch', 'loveLanguagePhysicalTouch'],
  ],
};

test.each(Object.entries(limits))('where the bands of %s begin', (kind, cases) => {
  for (const [last, first, below, above] of cases) {
    expect([bandOf(kind, last), bandOf(kind, first)]).toEqual([below, above]);
  }
});

test('parts of a measure', () => {
  expect([27, 28, 44, 45].map((total) => getMolContentResultText('lifeGoalsFactor', total))).toEqual([
    'Low',
    'Average',
    'Average',
    'High',
  ]);
  expect([8, 9, 11, 12].map(getPsychologicalContentResultText)).toEqual([
    'Low',
    'Average',
    'Average',
    'High',
  ]);
});

test('nothing is said of a result that isn’t known', () => {
  for (const [kind, total] of [
    ['gad-test', null],
    ['a-later-test', 3],
    ['toString', 3],
  ] as const) {
    expect(getResultText(kind, total)).toBe('');
    expect(getResultTextDesc(kind, total)).toEqual([]);
    expect(calculateProgress(kind, total)).toBe(0);
  }
  expect(calculateProgress('gad-test', 21)).toBe(0.5);
});
