/** For patients whose own number is of another country. It stands above the numbers. */
export const helpAbroad = {
  en: 'Call the emergency number of the country you’re in; the numbers below are Saudi ones.',
  ar: 'اتصل برقم الطوارئ في البلد الذي أنت فيه، فالأرقام أدناه سعودية.',
};

/** Public help lines for somebody who may be in danger, as the important numbers show them. */
export const helpLines = {
  familySafety: {
    number: '1919',
    nameEn: 'National Family Safety Program (for domestic violence cases)',
    nameAr: 'برنامج الأمان الأسري الوطني ( لحالات العنف الأسري )',
  },
  emergencies: {
    number: '997',
    nameEn: 'Saudi Red Crescent – For emergencies',
    nameAr: 'الهلال الأحمر السعودي - لحالات الطوارئ',
  },
  healthMinistry: {
    number: '937',
    nameEn: 'Ministry of Health (MOH) Service Center',
    nameAr: 'مركز اتصال وزارة الصحة ',
  },
  mentalHealth: {
    number: '8009393939',
    nameEn: 'National Center For Mental Health Promotion',
    nameAr: 'المركز الوطني لتعزيز الصحة النفسية',
  },
};

export type HelpLine = keyof typeof helpLines;
