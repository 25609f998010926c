/*
 * Words for the list of packages and for the page of one package, in English and Arabic.
 * `packageNotForSale` stands where the price would be when there is none, and `packageNotLoaded`
 * heads the problem that offers a retry.
 */
import { defineStrings } from '@/foundation/strings/define';

export const medicalCatalogueTexts = defineStrings({
  en: {
    medicalTestPackage: 'Test packages',
    medicalTestHint:
      'Tiredness, a low mood or worry sometimes come from the body. A test can help to find that out.',
    checkNow: 'Order it',
    packageNotLoaded: 'We couldn’t load this package',
    packageNotForSale: 'This package can’t be ordered at the moment.',
  },
  ar: {
    medicalTestPackage: 'باقات التحاليل',
    medicalTestHint: 'قد يكون للتعب أو القلق أو انخفاض المزاج سبب جسدي. وقد تساعد التحاليل على معرفة ذلك.',
    checkNow: 'اطلبها الآن',
    packageNotLoaded: 'تعذّر تحميل هذه الباقة',
    packageNotForSale: 'لا يمكن طلب هذه الباقة حاليًا.',
  },
});
