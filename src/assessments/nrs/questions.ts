import { type Question } from '../scales/contents';

/**
 * About one close relationship, whoever the other one is. In each question one answer puts the patient's own needs
 * first, one gives them up, and one leaves room for both. None is there to shame: people only choose what they can own
 * up to.
 */
export const questions: Question[] = [
  {
    key: 'disagreement',
    text: {
      ar: 'عندما تختلفان، كيف ينتهي الأمر غالبًا؟',
      en: 'When the two of you disagree, how does it usually end?',
    },
    choices: [
      {
        value: 'neutral',
        label: {
          ar: 'نجد حلًّا يرضينا، ولو بعد وقت',
          en: 'We find something that suits us both, even if it takes time',
        },
      },
      { value: 'victim', label: { ar: 'أتنازل حتى يهدأ الوضع', en: 'I give in to keep the peace' } },
      { value: 'narcissistic', label: { ar: 'أُصرّ حتى يكون ما أريد', en: 'I insist until I get my way' } },
    ],
  },
  {
    key: 'apology',
    text: { ar: 'من يعتذر بعد الخلاف؟', en: 'Who says sorry after a quarrel?' },
    choices: [
      { value: 'victim', label: { ar: 'أنا، حتى لو لم أخطئ', en: 'I do, even when I did nothing wrong' } },
      {
        value: 'narcissistic',
        label: {
          ar: 'أنتظر الاعتذار، فنادرًا ما أكون المخطئ',
          en: 'I wait for an apology, as I’m rarely the one at fault',
        },
      },
      { value: 'neutral', label: { ar: 'من أخطأ منّا', en: 'Whichever of us was wrong' } },
    ],
  },
  {
    key: 'criticism',
    text: {
      ar: 'ماذا يحدث عندما تسمع نقدًا من الطرف الآخر؟',
      en: 'What happens when the other person criticises you?',
    },
    choices: [
      {
        value: 'narcissistic',
        label: { ar: 'أغضب، أو أردّ بنقد أشد', en: 'I get angry, or hit back harder' },
      },
      {
        value: 'neutral',
        label: { ar: 'أستمع، وإن ضايقني الأمر قليلًا', en: 'I listen, even if it stings a little' },
      },
      {
        value: 'victim',
        label: { ar: 'أصدّق كل ما قيل، وأشعر بأن لا قيمة لي', en: 'I believe every word and feel worthless' },
      },
    ],
  },
  {
    key: 'hardDays',
    text: {
      ar: 'ماذا تشعر عندما يمرّ الطرف الآخر بيوم صعب؟',
      en: 'How do you feel when the other person has a hard day?',
    },
    choices: [
      { value: 'victim', label: { ar: 'أخاف أن يقع اللوم عليّ', en: 'I’m afraid that I will get the blame' } },
      {
        value: 'neutral',
        label: { ar: 'أهتم، وأحاول أن أخفف عنه', en: 'I care, and try to make it lighter' },
      },
      {
        value: 'narcissistic',
        label: { ar: 'أتضايق لأنه ينشغل عني', en: 'It annoys me that there is no attention left for me' },
      },
    ],
  },
  {
    key: 'success',
    text: {
      ar: 'ماذا يحدث عندما ينجح أحدكما في أمر ما؟',
      en: 'What happens when one of you does well at something?',
    },
    choices: [
      { value: 'neutral', label: { ar: 'نفرح به معًا', en: 'We’re both glad about it' } },
      {
        value: 'narcissistic',
        label: {
          ar: 'نجاحي يستحق الاحتفال، ونجاحه يزعجني أحيانًا',
          en: 'Mine should be celebrated. Theirs sometimes bothers me',
        },
      },
      {
        value: 'victim',
        label: { ar: 'يُقلَّل من نجاحي، فصرت أخفيه', en: 'Mine gets played down, so I keep it to myself' },
      },
    ],
  },
  {
    key: 'decisions',
    text: {
      ar: 'من يقرر في المال والوقت والزيارات؟',
      en: 'Who decides about money, time and visits?',
    },
    choices: [
      {
        value: 'narcissistic',
        label: { ar: 'أنا، فأنا أعرف ما هو الأفضل لنا', en: 'I do, because I know what is best for us' },
      },
      {
        value: 'victim',
        label: { ar: 'الطرف الآخر، وأحتاج إلى إذنه', en: 'The other person, and I need permission' },
      },
      {
        value: 'neutral',
        label: {
          ar: 'نتفق معًا، ولكلٍّ منّا ما يخصه',
          en: 'We agree on it, and each of us has a say of our own',
        },
      },
    ],
  },
  {
    key: 'friends',
    text: {
      ar: 'كيف هو الأمر عندما يلتقي أحدكما بأهله أو أصدقائه وحده؟',
      en: 'How is it when one of you sees family or friends alone?',
    },
    choices: [
      { value: 'neutral', label: { ar: 'أمر عادي لكلينا', en: 'Fine with both of us' } },
      {
        value: 'victim',
        label: {
          ar: 'ابتعدت عن أهلي وأصدقائي لأتجنب المشكلات',
          en: 'I’ve drawn away from mine to avoid trouble',
        },
      },
      {
        value: 'narcissistic',
        label: {
          ar: 'أتضايق إن لم أعرف أين هو ومع من',
          en: 'I mind not knowing where they are and with whom',
        },
      },
    ],
  },
  {
    key: 'words',
    text: { ar: 'كيف تتحدث مع الطرف الآخر؟', en: 'How do you talk to the other person?' },
    choices: [
      {
        value: 'victim',
        label: {
          ar: 'أحسب لكل كلمة حسابها، خوفًا من ردة الفعل',
          en: 'I weigh every word, for fear of the reaction',
        },
      },
      {
        value: 'narcissistic',
        label: {
          ar: 'أقول ما أريد، وإن جرحه فهو حساس أكثر مما ينبغي',
          en: 'I say what I like. If it hurts, they’re too sensitive',
        },
      },
      {
        value: 'neutral',
        label: { ar: 'أتحدث براحة، وأراعي مشاعره', en: 'Freely, and with their feelings in mind' },
      },
    ],
  },
  {
    key: 'memory',
    text: {
      ar: 'ماذا يحدث عندما يتذكر كلٌّ منكما الموقف بشكل مختلف؟',
      en: 'What happens when you remember something differently?',
    },
    choices: [
      {
        value: 'narcissistic',
        label: {
          ar: 'ما أتذكره هو الصحيح، ولا أحب أن أُناقَش فيه',
          en: 'I’m right, and I don’t like to be questioned about it',
        },
      },
      {
        value: 'neutral',
        label: { ar: 'نحاول أن نفهم كيف رآه كلٌّ منّا', en: 'We try to understand how each of us saw it' },
      },
      {
        value: 'victim',
        label: {
          ar: 'صرت أشكّ في ذاكرتي، لكثرة ما يُنكَر ما حدث',
          en: 'I’ve begun to doubt my memory, so often is it denied',
        },
      },
    ],
  },
  {
    key: 'expectations',
    text: { ar: 'ماذا تنتظر من هذه العلاقة؟', en: 'What do you expect from this relationship?' },
    choices: [
      {
        value: 'victim',
        label: {
          ar: 'لم أعد أنتظر الكثير، يكفيني ألّا يغضب',
          en: 'Not much any more. No anger is enough for me',
        },
      },
      {
        value: 'neutral',
        label: {
          ar: 'أن أُعطي اهتمامًا واحترامًا، وأن أجدهما',
          en: 'To give care and respect, and to be given both',
        },
      },
      {
        value: 'narcissistic',
        label: { ar: 'أن أكون أولًا دائمًا، فأنا أستحق ذلك', en: 'To come first, always. I deserve it' },
      },
    ],
  },
  {
    key: 'afterwards',
    text: {
      ar: 'كيف تشعر غالبًا بعد أن تقضيا وقتًا معًا؟',
      en: 'How do you usually feel after time together?',
    },
    choices: [
      { value: 'neutral', label: { ar: 'بالراحة، وبأنني على طبيعتي', en: 'At ease, and like myself' } },
      {
        value: 'narcissistic',
        label: {
          ar: 'بالرضا إن نلت ما يكفي من الإعجاب، وبالضيق إن لم أنله',
          en: 'Good if I was admired enough, and cross if I wasn’t',
        },
      },
      { value: 'victim', label: { ar: 'بالتعب، وبالشك في نفسي', en: 'Worn out, and unsure of myself' } },
    ],
  },
];
