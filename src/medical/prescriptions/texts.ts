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
      CANCELLATION_REQUESTED: 'تم طلب الإلغاء',
    },
    askForRefill: 'اطلب تجديد الوصفة',
    refillRequestBottomSheetText: 'تم إرسال طلب تجديد الوصفة.',
  },
});
