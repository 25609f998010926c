import { joinStrings } from '@/foundation/strings/define';
import { consentTexts } from './consent/texts';
import { assessmentsConsultantsTexts } from './consultants/texts';
import { assessmentsIntroTexts } from './intro/texts';
import { assessmentsMeasuresTexts } from './measures/texts';
import { assessmentsNrsTexts } from './nrs/texts';
import { questionTexts } from './questions/texts';
import { assessmentsRecordTexts } from './record/texts';
import { assessmentsRecordsTexts } from './records/texts';
import { assessmentsReminderTexts } from './reminder/texts';
import { assessmentsResultTexts } from './result/texts';

export const assessmentsStrings = joinStrings(
  assessmentsConsultantsTexts,
  assessmentsMeasuresTexts,
  assessmentsIntroTexts,
  consentTexts,
  assessmentsNrsTexts,
  questionTexts,
  assessmentsRecordTexts,
  assessmentsRecordsTexts,
  assessmentsReminderTexts,
  assessmentsResultTexts,
);
