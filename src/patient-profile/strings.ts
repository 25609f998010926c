import { joinStrings } from '@/foundation/strings/define';
import { answersTexts } from './answers/texts';
import { approvalsTexts } from './approvals/texts';
import { caseStudyTexts } from './case-study/texts';
import { closingTexts } from './closing/texts';
import { goalsTexts } from './goals/texts';
import { guardianTexts } from './guardian/texts';
import { intakeTexts } from './intake/texts';

export const patientProfileStrings = joinStrings(
  answersTexts,
  intakeTexts,
  caseStudyTexts,
  closingTexts,
  guardianTexts,
  approvalsTexts,
  goalsTexts,
);
