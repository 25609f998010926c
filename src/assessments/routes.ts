import { defineScreens } from '@/foundation/navigation/define-screens';
import { lazy } from '@/foundation/lazy';
import type { RelationRole } from '@/server/assessments';
import type { FactorScoreDetail } from './scales/meanings';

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
        /** One of the answers told of thoughts of self-harm. */
        needsHelp?: boolean;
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
  'tests-record': lazy(() => import('./history/TestsRecord')),
  'tests-record-list': lazy(() => import('./history/TestsRecordList')),
  myGAD: lazy(() => import('./scales/gad')),
  myPHQ: lazy(() => import('./scales/phq')),
  mySelfEsteem: lazy(() => import('./scales/self-esteem')),
  burnout: lazy(() => import('./scales/burnout')),
  myY_BOCS: lazy(() => import('./scales/y-bocs')),
  shyness: lazy(() => import('./scales/shyness')),
  npd: lazy(() => import('./scales/npd')),
  'meaning-of-life-test': lazy(() => import('./scales/meaning-of-life')),
  'psychological-wellBeing-test': lazy(() => import('./scales/well-being')),
  'marriage-problem-solving-test': lazy(() => import('./scales/marriage-problem-solving')),
  'marriage-readiness-test': lazy(() => import('./scales/marriage-readiness')),
  'love-language-test': lazy(() => import('./scales/love-language')),
});
