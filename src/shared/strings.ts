import { defineStrings, joinStrings } from '@/foundation/strings/define';
import { conversationTexts } from './conversation/texts';

const texts = defineStrings({
  en: {
    insufficientFunds: 'The balance isn’t enough for this payment. Choose another way to pay.',
    installmentsUnavailable: 'Payment by instalments isn’t available right now. Choose another way to pay.',
    paymentNotConfirmed: (place: string) =>
      `We couldn’t confirm your payment. Look at ${place} before you pay again.`,
    yourAppointments: 'your sessions',
    yourTransactions: 'your transactions',
    paymentArrived: 'Your payment has arrived',
    appointmentNotLoaded: 'We couldn’t load this session',

    // ways to pay
    applePay: 'Apple Pay',
    tabby: 'Tabby',
    Tamara: 'Tamara',
    youCanPayWith: 'You can pay with',
    paymentMethods: 'Ways to pay',

    // consultant card
    ryal: 'SAR',
    min: 'min',
    none: 'No free time yet',
    setReminder: 'Remind me when free',
    willNotifyYou: 'We’ll let you know',
    includedInPlus: 'Included in Plus',
    rated: 'rated',
    halvioPlus: 'Halvio Plus',

    // days and times
    today: 'Today',
    tomorrow: 'Tomorrow',
    calendar: 'Calendar',
    sessionTime: 'Time of the session',
    availableTimes: 'Free times',
    noSlotsHint: 'No free times here. Please try another day or month.',
    newConsultation2: 'Book a session',
    selectDate2: 'Choose a day and time',
    previousMonth: 'Previous month',
    nextMonth: 'Next month',

    // stars
    notGood: 'Not good',
    okay: 'Okay',
    good: 'Good',
    veryGood: 'Very good',
    Excellent: 'Excellent',

    // entry in the patient's own calendar
    addToCalendar: 'Add to calendar',
    appointmentWith: 'Session with',
    throughHalvio: 'on Halvio',
    SuccessfullyAdded: 'Added to your calendar',
    addToAlertMessage: 'Would you like an alert one hour before it starts?',
    alert: 'Alert',
    alertSuccessfullyAdded: 'Your calendar will remind you one hour before it starts.',
    done: 'Done',

    // favourites
    addToFav: 'Add to favourites',
    removeFromFav: 'Remove from favourites',

    // program card
    discountPercentage: '{number}% off',
    containMeditationSessions: 'With meditations',
    seeMoreDetails: 'See details',
    viewContent: 'See what’s inside',
    playVideo: 'Play the film',
    errorWhenLoadingVideo: 'The film couldn’t be loaded. Please try again later.',

    // event card
    recordedMeetings: 'Recorded',
    HostBy: 'With',
    includeCertificate: 'With certificate',
    noSeatsLeft: 'Full',
    seatsLeft: 'left',
    registerd: 'You’ve joined',
    free2: 'Free',
    OFF: 'off',

    // course card
    videos: 'videos',
    browse: 'Browse',
  },
  ar: {
    insufficientFunds: 'الرصيد لا يكفي لهذه الدفعة. اختر طريقة دفع أخرى.',
    installmentsUnavailable: 'الدفع بالتقسيط غير متاح الآن. اختر طريقة دفع أخرى.',
    paymentNotConfirmed: (place: string) => `لم نتمكن من تأكيد الدفع. راجع ${place} قبل أن تدفع مرة أخرى.`,
    yourAppointments: 'جلساتك',
    yourTransactions: 'معاملاتك',
    paymentArrived: 'وصلت دفعتك',
    appointmentNotLoaded: 'تعذّر تحميل هذه الجلسة',

    applePay: 'Apple Pay',
    tabby: 'تابي',
    Tamara: 'تمارا',
    youCanPayWith: 'يمكنك الدفع عبر',
    paymentMethods: 'طرق الدفع',

    ryal: 'ريال',
    min: 'دقيقة',
    none: 'لا يوجد موعد قريب',
    setReminder: 'ذكّرني عند توفّر موعد',
    willNotifyYou: 'سنخبرك',
    includedInPlus: 'مشمول في بلس',
    rated: 'التقييم',
    halvioPlus: 'هالفيو بلس',

    today: 'اليوم',
    tomorrow: 'غدًا',
    calendar: 'التقويم',
    sessionTime: 'وقت الجلسة',
    availableTimes: 'الأوقات المتاحة',
    noSlotsHint: 'لا توجد أوقات متاحة هنا. جرّب يومًا أو شهرًا آخر.',
    newConsultation2: 'حجز جلسة',
    selectDate2: 'اختر اليوم والوقت',
    previousMonth: 'الشهر السابق',
    nextMonth: 'الشهر التالي',

    notGood: 'غير جيد',
    okay: 'مقبول',
    good: 'جيد',
    veryGood: 'جيد جدًا',
    Excellent: 'ممتاز',

    addToCalendar: 'أضف إلى التقويم',
    appointmentWith: 'جلسة مع',
    throughHalvio: 'عبر هالفيو',
    SuccessfullyAdded: 'أُضيف إلى تقويمك',
    addToAlertMessage: 'هل تود تنبيهًا قبل البداية بساعة؟',
    alert: 'التنبيه',
    alertSuccessfullyAdded: 'سيذكّرك تقويمك قبل البداية بساعة.',
    done: 'تم',

    addToFav: 'أضف إلى المفضلة',
    removeFromFav: 'إزالة من المفضلة',

    discountPercentage: 'خصم {number}%',
    containMeditationSessions: 'يشمل جلسات تأمل',
    seeMoreDetails: 'عرض التفاصيل',
    viewContent: 'عرض المحتوى',
    playVideo: 'تشغيل الفيديو',
    errorWhenLoadingVideo: 'تعذّر تحميل الفيديو. حاول مرة أخرى لاحقًا.',

    recordedMeetings: 'لقاء مسجّل',
    HostBy: 'مع',
    includeCertificate: 'يشمل شهادة',
    noSeatsLeft: 'اكتمل العدد',
    seatsLeft: 'متبقية',
    registerd: 'أنت مسجّل',
    free2: 'مجاني',
    OFF: 'خصم',

    videos: 'فيديو',
    browse: 'تصفّح',
  },
});

export const sharedStrings = joinStrings(texts, conversationTexts);
