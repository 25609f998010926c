import { defineStrings } from '@/foundation/strings/define';

export const medicalCatalogueTexts = defineStrings({
  en: {
    medicalTestPackage: 'Test packages',
    medicalTestHint:
      'Tiredness, a low mood or worry sometimes come from the body. These packages show whether that is so.',
    checkNow: 'Order it',
    packageNotLoaded: 'We couldn’t load this package',
    packageNotForSale: 'This package can’t be ordered at the moment.',
  },
  ar: {
    medicalTestPackage: 'باقات التحاليل',
    medicalTestHint:
      'قد يكون سبب التعب أو القلق أو انخفاض المزاج في الجسم أحيانًا. تساعدك هذه الباقات على معرفة ذلك.',
    checkNow: 'اطلبها الآن',
    packageNotLoaded: 'تعذر تحميل هذه الباقة',
    packageNotForSale: 'لا يمكن طلب هذه الباقة حاليًا.',
  },
});
