import { defineStrings } from '@/foundation/strings/define';

export const successTexts = defineStrings({
  en: {
    SessionBooked_HopeYouAreWell: 'Your session is booked. We wish you well.',
    doneSuccess: 'Your order has been sent',
    youHavePaid: 'You have paid',
    fromYourBalance: 'in total',
    detailsNotLoaded: 'Your booking is safe. Its details couldn’t be loaded.',

    // what was booked
    appointmentDetails: 'Your session',
    appointmentId: 'Session number',
    date_AND_Time: 'Day and time',
    bookedSessions: 'Sessions',
    consultantType: 'Specialist',
    aDoctor: 'Doctor',
    specailist: 'Specialist',
    counselingType2: 'Kind of session',
    psychologicalCounseling: 'Psychological',
    familyCounseling: 'Family',
    programDetails: 'Your program',
    theProgram: 'Program',
    firstSession: 'First session',
    courseDetails: 'Your course',
    courseName: 'Course',
    courseVideosCount: 'Videos',
    MeetingDetails: 'Your event',
    event: 'Event',
    dateAndTime: 'Day and time',

    // a laboratory order
    RecordedTests: 'Your tests',
    testCount: (count: number) => (count === 1 ? '1 test' : `${count} tests`),
    view: 'View',
    call: 'Call',

    // where to go next
    medicalTestsScreen: 'Go to my tests',
    trackRequestStatus: 'Follow my request',
    homePage: 'Go to home',
    startCourse: 'Start the course',
    eventPage: 'Go to the event',
    programPage: 'Go to the program',
    myAppointmets2: 'Sessions',

    // the search for a consultant
    looking_for_therapist: 'We’re finding you a specialist',
    looking_for_therapist_dec:
      'You can stay here or leave. If you leave, look in again soon, in case our notification doesn’t reach you.',
    searchOffline: 'You’re offline. Once you’re back, you’ll see here how far the search is.',
    looking_for_therapist1: 'Looking who is available now',
    optimizing_your_experience: 'Considering what you told us',
    finding_your_best_match: 'Finding your best match',
    myAppointmets: 'Sessions',
    need_help: 'Help with my booking',
  },
  ar: {
    SessionBooked_HopeYouAreWell: 'تم حجز جلستك. نتمنى لك العافية.',
    doneSuccess: 'أُرسل طلبك',
    youHavePaid: 'دفعت',
    fromYourBalance: 'إجمالًا',
    detailsNotLoaded: 'حجزك محفوظ. لم نتمكن من تحميل تفاصيله.',

    appointmentDetails: 'جلستك',
    appointmentId: 'رقم الجلسة',
    date_AND_Time: 'اليوم والوقت',
    bookedSessions: 'عدد الجلسات',
    consultantType: 'المختص',
    aDoctor: 'طبيب',
    specailist: 'مختص',
    counselingType2: 'نوع الجلسة',
    psychologicalCounseling: 'نفسية',
    familyCounseling: 'أسرية',
    programDetails: 'برنامجك',
    theProgram: 'البرنامج',
    firstSession: 'الجلسة الأولى',
    courseDetails: 'دورتك',
    courseName: 'الدورة',
    courseVideosCount: 'عدد المقاطع',
    MeetingDetails: 'لقاؤك',
    event: 'اللقاء',
    dateAndTime: 'اليوم والوقت',

    RecordedTests: 'تحاليلك',
    testCount: (count: number) => {
      if (count === 1) return 'تحليل واحد';
      if (count === 2) return 'تحليلان';
      return count <= 10 ? `${count} تحاليل` : `${count} تحليلًا`;
    },
    view: 'عرض',
    call: 'اتصال',

    medicalTestsScreen: 'إلى تحاليلي',
    trackRequestStatus: 'متابعة طلبي',
    homePage: 'إلى الرئيسية',
    startCourse: 'ابدأ الدورة',
    eventPage: 'صفحة اللقاء',
    programPage: 'إلى البرنامج',
    myAppointmets2: 'جلساتي',

    looking_for_therapist: 'نبحث لك عن مختص',
    looking_for_therapist_dec: 'يمكنك البقاء هنا أو المغادرة. إن غادرت، فعُد بعد قليل، فقد لا يصلك إشعارنا.',
    searchOffline: 'لا يوجد اتصال بالإنترنت. عند عودته سترى هنا إلى أين وصل البحث.',
    looking_for_therapist1: 'نبحث عن المتاحين الآن',
    optimizing_your_experience: 'نراعي ما أخبرتنا به',
    finding_your_best_match: 'نجد لك الأنسب',
    myAppointmets: 'جلساتي',
    need_help: 'مساعدة في الحجز',
  },
});
