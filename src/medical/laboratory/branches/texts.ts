/*
 * Words for choosing a city and then a branch, in English and Arabic. `city` and `address` are the
 * titles of the two fields, `city2` and `state2` what they say while empty. `placeNotFound`
 * answers a search without a match, `noBranchHere` a city whose list is empty before any search,
 * and `noPriceYet` a press on confirm when a price is missing.
 */
import { defineStrings } from '@/foundation/strings/define';

export const medicalBranchesTexts = defineStrings({
  en: {
    selectLocation: 'Choose a branch',
    addYourInfo: 'Where would you like to have your tests taken?',
    city: 'City',
    city2: 'Choose your city',
    address: 'Address',
    state2: 'Choose a branch',
    branches: 'Cities with a branch',
    searchinCityName: 'Search for a city',
    searchinStateName: 'Search for a branch',
    noBranchHere: 'There is no branch in this city yet',
    noBranchHereHint: 'Choose a city near you.',
    placeNotFound: 'No place has this name',
    noPriceYet: 'The price of these tests isn’t known right now. Please try again later.',
  },
  ar: {
    selectLocation: 'اختر الفرع',
    addYourInfo: 'أين تود إجراء تحاليلك؟',
    city: 'المدينة',
    city2: 'اختر مدينتك',
    address: 'العنوان',
    state2: 'اختر فرعًا',
    branches: 'مدن فيها فروع',
    searchinCityName: 'ابحث عن مدينة',
    searchinStateName: 'ابحث عن فرع',
    noBranchHere: 'لا يوجد فرع في هذه المدينة بعد',
    noBranchHereHint: 'اختر مدينة قريبة منك.',
    placeNotFound: 'لا يوجد مكان بهذا الاسم',
    noPriceYet: 'سعر هذه التحاليل غير معروف الآن. حاول مرة أخرى لاحقًا.',
  },
});
