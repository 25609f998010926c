import { strings } from '@/foundation/strings';

/** By the name in the link: the scale's id, its screen, and the keys of its description and title. */
const scales = {
  gad: ['GAD_COLOR', 'myGAD', 'beforeFAQDesc', 'tensionMeasurement2Line'],
  phq: ['PHQ_COLOR', 'myPHQ', 'beforeGadDesc', 'depressionMeasurement2Line'],
  SelfEsteem: ['SELF_ESTEEM_COLOR', 'mySelfEsteem', 'SelfEsteem_Desc', 'SelfEsteemLineOne'],
  burnout: ['BURN_OUT_COLOR', 'burnout', 'burnoutAssessmentDescription', 'burnoutAssessment'],
  OCD: ['Y_BOCS_COLOR', 'myY_BOCS', 'beforeY_BOCS_Desc', 'Y_BOCSLineOne'],
  shyness: ['SHYNESS_COLOR', 'shyness', 'shynessDescription', 'shynessScale'],
  npd: ['NPD_COLOR', 'npd', 'npdDesc', 'npdMeasurement'],
  'meaning-of-life': ['MEANING_OF_LIFE', 'meaning-of-life-test', 'molDes', 'molMeasurement'],
  'marriage-readiness': [
    'marriage-readiness-test',
    'marriage-readiness-test',
    'marriageReadinessDes',
    'marriageReadinessMeasurement',
  ],
  'marriage-problem-solving': [
    'marriage-problem-solving-test',
    'marriage-problem-solving-test',
    'marriageProblemSolvingDes',
    'marriageProblemSolvingMeasurement',
  ],
  'psychological-wellbeing': [
    'psychological-wellBeing-test',
    'psychological-wellBeing-test',
    'PsychologicalDes',
    'PsychologicalMeasurement',
  ],
  'love-language': [
    'love-language-test',
    'love-language-test',
    'loveLanguageMeasurementDes',
    'loveLanguageMeasurement',
  ],
} as const;

const known = new Map(Object.entries(scales));

/** What the introduction of a self-assessment is opened with, in the current language. */
export function scaleIntro(id: string) {
  const scale = known.get(id);
  if (!scale) return undefined;
  const [color, testScreen, text, title] = scale;
  return { color, testScreen, text: strings[text], title: strings[title] };
}
