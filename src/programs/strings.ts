import { defineStrings, joinStrings } from '@/foundation/strings/define';
import { audioTexts } from './audio/texts';
import { catalogueTexts } from './catalogue/texts';
import { programConsultantsTexts } from './consultants/texts';
import { detailsTexts } from './details/texts';
import { programsHomeTexts } from './home/texts';
import { milestonesTexts } from './milestones/texts';
import { myProgramsTexts } from './my-programs/texts';
import { quizTexts } from './quiz/texts';

/** Counts that several parts show. */
const commonTexts = defineStrings({
  en: {
    // Counts: one, two, then the words after a number, from 3 to 10 and above.
    oneMileStone: '1 stage',
    twoMilestones: '2 stages',
    milestones: 'stages',
    milestones2: 'stages',
    oneSession: '1 session',
    twoSessions: '2 sessions',
    sessions: 'sessions',
    sessions2: 'sessions',
    oneExercise: '1 exercise',
    twoExercises: '2 exercises',
    exercises: 'exercises',
    exercises2: 'exercises',
    oneMeditationSession: '1 meditation',
    towMeditationSession: '2 meditations',
    meditationSessions: 'meditations',
    meditationSessions2: 'meditations',
  },
  ar: {
    oneMileStone: 'مرحلة واحدة',
    twoMilestones: 'مرحلتان',
    milestones: 'مراحل',
    milestones2: 'مرحلة',
    oneSession: 'جلسة واحدة',
    twoSessions: 'جلستان',
    sessions: 'جلسات',
    sessions2: 'جلسة',
    oneExercise: 'تمرين واحد',
    twoExercises: 'تمرينان',
    exercises: 'تمارين',
    exercises2: 'تمرينًا',
    oneMeditationSession: 'جلسة تأمل واحدة',
    towMeditationSession: 'جلستا تأمل',
    meditationSessions: 'جلسات تأمل',
    meditationSessions2: 'جلسة تأمل',
  },
});

export const programsStrings = joinStrings(
  commonTexts,
  detailsTexts,
  milestonesTexts,
  programConsultantsTexts,
  catalogueTexts,
  programsHomeTexts,
  myProgramsTexts,
  quizTexts,
  audioTexts,
);
