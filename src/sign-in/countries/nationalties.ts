/**
 * Calling code after the two letters, then the names in both languages, the nationality, and other names that people
 * look for. Where countries share a code, the one it mostly stands for comes first. Countries with several area codes
 * under +1 have those in the number; Kosovo has a code of its own; Bouvet, Heard and the outlying islands are uninhabited.
 */
const table = `SA966|Saudi Arabia|المملكة العربية السعودية|Saudi|KSA
US1|United States|الولايات المتحدة|American|USA America أمريكا
RU7|Russia|روسيا|Russian
GB44|United Kingdom|المملكة المتحدة|British|UK Britain England بريطانيا إنجلترا
AU61|Australia|أستراليا|Australian
NZ64|New Zealand|نيوزيلندا|New Zealander
MA212|Morocco|المغرب|Moroccan
RE262|Réunion|ريونيون|Réunionese
SH290|Saint Helena|سانت هيلينا|Saint Helenian
FI358|Finland|فنلندا|Finnish
NO47|Norway|النرويج|Norwegian
FK500|Falkland Islands|جزر فوكلاند|Falkland Islander
GP590|Guadeloupe|غوادلوب|Guadeloupean
NF672|Norfolk Island|جزيرة نورفولك|Norfolk Islander
CW599|Curaçao|كوراساو|Curaçaoan
IT39|Italy|إيطاليا|Italian
AC247|Ascension Island|جزيرة أسنسيون|Ascension Islander
AD376|Andorra|أندورا|Andorran
AE971|United Arab Emirates|الإمارات العربية المتحدة|Emirati|UAE
AF93|Afghanistan|أفغانستان|Afghan
AG1268|Antigua and Barbuda|أنتيغوا وبربودا|Antiguan
AI1264|Anguilla|أنغويلا|Anguillan
AL355|Albania|ألبانيا|Albanian
AM374|Armenia|أرمينيا|Armenian
AO244|Angola|أنغولا|Angolan
AQ672|Antarctica|أنتاركتيكا|Antarctic
AR54|Argentina|الأرجنتين|Argentine
AS1684|American Samoa|ساموا الأمريكية|American Samoan
AT43|Austria|النمسا|Austrian
AW297|Aruba|أروبا|Aruban
AX358|Åland Islands|جزر آلاند|Ålander
AZ994|Azerbaijan|أذربيجان|Azerbaijani
BA387|Bosnia and Herzegovina|البوسنة والهرسك|Bosnian
BB1246|Barbados|بربادوس|Barbadian
BD880|Bangladesh|بنغلاديش|Bangladeshi
BE32|Belgium|بلجيكا|Belgian
BF226|Burkina Faso|بوركينا فاسو|Burkinabè
BG359|Bulgaria|بلغاريا|Bulgarian
BH973|Bahrain|البحرين|Bahraini
BI257|Burundi|بوروندي|Burundian
BJ229|Benin|بنين|Beninese
BL590|Saint Barthélemy|سان بارتليمي|Barthélemois
BM1441|Bermuda|برمودا|Bermudian
BN673|Brunei|بروناي|Bruneian
BO591|Bolivia|بوليفيا|Bolivian
BQ599|Caribbean Netherlands|هولندا الكاريبية|Dutch Caribbean
BR55|Brazil|البرازيل|Brazilian
BS1242|Bahamas|جزر البهاما|Bahamian
BT975|Bhutan|بوتان|Bhutanese
BW267|Botswana|بوتسوانا|Motswana
BY375|Belarus|بيلاروس|Belarusian
BZ501|Belize|بليز|Belizean
CA1|Canada|كندا|Canadian
CC61|Cocos Islands|جزر كوكوس|Cocos Islander
CD243|DR Congo|الكونغو الديمقراطية|Congolese|Democratic Republic of the Congo
CF236|Central African Republic|جمهورية أفريقيا الوسطى|Central African
CG242|Congo|الكونغو|Congolese
CH41|Switzerland|سويسرا|Swiss
CI225|Côte d’Ivoire|ساحل العاج|Ivorian|Ivory Coast
CK682|Cook Islands|جزر كوك|Cook Islander
CL56|Chile|تشيلي|Chilean
CM237|Cameroon|الكاميرون|Cameroonian
CN86|China|الصين|Chinese
CO57|Colombia|كولومبيا|Colombian
CR506|Costa Rica|كوستاريكا|Costa Rican
CU53|Cuba|كوبا|Cuban
CV238|Cape Verde|الرأس الأخضر|Cape Verdean|Cabo Verde
CX61|Christmas Island|جزيرة كريسماس|Christmas Islander
CY357|Cyprus|قبرص|Cypriot
CZ420|Czechia|التشيك|Czech|Czech Republic
DE49|Germany|ألمانيا|German
DJ253|Djibouti|جيبوتي|Djiboutian
DK45|Denmark|الدنمارك|Danish
DM1767|Dominica|دومينيكا|Dominican
DO1|Dominican Republic|جمهورية الدومينيكان|Dominican
DZ213|Algeria|الجزائر|Algerian
EC593|Ecuador|الإكوادور|Ecuadorian
EE372|Estonia|إستونيا|Estonian
EG20|Egypt|مصر|Egyptian
EH212|Western Sahara|الصحراء الغربية|Sahrawi
ER291|Eritrea|إريتريا|Eritrean
ES34|Spain|إسبانيا|Spanish
ET251|Ethiopia|إثيوبيا|Ethiopian
FJ679|Fiji|فيجي|Fijian
FM691|Micronesia|ميكرونيزيا|Micronesian
FO298|Faroe Islands|جزر فارو|Faroese
FR33|France|فرنسا|French
GA241|Gabon|الغابون|Gabonese
GD1473|Grenada|غرينادا|Grenadian
GE995|Georgia|جورجيا|Georgian
GF594|French Guiana|غويانا الفرنسية|French Guianese
GG44|Guernsey|غيرنزي|Guernsey
GH233|Ghana|غانا|Ghanaian
GI350|Gibraltar|جبل طارق|Gibraltarian
GL299|Greenland|غرينلاند|Greenlandic
GM220|Gambia|غامبيا|Gambian
GN224|Guinea|غينيا|Guinean
GQ240|Equatorial Guinea|غينيا الاستوائية|Equatorial Guinean
GR30|Greece|اليونان|Greek
GS500|South Georgia|جورجيا الجنوبية|South Georgian
GT502|Guatemala|غواتيمالا|Guatemalan
GU1671|Guam|غوام|Guamanian
GW245|Guinea-Bissau|غينيا بيساو|Bissau-Guinean
GY592|Guyana|غويانا|Guyanese
HK852|Hong Kong|هونغ كونغ|Hongkonger
HN504|Honduras|هندوراس|Honduran
HR385|Croatia|كرواتيا|Croatian
HT509|Haiti|هايتي|Haitian
HU36|Hungary|المجر|Hungarian|هنغاريا
ID62|Indonesia|إندونيسيا|Indonesian
IE353|Ireland|أيرلندا|Irish
IL972|Israel|إسرائيل|Israeli
IM44|Isle of Man|جزيرة مان|Manx
IN91|India|الهند|Indian
IO246|British Indian Ocean Territory|إقليم المحيط الهندي البريطاني|Chagossian
IQ964|Iraq|العراق|Iraqi
IR98|Iran|إيران|Iranian
IS354|Iceland|آيسلندا|Icelandic
JE44|Jersey|جيرسي|Jersey
JM1|Jamaica|جامايكا|Jamaican
JO962|Jordan|الأردن|Jordanian
JP81|Japan|اليابان|Japanese
KE254|Kenya|كينيا|Kenyan
KG996|Kyrgyzstan|قيرغيزستان|Kyrgyz
KH855|Cambodia|كمبوديا|Cambodian
KI686|Kiribati|كيريباتي|I-Kiribati
KM269|Comoros|جزر القمر|Comorian
KN1869|Saint Kitts and Nevis|سانت كيتس ونيفيس|Kittitian
KP850|North Korea|كوريا الشمالية|North Korean
KR82|South Korea|كوريا الجنوبية|South Korean|كوريا
KW965|Kuwait|الكويت|Kuwaiti
KY1345|Cayman Islands|جزر كايمان|Caymanian
KZ7|Kazakhstan|كازاخستان|Kazakh
LA856|Laos|لاوس|Lao
LB961|Lebanon|لبنان|Lebanese
LC1758|Saint Lucia|سانت لوسيا|Saint Lucian
LI423|Liechtenstein|ليختنشتاين|Liechtensteiner
LK94|Sri Lanka|سريلانكا|Sri Lankan
LR231|Liberia|ليبيريا|Liberian
LS266|Lesotho|ليسوتو|Basotho
LT370|Lithuania|ليتوانيا|Lithuanian
LU352|Luxembourg|لوكسمبورغ|Luxembourger
LV371|Latvia|لاتفيا|Latvian
LY218|Libya|ليبيا|Libyan
MC377|Monaco|موناكو|Monégasque
MD373|Moldova|مولدوفا|Moldovan
ME382|Montenegro|الجبل الأسود|Montenegrin
MF590|Saint Martin|سان مارتن الفرنسية|Saint-Martinois
MG261|Madagascar|مدغشقر|Malagasy
MH692|Marshall Islands|جزر مارشال|Marshallese
MK389|North Macedonia|مقدونيا الشمالية|Macedonian|Macedonia
ML223|Mali|مالي|Malian
MM95|Myanmar|ميانمار|Burmese|Burma بورما
MN976|Mongolia|منغوليا|Mongolian
MO853|Macao|ماكاو|Macanese
MP1670|Northern Mariana Islands|جزر ماريانا الشمالية|Northern Marianan
MQ596|Martinique|مارتينيك|Martinican
MR222|Mauritania|موريتانيا|Mauritanian
MS1664|Montserrat|مونتسرات|Montserratian
MT356|Malta|مالطا|Maltese
MU230|Mauritius|موريشيوس|Mauritian
MV960|Maldives|المالديف|Maldivian
MW265|Malawi|ملاوي|Malawian
MX52|Mexico|المكسيك|Mexican
MY60|Malaysia|ماليزيا|Malaysian
MZ258|Mozambique|موزمبيق|Mozambican
NA264|Namibia|ناميبيا|Namibian
NC687|New Caledonia|كاليدونيا الجديدة|New Caledonian
NE227|Niger|النيجر|Nigerien
NG234|Nigeria|نيجيريا|Nigerian
NI505|Nicaragua|نيكاراغوا|Nicaraguan
NL31|Netherlands|هولندا|Dutch|Holland
NP977|Nepal|نيبال|Nepali
NR674|Nauru|ناورو|Nauruan
NU683|Niue|نيوي|Niuean
OM968|Oman|عُمان|Omani
PA507|Panama|بنما|Panamanian
PE51|Peru|بيرو|Peruvian
PF689|French Polynesia|بولينيزيا الفرنسية|French Polynesian
PG675|Papua New Guinea|بابوا غينيا الجديدة|Papua New Guinean
PH63|Philippines|الفلبين|Filipino
PK92|Pakistan|باكستان|Pakistani
PL48|Poland|بولندا|Polish
PM508|Saint Pierre and Miquelon|سان بيير ومكويلون|Saint-Pierrais
PN64|Pitcairn Islands|جزر بيتكيرن|Pitcairn Islander
PR1|Puerto Rico|بورتوريكو|Puerto Rican
PS970|Palestine|فلسطين|Palestinian
PT351|Portugal|البرتغال|Portuguese
PW680|Palau|بالاو|Palauan
PY595|Paraguay|باراغواي|Paraguayan
QA974|Qatar|قطر|Qatari
RO40|Romania|رومانيا|Romanian
RS381|Serbia|صربيا|Serbian
RW250|Rwanda|رواندا|Rwandan
SB677|Solomon Islands|جزر سليمان|Solomon Islander
SC248|Seychelles|سيشل|Seychellois
SD249|Sudan|السودان|Sudanese
SE46|Sweden|السويد|Swedish
SG65|Singapore|سنغافورة|Singaporean
SI386|Slovenia|سلوفينيا|Slovenian
SJ47|Svalbard and Jan Mayen|سفالبارد وجان ماين|Norwegian
SK421|Slovakia|سلوفاكيا|Slovak
SL232|Sierra Leone|سيراليون|Sierra Leonean
SM378|San Marino|سان مارينو|Sammarinese
SN221|Senegal|السنغال|Senegalese
SO252|Somalia|الصومال|Somali
SR597|Suriname|سورينام|Surinamese
SS211|South Sudan|جنوب السودان|South Sudanese
ST239|São Tomé and Príncipe|ساو تومي وبرينسيب|São Toméan
SV503|El Salvador|السلفادور|Salvadoran
SX1721|Sint Maarten|سانت مارتن الهولندية|Sint Maartener
SY963|Syria|سوريا|Syrian
SZ268|Eswatini|إسواتيني|Swazi|Swaziland سوازيلاند
TA290|Tristan da Cunha|تريستان دا كونا|Tristanian
TC1649|Turks and Caicos Islands|جزر توركس وكايكوس|Turks and Caicos Islander
TD235|Chad|تشاد|Chadian
TF262|French Southern Territories|الأقاليم الجنوبية الفرنسية|French
TG228|Togo|توغو|Togolese
TH66|Thailand|تايلاند|Thai
TJ992|Tajikistan|طاجيكستان|Tajik
TK690|Tokelau|توكيلاو|Tokelauan
TL670|Timor-Leste|تيمور الشرقية|Timorese|East Timor
TM993|Turkmenistan|تركمانستان|Turkmen
TN216|Tunisia|تونس|Tunisian
TO676|Tonga|تونغا|Tongan
TR90|Türkiye|تركيا|Turkish|Turkey
TT1868|Trinidad and Tobago|ترينيداد وتوباغو|Trinidadian
TV688|Tuvalu|توفالو|Tuvaluan
TW886|Taiwan|تايوان|Taiwanese
TZ255|Tanzania|تنزانيا|Tanzanian
UA380|Ukraine|أوكرانيا|Ukrainian
UG256|Uganda|أوغندا|Ugandan
UY598|Uruguay|أورغواي|Uruguayan
UZ998|Uzbekistan|أوزبكستان|Uzbek
VA39|Vatican City|الفاتيكان|Vatican
VC1784|Saint Vincent and the Grenadines|سانت فنسنت وجزر غرينادين|Vincentian
VE58|Venezuela|فنزويلا|Venezuelan
VG1284|British Virgin Islands|جزر العذراء البريطانية|British Virgin Islander
VI1340|U.S. Virgin Islands|جزر العذراء الأمريكية|U.S. Virgin Islander
VN84|Vietnam|فيتنام|Vietnamese
VU678|Vanuatu|فانواتو|Ni-Vanuatu
WF681|Wallis and Futuna|جزر والس وفوتونا|Wallisian
WS685|Samoa|ساموا|Samoan
XK383|Kosovo|كوسوفو|Kosovar
YE967|Yemen|اليمن|Yemeni
YT262|Mayotte|مايوت|Mahoran
ZA27|South Africa|جنوب أفريقيا|South African
ZM260|Zambia|زامبيا|Zambian
ZW263|Zimbabwe|زيمبابوي|Zimbabwean`;

/** The app's countries. */
export const Nationalties = table.split('\n').map((line) => {
  const [codes = '', en = '', ar = '', nationality = '', otherNames = ''] = line.split('|');
  return {
    alpha_2_code: codes.slice(0, 2),
    dial_code: `+${codes.slice(2)}`,
    nationality,
    names: { en, ar },
    otherNames,
  };
});

export type NationaltyRecord = (typeof Nationalties)[number];
