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
