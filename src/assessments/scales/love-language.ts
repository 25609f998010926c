/*
 * Builds a measure of twenty pages, each offering two things to choose between, and gives it to
 * `questionsOf`. The pages aren't written out: `pairs` says which two languages meet on a page,
 * `choiceOf` takes the next unused text of each from `languages`, and `codes` supplies the number
 * that is stored. These numbers return in the bands as `only`, so the total names one of five
 * kinds and isn't a score. Everything is computed while the module loads, which is why the lists
 * stand first, then the function, then the pages.
 */
import { type LocalText } from '@/server/app-types';
import { setLoveLangScale } from '@/server/assessments';
import { type Choice, type Question, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

/** What makes people feel loved. Each page sets one thing from two of these lists beside each other. */
const languages = {
  words: [
    { ar: 'أن أسمع «أنا فخور بك»', en: 'Hearing “I’m proud of you”' },
    { ar: 'أن أُشكر على ما أفعله', en: 'Being thanked for what I do' },
    { ar: 'رسالة لطيفة في منتصف اليوم', en: 'A kind message in the middle of the day' },
    { ar: 'أن أسمع ما يعجب الآخر فيّ', en: 'Hearing what somebody likes about me' },
    { ar: 'كلمات تشجعني قبل يوم مهم', en: 'Encouraging words before an important day' },
    { ar: 'أن أُمدح أمام الآخرين', en: 'Being praised in front of others' },
    { ar: 'كلمة طيبة عندما أخطئ', en: 'A kind word when I’ve made a mistake' },
    { ar: 'أن أسمع «أحبك» دون مناسبة', en: 'Hearing “I love you” for no special reason' },
  ],
  time: [
    { ar: 'حديث طويل والهاتف بعيد', en: 'A long talk, with the phones put away' },
    { ar: 'أن نمشي معًا في المساء', en: 'Going for a walk together in the evening' },
    { ar: 'أن نطبخ معًا', en: 'Cooking together' },
    { ar: 'أن يترك من أحب ما بيده ويجلس معي', en: 'Somebody putting everything aside to sit with me' },
    { ar: 'رحلة قصيرة لنا وحدنا', en: 'A short trip, just the two of us' },
    { ar: 'وجبة معًا بلا استعجال', en: 'A meal together without any hurry' },
    { ar: 'مساء هادئ نقضيه معًا', en: 'Spending a quiet evening together' },
    { ar: 'هواية نمارسها معًا', en: 'A hobby that we share' },
  ],
  gifts: [
    { ar: 'هدية صغيرة بلا مناسبة', en: 'A small gift for no special reason' },
    { ar: 'أن يُهدى إليّ شيء ذكرته مرة', en: 'Being given something I once mentioned' },
    { ar: 'أن تُحضَر لي حلوى أحبها', en: 'Being brought a sweet that I like' },
    { ar: 'هدية تذكرني بيوم جميل', en: 'A gift that reminds me of a lovely day' },
    { ar: 'هدية صُنعت من أجلي', en: 'A gift that was made for me' },
    { ar: 'هدية في يوم يهمني', en: 'A gift on a day that matters to me' },
    { ar: 'تذكار من سفر', en: 'Something brought back from a journey' },
    { ar: 'شيء صغير أحمله معي كل يوم', en: 'Something small that I can carry every day' },
  ],
  help: [
    { ar: 'أن يُنجَز عني عمل يتعبني', en: 'Being spared a chore that tires me' },
    { ar: 'أن يُعَدّ لي الطعام وأنا متعب', en: 'Having a meal made for me when I’m tired' },
    { ar: 'أن أُساعَد في عمل تأخرت فيه', en: 'Being helped with work that I’m behind with' },
    { ar: 'أن يُصلَح ما تعطل قبل أن أطلب', en: 'Something being repaired before I ask' },
    { ar: 'أن يُعتنى بي عندما أمرض', en: 'Being looked after when I’m ill' },
    { ar: 'أن تُقضى عني بعض المشاوير', en: 'Having errands run for me' },
    { ar: 'أن يُحمل عني همّ الترتيبات', en: 'Somebody else seeing to the arrangements' },
    { ar: 'أن نتقاسم أعمال البيت', en: 'Sharing the housework' },
  ],
  touch: [
    { ar: 'عناق بعد يوم طويل', en: 'A hug after a long day' },
    { ar: 'أن نمسك بأيدي بعضنا', en: 'Holding hands' },
    { ar: 'يد على كتفي وأنا قلق', en: 'A hand on my shoulder when I’m worried' },
    { ar: 'أن نجلس متقاربين', en: 'Sitting close to each other' },
    { ar: 'عناق عند اللقاء', en: 'A hug when we meet' },
    { ar: 'رأس يستند إلى كتفي', en: 'A head leaning on my shoulder' },
    { ar: 'لمسة حانية ونحن نتحدث', en: 'A gentle touch while we talk' },
    { ar: 'عناق طويل عند الوداع', en: 'A long hug when we part' },
  ],
} satisfies Record<string, LocalText[]>;

/**
 * Taken from the keys of `languages`, which `satisfies` keeps as five exact names; an annotation
 * with `Record<string, …>` would widen them to any string. The compiler therefore demands a number
 * in `codes` for each language and rejects a misspelt name in `pairs`. It doesn't check the rest:
 * a new language would still need its pairs, a band with its number and a higher `maximum`. Touch,
 * number 5, has no `only`, because the last band takes what the other four leave.
 */
type Language = keyof typeof languages;

/** By the numbers under which the server knows them. */
const codes: Record<Language, number> = { words: 1, time: 2, gifts: 3, help: 4, touch: 5 };

/** Every two languages meet twice, and each of the two stands above once. */
const pairs: [Language, Language][] = [
  ['words', 'time'],
  ['gifts', 'help'],
  ['touch', 'words'],
  ['time', 'gifts'],
  ['help', 'touch'],
  ['words', 'gifts'],
  ['time', 'help'],
  ['gifts', 'touch'],
  ['help', 'words'],
  ['touch', 'time'],
  ['help', 'gifts'],
  ['time', 'words'],
  ['touch', 'help'],
  ['gifts', 'words'],
  ['help', 'time'],
  ['words', 'touch'],
  ['gifts', 'time'],
  ['words', 'help'],
  ['touch', 'gifts'],
  ['time', 'touch'],
];

/** The text of a language that is next in turn, stored under its place in the list: `words1` to `words8`. */
const choiceOf = (language: Language, page: number): Choice => {
  // Counts the earlier pages that show this language; `page` starts at 0, and `slice` leaves out
  // the page itself. On the third page, `page` is 2 and the pair is touch and words: words has
  // appeared once before, so its turn is 1, while touch hasn't appeared and gets 0. Each language
  // stands in eight pairs, so the turn runs from 0 to 7 and no text comes up twice. Moving a pair
  // changes which texts meet on the pages after it, since the count depends on the order.
  const turn = pairs.slice(0, page).filter((pair) => pair.includes(language)).length;
  // For words on the third page this gives the key `words2`, the value 1 and the second text of
  // its list. The value is the same on all eight pages of a language, so the key alone tells which
  // text was chosen. Because the key is a place in the list, reordering the texts would give
  // stored answers another meaning. The `!` holds only while each list has at least as many texts
  // as its language has pairs: a ninth pair with eight texts would leave the label undefined, and
  // the compiler wouldn't say so.
  return { key: `${language}${turn + 1}`, value: codes[language], label: languages[language][turn]! };
};

/**
 * The choices keep the order of the pair, so the first language named stands above. The first page
 * becomes `page1` with `words1` and `time1`, the last `page20` with `time8` and `touch8`. Since
 * each choice brings its own key, the answer is filed under that one, and `page1` only names the
 * question. There is no `text` here, so the measure has to keep its `heading`. The catalogue
 * states twenty questions by hand, and that number must follow the length of `pairs`.
 */
const pages = pairs.map((pair, page): Question => ({
  key: `page${page + 1}`,
  choices: pair.map((language) => choiceOf(language, page)),
}));

/** Which of five ways of being loved means most to somebody. */
export const loveLanguage: ScaleContents = {
  kind: 'love-language-test',
  heading: { ar: 'ما الذي يُشعرك بالحب أكثر؟', en: 'What makes you feel more loved?' },
  questions: pages,
  bands: {
    loveLanguageEncouragement: {
      only: 1,
      name: { ar: 'كلمات التشجيع', en: 'Words of encouragement' },
      description: {
        ar: [
          'تشعر بالحب أكثر عندما تسمعه: في شكر أو مدح أو كلمة طيبة. ولهذا قد تؤلمك الكلمة القاسية أكثر من غيرك.',
          'أخبر من تحب أي كلمات تبقى معك. واسأله عمّا يُشعره هو بالحب، فقد يكون شيئًا آخر.',
        ].join('\n'),
        en: [
          'You feel most loved when you hear it: in thanks, praise or a kind word. That is why harsh words may hurt you more than others.',
          'Tell those you love which words stay with you. And ask what makes them feel loved, as it may be something else.',
        ].join('\n'),
      },
    },
    loveLanguageTime: {
      only: 2,
      name: { ar: 'الوقت معًا', en: 'Time together' },
      description: {
        ar: [
          'تشعر بالحب أكثر عندما يكون من تحب حاضرًا معك بكل اهتمامه. ولهذا قد يؤلمك الانشغال عنك أكثر من غيرك.',
          'اقترح وقتًا ثابتًا لكما، ولو نصف ساعة والهاتف بعيد. واسأل من تحب عمّا يُشعره هو بالحب، فقد يكون شيئًا آخر.',
        ].join('\n'),
        en: [
          'You feel most loved when somebody is there with all their attention. That is why it may hurt you more than others when people are too busy for you.',
          'Suggest a regular time for the two of you, even half an hour without phones. And ask those you love what makes them feel loved, as it may be something else.',
        ].join('\n'),
      },
    },
    loveLanguageGifts: {
      only: 3,
      name: { ar: 'الهدايا', en: 'Gifts' },
      description: {
        ar: [
          'تشعر بالحب أكثر عندما ترى أن أحدًا فكّر فيك واختار لك شيئًا. ليس الثمن ما يهمك، بل أنك كنت في باله.',
          'قل لمن تحب إن الأشياء الصغيرة تكفيك. واسأله عمّا يُشعره هو بالحب، فقد يكون شيئًا آخر.',
        ].join('\n'),
        en: [
          'You feel most loved when you see that somebody thought of you and chose something for you. It isn’t the price that matters, but that you were on their mind.',
          'Tell those you love that small things are enough. And ask what makes them feel loved, as it may be something else.',
        ].join('\n'),
      },
    },
    loveLanguageService: {
      only: 4,
      name: { ar: 'المساعدة', en: 'Acts of help' },
      description: {
        ar: [
          'تشعر بالحب أكثر عندما يخفف عنك أحد ما يثقل يومك. الأفعال تقول لك ما لا تقوله الكلمات.',
          'لا تنتظر أن يُلاحَظ تعبك: اطلب شيئًا محددًا، واشكر من يفعله. واسأل من تحب عمّا يُشعره هو بالحب، فقد يكون شيئًا آخر.',
        ].join('\n'),
        en: [
          'You feel most loved when somebody takes a weight off your day. To you, actions say what words don’t.',
          'Don’t wait for others to notice that you’re tired: ask for something definite, and thank them for it. And ask those you love what makes them feel loved, as it may be something else.',
        ].join('\n'),
      },
    },
    loveLanguagePhysicalTouch: {
      name: { ar: 'اللمس', en: 'Touch' },
      description: {
        ar: [
          'تشعر بالحب أكثر بالقرب: في عناق، أو يد تمسك بيدك. يطمئنك ذلك أكثر من الكلام.',
          'أخبر من تحب متى تحتاج إلى عناق، واسأله قبل ذلك عمّا يرتاح له. فقد يكون ما يُشعره هو بالحب شيئًا آخر.',
        ].join('\n'),
        en: [
          'You feel most loved through closeness: a hug, or a hand that holds yours. It reassures you more than talking does.',
          'Tell those you love when you need a hug, and ask what they’re comfortable with. What makes them feel loved may be something else.',
        ].join('\n'),
      },
    },
  },
  maximum: 5,
  ringColor: '#13C06D',
  invitation: {
    ar: 'ما الذي يُشعرك بالحب أكثر؟ مقياس قصير للغة الحب.',
    en: 'What makes you feel most loved? A short love language assessment.',
  },
  shared: {
    ar: 'أجريت مقياس لغة الحب في هالفيو. لغتي هي:',
    en: 'I took the love language assessment on Halvio. My language:',
  },
  save: setLoveLangScale,
};

/**
 * Needs `loveLanguage` complete, with its pages already built, so it has to stay at the end.
 * Unlike the anxiety measure, this one passes no `change`, which the contents allow, and no
 * `reference`.
 */
const LoveLanguageTest = questionsOf(loveLanguage);
/**
 * The result of a single call, shared by all who import it. The contents are also available by
 * name, as `loveLanguage`.
 */
export default LoveLanguageTest;
