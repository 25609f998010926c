/*
 * Holds the English and Arabic texts for the consultant lists, their name search, the filter bar
 * with its sheets, and the choice of day and time. Both languages carry the same keys, and the
 * sheets read them as fields of `strings`, for instance `strings.sortBy` and `strings.viewBy`. A
 * new text therefore needs an entry in both blocks, and a renamed key has to change wherever it is
 * read.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * Go by the text and not by the key when picking an entry: `therapist` reads 'Therapists', while
 * `psychologist` reads 'Therapists and counsellors'. In `pastSlotMessage` the part `{time}` is a
 * placeholder, spelled the same in both languages, and must survive a translation unchanged. It
 * can stand anywhere in the sentence, so each language is free to keep its own word order.
 */
export const consultantsStrings = defineStrings({
  en: {
    // lists
    therapist: 'Therapists',
    doctor: 'Doctors',
    psychologist: 'Therapists and counsellors',
    doctorsubTitle2: 'Doctors diagnose, and prescribe medicine where it helps.',
    PsychotherapistsSubTitle2: 'Therapists help by talking with you. They don’t prescribe medicine.',
    emptyConsultantsHint: 'Try another name, or look at all specialists.',
    emptyDayHint: 'Nobody is free then. Try another day or time.',
    plzEditFiltersList: 'Try it with fewer filters.',
    connotFindConsultant: 'Not sure who to choose?',
    helpMeNow: 'Help me choose',

    // name search
    searchForConsultant: 'Search by name',
    most_search: 'Others search for',
    noSearchResult: 'Nobody found',
    charactersEnteredCorrectly: 'Check the spelling, or try only the first name.',

    // filters bar and sort sheet
    filter: 'Filter',
    sort: 'Sort',
    plus: 'Plus',
    allTags: 'See all',
    sortBy: 'Sort by',
    thePrice: 'Price',
    highest: 'Highest first',
    lowest: 'Lowest first',
    showResults: 'Show results',

    // insurance and Plus sheets
    insurance: 'Insurance',
    viewBy: 'Show me',
    viewAllConsultants: 'All specialists',
    viewInsuranceConsultants: 'Only those my insurance covers',
    showHalvioPlusConsultants: 'Only those included in Plus',

    // day and time
    clear: 'Clear',
    search: 'Search',
    pastSlotMessage: 'The earliest time you can book is {time}.',
    bookInstantSession3: 'Book an instant session',
  },
  ar: {
    therapist: 'المعالجون',
    doctor: 'الأطباء',
    psychologist: 'المعالجون والمستشارون',
    doctorsubTitle2: 'الأطباء يشخّصون الحالة، ويصفون الدواء عند الحاجة.',
    PsychotherapistsSubTitle2: 'المعالجون يساعدونك بالحوار والجلسات، ولا يصفون الأدوية.',
    emptyConsultantsHint: 'جرّب اسمًا آخر، أو تصفّح جميع المختصين.',
    emptyDayHint: 'لا أحد متاح حينها. جرّب يومًا أو وقتًا آخر.',
    plzEditFiltersList: 'جرّب تقليل عوامل التصفية.',
    connotFindConsultant: 'هل يصعب عليك الاختيار؟',
    helpMeNow: 'ساعدني في الاختيار',

    searchForConsultant: 'ابحث بالاسم',
    most_search: 'الأكثر بحثًا',
    noSearchResult: 'لم نجد أحدًا بهذا الاسم',
    charactersEnteredCorrectly: 'تأكد من كتابة الاسم، أو جرّب الاسم الأول فقط.',

    filter: 'تصفية',
    sort: 'ترتيب',
    plus: 'بلس',
    allTags: 'عرض الكل',
    sortBy: 'ترتيب حسب',
    thePrice: 'السعر',
    highest: 'الأعلى أولًا',
    lowest: 'الأقل أولًا',
    showResults: 'عرض النتائج',

    insurance: 'التأمين',
    viewBy: 'اعرض لي',
    viewAllConsultants: 'جميع المختصين',
    viewInsuranceConsultants: 'من يغطيهم تأميني فقط',
    showHalvioPlusConsultants: 'المشمولون في بلس فقط',

    clear: 'مسح',
    search: 'بحث',
    pastSlotMessage: 'أقرب وقت يمكنك حجزه هو {time}.',
    bookInstantSession3: 'احجز جلسة فورية',
  },
});
