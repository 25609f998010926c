import { defineStrings } from '@/foundation/strings/define';

export const medicalPharmacyTexts = defineStrings({
  en: {
    branch: 'Branch',
    chooseYourBranchMessage: 'Choose the branch where you want to collect your medicine.',
    selectNearestBranch: 'Choose a branch',
    searchFor: 'Search for',
    branch2: 'a branch',
    noResultMessage: 'Try another name, or let us help you find a branch.',
    customerService2: 'Ask for help',
    confirmBranch: 'Order here',
    sendSuccessfully: 'Your medicine is ordered',
    prescriptionSentToPharmacy: 'Your prescription is with the pharmacy.',
    orderedBefore: 'This medicine was ordered before. Nothing was ordered again.',
    medicineNotOrdered: 'Your medicine wasn’t ordered',
  },
  ar: {
    branch: 'الفرع',
    chooseYourBranchMessage: 'اختر الفرع الذي تود استلام دوائك منه.',
    selectNearestBranch: 'اختر فرعًا',
    searchFor: 'ابحث عن',
    branch2: 'فرع',
    noResultMessage: 'جرّب اسمًا آخر، أو دعنا نساعدك في العثور على فرع.',
    customerService2: 'اطلب المساعدة',
    confirmBranch: 'اطلب من هذا الفرع',
    sendSuccessfully: 'تم طلب دوائك',
    prescriptionSentToPharmacy: 'وصفتك لدى الصيدلية الآن.',
    orderedBefore: 'طُلب هذا الدواء من قبل، ولم يُطلب مرة أخرى.',
    medicineNotOrdered: 'لم يُطلب دواؤك',
  },
});
