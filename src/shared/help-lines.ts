/** For everybody who may be in another country. Shown above the numbers. */
export const helpAbroad = {
  en: 'Outside Saudi Arabia, call the emergency number of the country you’re in.',
  ar: 'خارج السعودية، اتصل برقم الطوارئ في البلد الذي أنت فيه.',
};

/** Public help lines, in the order of the important numbers. Patients in danger are also shown some. */
export const helpLines = {
  healthMinistry: {
    number: '937',
    nameEn: 'Ministry of Health (MOH) Service Center',
    nameAr: 'مركز اتصال وزارة الصحة ',
  },
  emergencies: {
    number: '997',
    nameEn: 'Saudi Red Crescent – For emergencies',
    nameAr: 'الهلال الأحمر السعودي - لحالات الطوارئ',
  },
  familyCounseling: {
    number: '920033360',
    nameEn: 'Family Counseling Center – Ministry of Human Resources and Social Development',
    nameAr: 'مركز الاستشارات الأسرية- وزارة الموارد البشرية والتنمية الاجتماعية',
  },
  familyDevelopment: {
    number: '920001421',
    nameEn: 'Al-Mawaddah Family Development Association',
    nameAr: 'جمعية المودة للتنمية الأسرية',
  },
  familySafety: {
    number: '1919',
    nameEn: 'National Family Safety Program (for domestic violence cases)',
    nameAr: 'برنامج الأمان الأسري الوطني ( لحالات العنف الأسري )',
  },
  mentalHealth: {
    number: '8009393939',
    nameEn: 'National Center For Mental Health Promotion',
    nameAr: 'المركز الوطني لتعزيز الصحة النفسية',
  },
  children: {
    number: '116111',
    nameEn: 'Child Helpline - Ministry of Human Resources and Social Development',
    nameAr: 'خط مساندة الطفل – وزارة الموارد البشرية والتنمية الاجتماعية',
  },
  humanRights: {
    number: '19922',
    nameEn: 'The Human Rights Commission',
    nameAr: 'الهيئة الوطنية لحقوق الإنسان (لحالات الإساءة والعنف)',
  },
  socialSecurity: {
    number: '19911',
    nameEn: 'Social Security - Ministry of Human Resources and Social Development',
    nameAr: 'الضمان الاجتماعي – وزارة الموارد البشرية والتنمية الاجتماعية',
  },
};

export type HelpLine = keyof typeof helpLines;
