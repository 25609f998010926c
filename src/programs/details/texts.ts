import { defineStrings } from '@/foundation/strings/define';

export const detailsTexts = defineStrings({
  en: {
    halvioPrograms: 'Halvio programs',
    programNotLoaded: 'The program couldn’t be loaded',
    shareProgram: 'Share the program',
    ProgramsDescription2: 'About the program',
    programIncludes2: 'What it includes',
    programGoals: 'What you will work towards',
    hasProgramAlready: 'You have this program already',
    openIt: 'Open it',
    buyAgain: 'Buy it again',
  },
  ar: {
    halvioPrograms: 'برامج هالفيو',
    programNotLoaded: 'لم يُحمَّل البرنامج',
    shareProgram: 'مشاركة البرنامج',
    ProgramsDescription2: 'عن البرنامج',
    programIncludes2: 'ما يشمله البرنامج',
    programGoals: 'ما ستعمل على تحقيقه',
    hasProgramAlready: 'لديك هذا البرنامج بالفعل',
    openIt: 'افتحه',
    buyAgain: 'اشترِه مرة أخرى',
  },
});
