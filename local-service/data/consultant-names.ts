/*
 * Holds pools of names in Arabic and English: first names for women and for men, family names, and
 * names for reviews. Each pool is written as one long string, which pairs() splits when the module
 * loads into texts with both languages.
 */
import { text, type Text } from '../records';

/**
 * Entries are parted by a middle dot with a space on each side, so a name may itself contain
 * spaces and full stops, as "س. م./S. M." does.
 */
const pairs = (names: string): Text[] =>
  names.split(' · ').map((pair) => {
    // Arabic stands before the slash. The cast hides a missing slash, which would leave en
    // undefined; anything after a second slash would be dropped.
    const [ar, en] = pair.split('/') as [string, string];
    return text(ar, en);
  });

export const WOMEN = pairs(
  'نورة/Noura · سارة/Sarah · ريم/Reem · هيفاء/Haifa · لطيفة/Latifa · منى/Mona · العنود/Alanoud · مها/Maha · أمل/Amal · هند/Hind · جواهر/Jawaher · دانة/Dana · شهد/Shahad · لمى/Lama · غادة/Ghada · رنا/Rana · أسماء/Asma · خلود/Kholoud · بدور/Budour · وفاء/Wafa · سمر/Samar · عبير/Abeer · مشاعل/Mashael · رزان/Razan · بشاير/Bashayer · هدى/Huda · ندى/Nada · إيمان/Eman · فاطمة/Fatimah · ابتسام/Ebtisam',
);

export const MEN = pairs(
  'عبدالله/Abdullah · محمد/Mohammed · خالد/Khalid · فهد/Fahad · سعود/Saud · ناصر/Nasser · تركي/Turki · ماجد/Majed · بندر/Bandar · عبدالرحمن/Abdulrahman · يوسف/Yousef · إبراهيم/Ibrahim · سلطان/Sultan · فيصل/Faisal · راشد/Rashed · عمر/Omar · طارق/Tariq · هاني/Hani · وليد/Waleed · أحمد/Ahmed · حسن/Hassan · زياد/Ziyad · أنس/Anas · مشعل/Mishaal · نايف/Naif · صالح/Saleh · عادل/Adel · بدر/Badr · ياسر/Yasser · مازن/Mazen',
);

export const FAMILIES = pairs(
  'العتيبي/Alotaibi · القحطاني/Alqahtani · الشهري/Alshehri · الغامدي/Alghamdi · الزهراني/Alzahrani · الحربي/Alharbi · المطيري/Almutairi · الدوسري/Aldossari · الشمري/Alshammari · العنزي/Alanazi · السبيعي/Alsubaie · العمري/Alamri · المالكي/Almalki · الأحمدي/Alahmadi · الجهني/Aljuhani · البلوي/Albalawi · الخالدي/Alkhaldi · السلمي/Alsulami · اليامي/Alyami · الرشيدي/Alrashidi · الفيفي/Alfaifi · الثقفي/Althaqafi · باوزير/Bawazir · السقاف/Alsaggaf · الحداد/Alhaddad · فلمبان/Felemban · خياط/Khayyat · النجار/Alnajjar · حمدان/Hamdan · الخطيب/Alkhateeb · مراد/Murad · العلي/Alali · الصالح/Alsaleh · التميمي/Altamimi · العيسى/Aleissa · الهاشمي/Alhashimi · بخاري/Bukhari',
);

/** The names under which people write reviews. */
export const REVIEWERS = pairs(
  'نورة/Noura · أم خالد/Um Khalid · عبدالعزيز/Abdulaziz · س. م./S. M. · رهف/Rahaf · أبو سلمان/Abu Salman · جود/Joud · مستفيد/A patient · فيصل/Faisal · لين/Leen · حصة/Hessa · عمر/Omar · مريم/Maryam · ف. ع./F. A. · ياسمين/Yasmin · سلطان/Sultan',
);
