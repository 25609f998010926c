import { defineStrings } from '@/foundation/strings/define';
import { countLabel } from '@/foundation/text/labels';

const years = { one: 'سنة واحدة', two: 'سنتان', few: 'سنوات', many: 'سنة' };

export const familyTexts = defineStrings({
  en: {
    nameTitle: 'Name',
    familyMemeberName: 'Full name',
    relationShip: 'Relationship',
    writeHereRelation: 'Write the relationship',

    Age: 'Age',
    yearsOld: (age: number) => `${age} ${age === 1 ? 'year' : 'years'}`,
    memberGender: 'Gender',
    familyIsEmpty: 'No family members yet',
    AddNewMember: 'Add a family member',
    AddMember: 'Add',
    Adding: 'Adding…',
    memberNotSaved: 'The family member wasn’t saved',
    deleteFamilyMember: 'Delete family member',
    sureDeleteFamilyMember: (name: string) => `Delete ${name} from your family members?`,
    memberNotDeleted: 'The family member wasn’t deleted',

    shareIt: 'Share',
    familyCodesTitle: 'Family codes',
    familyCodesheader:
      'Each code is for one person. They sign in to Halvio, choose your company and enter the code as the company code.',
    AvailableCodes: (count: number) => `Available codes (${count})`,
    UsedCodes: (count: number) => `Used codes (${count})`,
  },
  ar: {
    nameTitle: 'الاسم',
    familyMemeberName: 'الاسم الكامل',
    relationShip: 'صلة القرابة',
    writeHereRelation: 'اكتب صلة القرابة',

    Age: 'العمر',
    yearsOld: (age: number) => countLabel(age, years),
    memberGender: 'الجنس',
    familyIsEmpty: 'لم تضف أحدًا من عائلتك بعد',
    AddNewMember: 'إضافة فرد من العائلة',
    AddMember: 'إضافة',
    Adding: 'جارٍ الإضافة…',
    memberNotSaved: 'لم يُحفظ فرد العائلة',
    deleteFamilyMember: 'حذف فرد من العائلة',
    sureDeleteFamilyMember: (name: string) => `هل تريد حذف ${name} من أفراد عائلتك؟`,
    memberNotDeleted: 'لم يُحذف فرد العائلة',

    shareIt: 'شارك',
    familyCodesTitle: 'رموز العائلة',
    familyCodesheader:
      'كل رمز لشخص واحد. يسجّل دخوله في هالفيو، ويختار شركتك، ثم يكتب الرمز في خانة رمز الشركة.',
    AvailableCodes: (count: number) => `الرموز المتاحة (${count})`,
    UsedCodes: (count: number) => `الرموز المستخدمة (${count})`,
  },
});
