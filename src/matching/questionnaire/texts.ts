/*
 * Holds the words of the questionnaire in English and Arabic, including the fixed choices for
 * gender, experience and type. The two languages carry the same keys, and their choices the same
 * `id`, `value`, `min` and `max`, because these go into the stored answers while only `title` and
 * `hint` are for reading. Heading pieces are drawn one after another with nothing between them, so
 * the space at the edge of a piece is needed. Each piece also serves as its own React key, so two
 * pieces of one heading must not be equal. The ids under `helpFiltrationPreferChoice` are replaced
 * by server ids in `HelpFiltrationDataStep4`, which takes the doctor first and the therapist
 * second, so that order must stay.
 */
import { defineStrings } from '@/foundation/strings/define';

/** Each heading is a list of pieces in colours of the palette. */
export const questionnaireTexts = defineStrings({
  en: {
    progressOfMatching: 'How far you are',
    seeSuggestions: 'See who fits',
    answersNotOffered: 'The answers didn’t load',
    answersNotOfferedHint: 'Please try again. You can also skip this question.',
    nothingToChoose: 'There is nothing to choose here. Just go on to the next question.',

    helpFiltrationMainCategoriesTitle: [
      { text: 'What would you like ', color: 'BlackBase' },
      { text: 'help with?', color: 'BlueBase' },
    ],
    chooseUpToTwo: 'Choose one or two.',
    maximumTwoCategory: 'You can choose two at most. To add this one, take another one out first.',
    helpFiltrationSubCategoriesTitle: [
      { text: 'What are you ', color: 'BlackBase' },
      { text: 'going through?', color: 'BlueBase' },
    ],
    chooseAllThatFit: 'Choose everything that fits.',

    helpFiltrationConsultantPrefer: [
      { text: 'Who would you rather ', color: 'BlackBase' },
      { text: 'talk to?', color: 'BlueBase' },
    ],
    helpFiltrationPreferChoice: [
      {
        id: 'helpFiltrationPreferChoice001',
        title: 'Doctor',
        hint: 'Finds out what it is and can prescribe medicine',
      },
      {
        id: 'helpFiltrationPreferChoice002',
        title: 'Therapist',
        hint: 'Helps by talking and practising with you, without medicine',
      },
    ],

    helpFiltrationConsultantGenderTitle: [
      { text: 'With whom do you ', color: 'BlackBase' },
      { text: 'feel at ease?', color: 'BlueBase' },
    ],
    helpFiltrationGenderChoice: [
      { id: 'female', title: 'A woman', value: 'female' },
      { id: 'male', title: 'A man', value: 'male' },
      { id: 'all', title: 'Either is fine', value: 'all' },
    ],

    helpFiltrationLangTitle: [
      { text: 'Which language ', color: 'BlackBase' },
      { text: 'comes easiest?', color: 'BlueBase' },
    ],

    helpFiltrationConsultantExperienceTitle: [
      { text: 'How much ', color: 'BlackBase' },
      { text: 'experience', color: 'BlueBase' },
      { text: ' should they have?', color: 'BlackBase' },
    ],
    helpFiltrationExperienceChoice: [
      { id: 'any', title: 'It doesn’t matter' },
      { id: 'upToFive', title: 'Up to 5 years', min: 0, max: 5 },
      { id: 'fiveToTen', title: '5 to 10 years', min: 5, max: 10 },
      { id: 'overTen', title: 'More than 10 years', min: 10 },
    ],

    helpFiltrationConsultantTypeTitle: [
      { text: 'What should the sessions ', color: 'BlackBase' },
      { text: 'be about?', color: 'BlueBase' },
    ],
    helpFiltrationTypeChoice: [
      { id: 'psychological', title: 'Me and how I feel', value: 'Psychological' },
      { id: 'family', title: 'My marriage or family', value: 'Family Consultant' },
      { id: 'unsure', title: 'I’m not sure yet' },
    ],

    helpFiltrationConsultantBudgetTitle: [
      { text: 'Which price ', color: 'BlackBase' },
      { text: 'suits you?', color: 'BlueBase' },
    ],
    // Title for a price range without an upper end. `titleOf` in the step data calls it when
    // `maxPrice` equals Number.MAX_SAFE_INTEGER and passes `minPrice`, so a range from 200 upwards
    // reads 'More than 200'. The amount comes from the argument alone; the number in the key has
    // no effect. Ranges with both ends don't use a text from here: they are built from the two
    // rounded prices, as in '200 - 90'. The price is put in as it is, without rounding, separators
    // or a currency, and the icon at the end of the card stands for the money.
    moreThan400: (price: number) => `More than ${price}`,
  },
  ar: {
    progressOfMatching: 'ما أنجزته من الأسئلة',
    seeSuggestions: 'اعرض من يناسبني',
    answersNotOffered: 'تعذّر تحميل الإجابات',
    answersNotOfferedHint: 'حاول مرة أخرى، ويمكنك أيضًا تخطي هذا السؤال.',
    nothingToChoose: 'لا توجد خيارات هنا. انتقل إلى السؤال التالي.',

    helpFiltrationMainCategoriesTitle: [
      { text: 'فيمَ تودّ أن ', color: 'BlackBase' },
      { text: 'نساعدك؟', color: 'BlueBase' },
    ],
    chooseUpToTwo: 'اختر موضوعًا أو اثنين.',
    maximumTwoCategory: 'يمكنك اختيار موضوعين على الأكثر. لإضافة هذا الموضوع، ألغِ اختيار موضوع آخر أولًا.',
    helpFiltrationSubCategoriesTitle: [
      { text: 'ما الذي ', color: 'BlackBase' },
      { text: 'تمرّ به؟', color: 'BlueBase' },
    ],
    chooseAllThatFit: 'اختر كل ما ينطبق عليك.',

    helpFiltrationConsultantPrefer: [
      { text: 'مع من تفضّل ', color: 'BlackBase' },
      { text: 'أن تتحدث؟', color: 'BlueBase' },
    ],
    helpFiltrationPreferChoice: [
      {
        id: 'helpFiltrationPreferChoice001',
        title: 'طبيب',
        hint: 'يشخّص الحالة ويمكنه وصف الأدوية',
      },
      {
        id: 'helpFiltrationPreferChoice002',
        title: 'معالج',
        hint: 'يساعدك بالحوار والتدريب، دون أدوية',
      },
    ],

    helpFiltrationConsultantGenderTitle: [
      { text: 'مع من ', color: 'BlackBase' },
      { text: 'ترتاح أكثر؟', color: 'BlueBase' },
    ],
    helpFiltrationGenderChoice: [
      { id: 'female', title: 'مختصة', value: 'female' },
      { id: 'male', title: 'مختص', value: 'male' },
      { id: 'all', title: 'لا فرق عندي', value: 'all' },
    ],

    helpFiltrationLangTitle: [
      { text: 'بأي لغة ', color: 'BlackBase' },
      { text: 'ترتاح في الحديث؟', color: 'BlueBase' },
    ],

    helpFiltrationConsultantExperienceTitle: [
      { text: 'كم سنة ', color: 'BlackBase' },
      { text: 'من الخبرة', color: 'BlueBase' },
      { text: ' تفضّل؟', color: 'BlackBase' },
    ],
    helpFiltrationExperienceChoice: [
      { id: 'any', title: 'لا فرق عندي' },
      { id: 'upToFive', title: 'حتى 5 سنوات', min: 0, max: 5 },
      { id: 'fiveToTen', title: 'من 5 إلى 10 سنوات', min: 5, max: 10 },
      { id: 'overTen', title: 'أكثر من 10 سنوات', min: 10 },
    ],

    helpFiltrationConsultantTypeTitle: [
      { text: 'عمّ تودّ أن ', color: 'BlackBase' },
      { text: 'تتحدث في الجلسات؟', color: 'BlueBase' },
    ],
    helpFiltrationTypeChoice: [
      { id: 'psychological', title: 'عن نفسي وما أشعر به', value: 'Psychological' },
      { id: 'family', title: 'عن زواجي أو أسرتي', value: 'Family Consultant' },
      { id: 'unsure', title: 'لا أعرف بعد' },
    ],

    helpFiltrationConsultantBudgetTitle: [
      { text: 'أي سعر ', color: 'BlackBase' },
      { text: 'يناسبك؟', color: 'BlueBase' },
    ],
    // Has to stay a function of one number like its English counterpart, because `titleOf` calls
    // whichever language is in use in the same way. The price follows the words here too, and a
    // plain number in a template is written in Latin digits, so 200 gives the Arabic words
    // followed by 200. A number is also written without separators: 1500 stays 1500.
    moreThan400: (price: number) => `أكثر من ${price}`,
  },
});
