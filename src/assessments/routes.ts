import { defineScreens } from '@/foundation/navigation/define-screens';
import { lazy } from '@/foundation/lazy';
import type { RelationRole } from '@/server/assessments';
import type { FactorScoreDetail } from './scales/results';

export type AssessmentsRoutes = {
  toMyGAD:
    | {
        color?: string;
        testScreen?: string;
        text?: string;
        title?: string;
      }
    | undefined;
  myTestResualt:
    | {
        /** The name of the band. */
        resualtText?: string;
        /** What it means, by paragraphs. */
        resualtDesc?: string[];
        /** The measure, by the name that the catalogue calls `test`. */
        test?: string;
        total?: number;
        /** The parts of the measures that have some. */
        contentDetails?: FactorScoreDetail[];
      }
    | undefined;
  canShare:
    | {
        test?: string;
      }
    | undefined;
  myExercises: undefined;
  'to-nrs': undefined;
  nrs: undefined;
  'nrs-result': { result: RelationRole };
  'tests-record': undefined;
  'tests-record-list': undefined;
  myGAD: undefined;
  myPHQ: undefined;
  mySelfEsteem: undefined;
  burnout: undefined;
  myY_BOCS: undefined;
  shyness: undefined;
  npd: undefined;
  'meaning-of-life-test': undefined;
  'psychological-wellBeing-test': undefined;
  'marriage-problem-solving-test': undefined;
  'marriage-readiness-test': undefined;
  'love-language-test': undefined;
};

export const assessmentsScreens = defineScreens<AssessmentsRoutes>({
  toMyGAD: lazy(() => import('./intro/ToMyGAD')),
  myTestResualt: lazy(() => import('./result/TestResultV2')),
  canShare: lazy(() => import('./consent/CanShare')),
  myExercises: lazy(() => import('./measures/MyExercises')),
  'to-nrs': lazy(() => import('./nrs/ToNRS')),
  nrs: lazy(() => import('./nrs/NRSScreen')),
  'nrs-result': lazy(() => import('./nrs/NRSResult')),
  'tests-record': lazy(() => import('./records/TestsRecord')),
  'tests-record-list': lazy(() => import('./records/TestsRecordList')),
  myGAD: lazy(() => import('./questions/MyGAD')),
  myPHQ: lazy(() => import('./questions/MyPHQ')),
  mySelfEsteem: lazy(() => import('./questions/MySelfEsteem')),
  burnout: lazy(() => import('./questions/BurnoutAssessment')),
  myY_BOCS: lazy(() => import('./questions/MyY_BOCS')),
  shyness: lazy(() => import('./questions/ShynessScale')),
  npd: lazy(() => import('./questions/NPD')),
  'meaning-of-life-test': lazy(() => import('./questions/MolAssessment')),
  'psychological-wellBeing-test': lazy(() => import('./questions/PsychologicalTest')),
  'marriage-problem-solving-test': lazy(() => import('./questions/MarriageProblemSolvingMeasurement')),
  'marriage-readiness-test': lazy(() => import('./questions/MarriageReadinessMeasurement')),
  'love-language-test': lazy(() => import('./questions/LoveLanguageTest')),
});
