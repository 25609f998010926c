import { defineStrings } from '@/foundation/strings/define';

export const medicalReportsTexts = defineStrings({
  en: {
    medicalReportEmptyListTitle: 'No medical reports yet',
    medicalReportEmptyListHint:
      'After a session you can ask for a report in its chat. You will find it here.',
    reportStatus: {
      pending: 'Asked for',
      'in-progress': 'Being written',
      accepted: 'Ready',
      rejected: 'Declined',
    },
    openReport: 'View report',
    scheduledAppointment2: 'Booked session',
    instantAppointment2: 'Instant session',
  },
  ar: {
    medicalReportEmptyListTitle: 'لا توجد تقارير طبية بعد',
    medicalReportEmptyListHint: 'يمكنك طلب تقرير من محادثة الجلسة بعد انتهائها، وستجده هنا.',
    reportStatus: {
      pending: 'تم طلبه',
      'in-progress': 'قيد الكتابة',
      accepted: 'جاهز',
      rejected: 'مرفوض',
    },
    openReport: 'عرض التقرير',
    scheduledAppointment2: 'جلسة محددة الموعد',
    instantAppointment2: 'جلسة فورية',
  },
});
