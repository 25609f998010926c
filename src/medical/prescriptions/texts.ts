import { defineStrings } from '@/foundation/strings/define';

export const medicalPrescriptionsTexts = defineStrings({
  en: {
    noPrescriptions: 'No prescriptions yet',
    noPrescriptionsDescription: 'Medicine that a specialist prescribes for you will be listed here.',
    status3: 'Status',
    download2: 'Download',
    dispensingStatus: {
      pending: 'Pending',
      CREATED: 'Pending',
      approved: 'Approved',
      READY_FOR_PICKUP_OR_DELIVERY: 'Approved',
      DELIVERED_TO_CLIENT: 'Delivered',
      rejected: 'Rejected',
      STORE_CHANGED: 'Store changed',
      CANCELLATION_REQUESTED: 'Cancellation requested',
    },
    askForRefill: 'Ask for a refill',
    refillRequestBottomSheetText: 'Your request for a refill has been sent.',

    // where the medicine waits
    prescriptionSentToPharmacyNot1: 'Your prescription is at the branch: {branchName}.',
    prescriptionSentToPharmacyNot2: 'Show the order number there to collect your medicine.',
    prescriptionSentToPharmacyNot3: 'Call the pharmacy if you have a question about your order.',
    medicineNotWaiting: {
      rejected: 'The pharmacy didn’t accept this order, so no medicine is waiting for you there.',
      CANCELLATION_REQUESTED: 'This order is being cancelled, so no medicine is waiting for you there.',
      DELIVERED_TO_CLIENT: 'You have collected this medicine.',
    },
    orderNumber: 'Order number',
    getLocation: 'The branch on the map',
    directions: 'Directions',
    durezarPharmacy: 'Durezar Pharmacy',
  },
  ar: {
    noPrescriptions: 'لا توجد وصفات بعد',
    noPrescriptionsDescription: 'ستجد هنا الأدوية التي يصفها لك المختص.',
    status3: 'الحالة',
    download2: 'تنزيل',
    dispensingStatus: {
      pending: 'في الانتظار',
      CREATED: 'في الانتظار',
      approved: 'مقبول',
      READY_FOR_PICKUP_OR_DELIVERY: 'مقبول',
      DELIVERED_TO_CLIENT: 'تم التسليم',
      rejected: 'مرفوض',
      STORE_CHANGED: 'تم تغيير الفرع',
      CANCELLATION_REQUESTED: 'تم طلب الاإلغاء',
    },
    askForRefill: 'اطلب تجديد الوصفة',
    refillRequestBottomSheetText: 'تم إرسال طلب تجديد الوصفة.',

    prescriptionSentToPharmacyNot1: 'وصفتك في فرع: {branchName}.',
    prescriptionSentToPharmacyNot2: 'أظهر رقم الطلب هناك لاستلام دوائك.',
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
