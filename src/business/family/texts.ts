import { defineStrings } from '@/foundation/strings/define';

export const familyTexts = defineStrings({
  en: {
    nameTitle: 'Name',
    familyMemeberName: 'Full name',
    relationShip: 'Relationship',
    writeHereRelation: 'Write the relationship',
  },
  ar: {
    nameTitle: 'الاسم',
    familyMemeberName: 'الاسم الكامل',
    relationShip: 'صلة القرابة',
    writeHereRelation: 'اكتب صلة القرابة',
  },
});
