/*
 * Holds the contents of a questionnaire for somebody who is thinking about marriage, and turns
 * them into the value that the module exports by default. The 25 statements share one list of
 * answers, which comes from the frequencies helper instead of being written out here, and ask
 * joins the two into questions. The contents object adds the result bands with their advice, the
 * highest total, the texts for inviting and sharing, and the server call passed on as save. All of
 * it is built once at load, and questionsOf receives the finished object at the end.
 */
import { setMarriageReadiness } from '@/server/assessments';
import { ask, type ScaleContents } from './contents';
import { frequencies } from './frequencies';
import { questionsOf } from '../questions/QuestionScreen';

/** What a marriage rests on, asked of somebody who isn't married yet. Agreeing always speaks for being ready. */
export const marriageReadiness: ScaleContents = {
  kind: 'marriage-readiness-test',
  lead: {
    ar: 'كم مرة ينطبق عليك ما يلي؟',
    en: 'How often is this true of you?',
  },
  questions: ask(
    {
      marriageIsMyOwnDecision: {
        ar: 'أشعر بأن الزواج قراري أنا، لا قرار من حولي',
        en: 'I feel that marriage is my own decision, not that of the people around me',
      },
      tellOthersHowIFeel: {
        ar: 'أعبّر للمقربين مني عمّا أشعر به',
        en: 'I tell people who are close to me how I feel',
      },
      listenToOtherViews: {
        ar: 'أستمع حتى النهاية إلى من يخالفني الرأي',
        en: 'I listen to the end when somebody disagrees with me',
      },
      admitMyMistakes: {
        ar: 'أعترف بخطئي وأعتذر عنه',
        en: 'I admit my mistakes and say sorry for them',
      },
      calmDownBeforeIAnswer: {
        ar: 'عندما أغضب، أهدأ قبل أن أرد',
        en: 'When I’m angry, I calm down before I answer',
      },
      acceptDifferences: {
        ar: 'أتقبّل أن يعيش غيري بطريقة تختلف عن طريقتي',
        en: 'I accept that others live differently from me',
      },
      keepMyPromises: { ar: 'ألتزم بما أعد به', en: 'I keep my promises' },
      doMyShareAtHome: {
        ar: 'أقوم بنصيبي من أعمال البيت دون أن يُطلب مني',
        en: 'I do my share at home without being asked',
      },
      liveWithinMyMeans: {
        ar: 'أخطط لمصروفي وأعيش في حدود دخلي',
        en: 'I plan what I spend and live within my means',
      },
      talkOpenlyAboutMoney: {
        ar: 'أستطيع أن أتحدث عن المال بصراحة',
        en: 'I can talk openly about money',
      },
      decideTogether: {
        ar: 'أستشير من يعنيه الأمر قبل أن أقرر',
        en: 'Before I decide, I ask those whom it concerns',
      },
      keepSecrets: {
        ar: 'أحفظ خصوصية المقربين مني وأسرارهم',
        en: 'I keep private what people close to me have told me',
      },
      setKindLimits: {
        ar: 'أضع حدودًا بلطف عندما يتدخل أحد في حياتي',
        en: 'I set kind limits when somebody interferes in my life',
      },
      getOnWithFamilies: {
        ar: 'أعامل أهل من أحب باحترام، وإن اختلفت معهم',
        en: 'I treat the family of those I love with respect, even when we disagree',
      },
      lookAfterMyHealth: { ar: 'أعتني بصحتي وبنومي', en: 'I look after my health and my sleep' },
      copeWithPressure: {
        ar: 'أجد ما يريحني وقت الضغط دون أن أؤذي نفسي أو غيري',
        en: 'Under pressure I find relief without hurting myself or others',
      },
      askForHelp: { ar: 'أطلب المساعدة عندما أحتاج إليها', en: 'I ask for help when I need it' },
      noticeWhatOthersNeed: {
        ar: 'أنتبه إلى ما يحتاج إليه من حولي',
        en: 'I notice what people around me need',
      },
      letGoAfterAQuarrel: {
        ar: 'بعد أن ينتهي الخلاف لا أعود إليه',
        en: 'Once a quarrel is settled, I let it rest',
      },
      askWhatWasMeant: {
        ar: 'أسأل عمّا يقصده الآخر قبل أن أحكم عليه',
        en: 'I ask what somebody meant before I judge',
      },
      giveOthersTimeOfTheirOwn: {
        ar: 'أرتاح لأن يقضي من أحب وقتًا مع نفسه أو أصدقائه',
        en: 'I’m at ease when those I love spend time alone or with friends',
      },
      knowWhatMattersToMe: {
        ar: 'أستطيع أن أقول ما لا أتنازل عنه في الزواج، ولماذا',
        en: 'I can say what I wouldn’t give up in a marriage, and why',
      },
      talkAboutChildren: {
        ar: 'أستطيع أن أتحدث عن رأيي في الإنجاب والتربية',
        en: 'I can talk about how I see having children and bringing them up',
      },
      talkAboutIntimacy: {
        ar: 'أستطيع أن أتحدث باحترام عمّا أنتظره من العلاقة الحميمة',
        en: 'I can talk respectfully about what I hope for in intimacy',
      },
      valueTheOtherOpinion: {
        ar: 'أرى أن رأي شريك الحياة يساوي رأيي',
        en: 'I see a partner’s opinion as equal to mine',
      },
    },
    frequencies(1),
  ),
  bands: {
    marriageReadinessLowProbability: {
      below: 25,
      name: { ar: 'استعداد منخفض', en: 'Low readiness' },
      nameInLists: { ar: 'استعداد منخفض للزواج', en: 'Low readiness for marriage' },
      description: {
        ar: [
          'تقول إجاباتك إن كثيرًا مما يقوم عليه الزواج ما زال جديدًا عليك. لا عيب في ذلك، فكله يُتعلَّم.',
          'خذ وقتك، وابدأ بأمر واحد، مثل التعبير عمّا تشعر به. ويمكن لمختص أن يرافقك في ذلك.',
        ].join('\n'),
        en: [
          'Your answers say that much of what a marriage rests on is still new to you. There is nothing wrong with that: all of it can be learned.',
          'Take your time and begin with one thing, such as saying how you feel. A specialist can go along with you.',
        ].join('\n'),
      },
    },
    marriageReadinessAverageProbability: {
      below: 60,
      name: { ar: 'استعداد متوسط', en: 'Some readiness' },
      nameInLists: { ar: 'استعداد متوسط للزواج', en: 'Some readiness for marriage' },
      description: {
        ar: [
          'لديك بداية، وما زالت أمور مهمة تحتاج إلى وقت قبل الزواج. لا تقيس هذه النتيجة قيمتك، ولا تقول إنك ستنجح أو تفشل.',
          'تذكّر الأسئلة التي أجبت عنها بـ«أبدًا» أو «نادرًا»: هي أفضل ما تبدأ به. تدرّب عليها مع من تثق بهم، وتحدث عنها مع من تفكر في الزواج منه. ويمكن لمختص في الإرشاد قبل الزواج أن يساعدك.',
        ].join('\n'),
        en: [
          'You’ve made a start, and some important things still need time before you marry. This result doesn’t measure your worth, nor does it say whether a marriage will succeed.',
          'Think back to the questions that you answered with “never” or “rarely”: they’re the best place to begin. Practise with people you trust, and talk about them with the person you’re thinking of marrying. A specialist in premarital counselling can help.',
        ].join('\n'),
      },
    },
    marriageReadinessHighProbability: {
      name: { ar: 'استعداد جيد', en: 'Good readiness' },
      nameInLists: { ar: 'استعداد جيد للزواج', en: 'Good readiness for marriage' },
      description: {
        ar: [
          'تقول إجاباتك إن لديك أساسًا جيدًا للزواج. وهذا لا يعني أن كل شيء جاهز، ولا أن الوقت أو الشخص مناسب: هذا تقرره أنت.',
          'تحدثا قبل الزواج عن المال والسكن والأبناء والعمل والأهل. وإن أجبت عن بعض الأسئلة بـ«أبدًا» أو «نادرًا» فابدأ بها. وجلسة قبل الزواج مع مختص تفيد المستعدين أيضًا.',
        ].join('\n'),
        en: [
          'Your answers say that you have a good foundation for marriage. That doesn’t mean that everything is ready, or that it’s the right time or the right person: that is for you to decide.',
          'Before you marry, talk about money, where to live, children, work and your families. If you answered some questions with “never” or “rarely”, begin with those. A session with a specialist before the wedding is good for couples who are ready, too.',
        ].join('\n'),
      },
    },
  },
  maximum: 125,
  ringColor: '#6349FA',
  invitation: {
    ar: 'قبل الزواج: مقياس يبيّن ما أنت مستعد له وما يستحق الحديث عنه.',
    en: 'Before a marriage: this assessment shows what you’re ready for, and what is worth talking about.',
  },
  shared: {
    ar: 'أجريت مقياس الاستعداد للزواج في هالفيو، ونتيجتي:',
    en: 'I took the marriage readiness assessment on Halvio. My result:',
  },
  save: setMarriageReadiness,
};

/**
 * The maximum of 125 is 25 statements times a top answer of 5, so it depends both on the number of
 * statements and on the scale that frequencies(1) supplies. One more statement would make it 130,
 * and the band limits would need another look too. At the limit of 60, a total of 59 still counts
 * as average, while 60 is no longer below it and belongs to the last band, which has no limit of
 * its own. Fifteen answers of 2 and ten of 3 give 30 + 30 = 60, just enough for it; answering 2
 * throughout gives 50 and stays average.
 */
const MarriageReadinessMeasurement = questionsOf(marriageReadiness);
/**
 * Two of the descriptions send people back to the questions they answered with “never” or
 * “rarely”, in both languages. Those words have to match labels that are written in the
 * frequencies helper, not here, so a new wording there calls for a change to these texts as well.
 * Even the highest band gives this advice, because a good total can hide single low answers:
 * twenty answers of 5 and five of 1 still add up to 105. The statements are all worded so that a
 * frequent answer is a good sign, and a new one must keep to that, since they share a single scale
 * with no reversed values.
 */
export default MarriageReadinessMeasurement;
