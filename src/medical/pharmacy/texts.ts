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

    // where the medicine waits
    prescriptionSentToPharmacyNot1: 'Your prescription is at the branch: {branchName}.',
    prescriptionSentToPharmacyNot2: 'Once your medicine is ready, show the order number there.',
    prescriptionSentToPharmacyNot3: 'Call the pharmacy if you have a question about your order.',
    medicineNotWaiting: {
      rejected: 'The pharmacy didn’t accept this order, so no medicine is waiting for you there.',
      CANCELLATION_REQUESTED: 'This order is being cancelled, so no medicine is waiting for you there.',
      DELIVERED_TO_CLIENT: 'You have received this medicine.',
    },
    orderNumber: 'Order number',
    getLocation: 'The branch on the map',
    directions: 'Directions',
    durezarPharmacy: 'Durezar Pharmacy',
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

    prescriptionSentToPharmacyNot1: 'وصفتك في فرع: {branchName}.',
    prescriptionSentToPharmacyNot2: 'عندما يجهز دواؤك، أظهر رقم الطلب هناك.',
    prescriptionSentToPharmacyNot3: 'اتصل بالصيدلية إن كان لديك سؤال عن طلبك.',
    medicineNotWaiting: {
      rejected: 'لم تقبل الصيدلية هذا الطلب، فلا يوجد دواء بانتظارك هناك.',
      CANCELLATION_REQUESTED: 'يجري إلغاء هذا الطلب، فلا يوجد دواء بانتظارك هناك.',
      DELIVERED_TO_CLIENT: 'استلمت هذا الدواء.',
    },
    orderNumber: 'رقم الطلب',
    getLocation: 'موقع الفرع على الخريطة',
    directions: 'الاتجاهات',
    durezarPharmacy: 'صيدلية دوريزار',
  },
});
