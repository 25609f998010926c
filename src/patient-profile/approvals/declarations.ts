/** Who signs: the patient, a relative or the guardian. */
export type ApprovedUserType = 'BENEFICIARY' | 'RELATIVE' | 'GUARDIAN';

type Paragraph = { ar: string; en: string; optional?: boolean };

const authority: Paragraph = {
  ar: 'أمنح الفريق المعالج كامل الصلاحية لتقديم الخدمات الطبية اللازمة. وأدرك أن الخطة العلاجية المقترحة وتكاليفها قد تتغير بعد الفحص الأول بحسب الحالة الصحية.',
  en: 'I give the treating team full authority to carry out the necessary medical services. I understand that the proposed treatment plan and its costs may change after the first examination, depending on the state of health.',
};

const shared: Paragraph[] = [
  {
    ar: 'قد تحدث مضاعفات بعد بدء الخطة، وقد تستدعي تدخلات طبية أخرى، وسيتم إبلاغي بها.',
    en: 'Complications may occur once the plan has started. They may need further medical interventions, and I will be told of them.',
  },
  {
    ar: 'أتحمّل كامل تكاليف الخدمات وفق أنظمة وزارة الصحة وشركة هالفيو للرعاية الطبية. وقد قرأت وثيقة حقوق المريض ومسؤولياته وأوافق عليها.',
    en: 'I bear the full costs of the services under the rules of the Ministry of Health and of Halvio’s medical-care company. I have read the patient rights and responsibilities document and accept it.',
  },
];

const forSomebodyElse = [authority, ...shared];

export const declarations: Record<ApprovedUserType, Paragraph[]> = {
  BENEFICIARY: [
    {
      ar: `أنا المذكور اسمي أعلاه، أعهد إلى الفريق المعالج برعايتي. ${authority.ar}`,
      en: `I, named above, place my care in the hands of the treating team. ${authority.en}`,
    },
    ...shared,
    {
      ar: 'في حالات الطوارئ، يُرجى التواصل مع القريب المفوَّض في هذا الإقرار على البيانات التالية',
      en: 'In an emergency, please contact the relative entrusted in this declaration',
      optional: true,
    },
  ],
  RELATIVE: forSomebodyElse,
  GUARDIAN: forSomebodyElse,
};

export const closing: Paragraph = {
  ar: 'قرأت هذا الإقرار أو قُرئ عليّ، وفهمت كل ما فيه، وعُبِّئت البيانات المطلوبة قبل التوقيع.',
  en: 'I have read this declaration or had it read to me, and I understand all of it. The information was filled in where required before I signed.',
};

export const rights: Paragraph[] = [
  {
    ar: 'أن تتلقى الرعاية اللازمة في بيئة آمنة، وعلاجًا وفق المعايير المعتمدة، وأن تشارك في خطتك العلاجية.',
    en: 'To receive due care in a safe environment and treatment to recognised standards, and to have a part in your treatment plan.',
  },
  {
    ar: 'أن تعرف تشخيصك وخطة علاجك والاستجابة المتوقعة، والفوائد والمخاطر والآثار الجانبية والبدائل والتغييرات، وأسباب أي إحالة. ويُبلَّغ ولي الأمر إن تعذّر عليك اتخاذ القرار.',
    en: 'To be told your diagnosis, the plan and the expected response, the benefits, risks, side effects, alternatives and changes, and the reasons for any transfer. If you can’t decide, your guardian is told.',
  },
  {
    ar: 'ألا تخضع لعلاج تجريبي أو بحث دون إذن كتابي منك، أو من ولي الأمر إن تعذّر ذلك.',
    en: 'To undergo no experimental treatment or research without your written permission or, failing that, your guardian’s.',
  },
  {
    ar: 'ألا تُعالَج دون إذنك، أو إذن ولي الأمر إن تعذّر عليك تقدير حاجتك إلى العلاج.',
    en: 'Not to be treated without your permission, or your guardian’s when you can’t judge the need.',
  },
  {
    ar: 'أن تعرف الخدمات المتاحة وكيف تحصل عليها، ومتى يمكن حجبها، ومن يتحمّل تكاليفها.',
    en: 'To know the services available, how to obtain them, when they may be withheld and who covers the costs.',
  },
  {
    ar: 'أن تُحمى من المعاملة المهينة والاستغلال والتهديد.',
    en: 'To be protected from degrading treatment, exploitation and threats.',
  },
  {
    ar: 'أن تبقى معلوماتك سرية. ولا تُكشف إلا بطلب من مجالس مراقبة الصحة النفسية، أو من جهات قضائية أو جهات تحقيق تذكر غرضها، أو لأجل علاجك، أو عند وجود خطر محتّم عليك أو على غيرك.',
    en: 'To have your information kept confidential. It is disclosed only on request of the mental-health oversight boards, or of judicial or investigating authorities that state their purpose, for your treatment, or when there is an inevitable danger to you or others.',
  },
];

export const responsibilities: Paragraph[] = [
  {
    ar: 'أن تقبل خدمة العلاج ومدته التي يحددها الفريق المعالج.',
    en: 'To accept the treatment service and the period of treatment that the treating team sets.',
  },
];
