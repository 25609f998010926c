import { joinStrings } from '@/foundation/strings/define';
import { consentTexts } from './consent/texts';
import { assessmentsConsultantsTexts } from './consultants/texts';
import { assessmentsHistoryTexts } from './history/texts';
import { assessmentsIntroTexts } from './intro/texts';
import { assessmentsMeasuresTexts } from './measures/texts';
import { assessmentsNrsTexts } from './nrs/texts';
import { questionTexts } from './questions/texts';
import { assessmentsRecordCardTexts } from './record-card/texts';
import { assessmentsReminderTexts } from './reminder/texts';
import { assessmentsResultTexts } from './result/texts';

export const assessmentsStrings = joinStrings(
  assessmentsConsultantsTexts,
  assessmentsMeasuresTexts,
  assessmentsIntroTexts,
  consentTexts,
  assessmentsNrsTexts,
  questionTexts,
  assessmentsRecordCardTexts,
  assessmentsHistoryTexts,
  assessmentsReminderTexts,
  assessmentsResultTexts,
);
