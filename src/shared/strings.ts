import { defineStrings, joinStrings } from '@/foundation/strings/define';
import { conversationTexts } from './conversation/texts';
import { filmTexts } from './film/texts';
import { listTabsTexts } from './list-tabs/texts';
import { sessionTexts } from './sessions/texts';
import { starsTexts } from './stars/texts';

const texts = defineStrings({
  en: {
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
    alreadyPaid: 'Already paid',
    paidByCompany: 'Your company pays',
    rated: 'rated',
    availability: 'Next free time',
    reviews: 'Reviews',
    starsOfFive: '{val} of 5 stars',
    newest: 'Newest',
    oldest: 'Oldest',
    mostLiked: 'Most liked',
    halvioTeam: 'Halvio team',
    translate: 'Translate',
    errorHappendTryAgain: 'That didn’t work. Try again',
    translateToEnglishBy: 'Translated into English by',
    translateToArabicBy: 'Translated into Arabic by',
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
    playVideo: 'Play the video',
    errorWhenLoadingVideo: 'The video couldn’t be loaded. Please try again later.',

    noProgramsAvailable: 'There are no programs right now',
    noJoinedProgramsAvailable: 'You haven’t joined a program yet',
    noUpcomingProgramsAvailable: 'You have no running programs',
    noClosedProgramsAvailable: 'You haven’t finished a program yet',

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
    videos: { one: '1 video', two: '2 videos', few: 'videos', many: 'videos' },
    browse: 'Browse',
  },
  ar: {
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
    alreadyPaid: 'مدفوعة مسبقًا',
    paidByCompany: 'تدفعها شركتك',
    rated: 'التقييم',
    availability: 'أقرب موعد',
    reviews: 'التقييمات',
    starsOfFive: '{val} من 5 نجوم',
    newest: 'الأحدث',
    oldest: 'الأقدم',
    mostLiked: 'الأكثر إعجابًا',
    halvioTeam: 'فريق هالفيو',
    translate: 'ترجمة',
    errorHappendTryAgain: 'تعذّر ذلك. حاول مرة أخرى',
    translateToEnglishBy: 'مترجم إلى الإنجليزية بواسطة',
    translateToArabicBy: 'مترجم إلى العربية بواسطة',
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
    noProgramsAvailable: 'لا توجد برامج الآن',
    noJoinedProgramsAvailable: 'لم تنضم إلى أي برنامج بعد',
    noUpcomingProgramsAvailable: 'لا توجد لديك برامج جارية',
    noClosedProgramsAvailable: 'لم تُكمل أي برنامج بعد',

    recordedMeetings: 'لقاء مسجّل',
    HostBy: 'مع',
    includeCertificate: 'يشمل شهادة',
    noSeatsLeft: 'اكتمل العدد',
    seatsLeft: 'متبقية',
    registerd: 'انضممت',
    free2: 'مجاني',
    OFF: 'خصم',

    videos: { one: 'مقطع واحد', two: 'مقطعان', few: 'مقاطع', many: 'مقطعًا' },
    browse: 'تصفّح',
  },
});

export const sharedStrings = joinStrings(
  texts,
  conversationTexts,
  filmTexts,
  listTabsTexts,
  sessionTexts,
  starsTexts,
);
