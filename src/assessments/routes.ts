import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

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
        resualtText?: string;
        resualtDesc?: string;
        test?: string;
        total?: number;
        contentDetails?: unknown;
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
  'nrs-result':
    | {
        result?: unknown;
      }
    | undefined;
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
  toMyGAD: LaterScreen,
  myTestResualt: LaterScreen,
  canShare: LaterScreen,
  myExercises: LaterScreen,
  'to-nrs': LaterScreen,
  nrs: LaterScreen,
  'nrs-result': LaterScreen,
  'tests-record': LaterScreen,
  'tests-record-list': LaterScreen,
  myGAD: LaterScreen,
  myPHQ: LaterScreen,
  mySelfEsteem: LaterScreen,
  burnout: LaterScreen,
  myY_BOCS: LaterScreen,
  shyness: LaterScreen,
  npd: LaterScreen,
  'meaning-of-life-test': LaterScreen,
  'psychological-wellBeing-test': LaterScreen,
  'marriage-problem-solving-test': LaterScreen,
  'marriage-readiness-test': LaterScreen,
  'love-language-test': LaterScreen,
});
