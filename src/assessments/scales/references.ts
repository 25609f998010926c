/*
 * Maps kinds of tests to the source shown for each, in Arabic and English. The map is partial, so
 * a lookup can give undefined and the caller has to allow for a measure without a source. Texts
 * that are shared or long are constants above the map, which reads them while the module loads.
 */
import { type TestKind } from '@/foundation/store/types';
import { type LocalText } from '@/server/app-types';

/**
 * For sources cited in the same words in both languages. Where the Arabic differs, the entry
 * spells out both texts instead.
 */
const inBoth = (text: string): LocalText => ({ ar: text, en: text });

/**
 * Two kinds point to this one object, so an edit here changes the notice for both.
 */
const questionnaires = inBoth(
  'Copyright © 1999 Pfizer Inc. All rights reserved. Reproduced with permission. PRIME-MD® is a trademark of Pfizer Inc. A2663B 10-04-2005',
);

/**
 * The English text holds two sources parted by a line break, the Arabic a single line. Whatever
 * shows it must keep or split at the break, or the two run together.
 */
const wellBeing: LocalText = {
  ar: 'تتبع هذه الأداة أداة Ryff & Keyes (1995)',
  en: [
    'Ryff, C., Almeida, D. M., Ayanian, J. S., Carr, D. S., Cleary, P. D., Coe, C., … Williams, D. (2010). National Survey of Midlife Development in the United States (MIDUS II), 2004-2006: Documentation of psychosocial constructs and composite variables in MIDUS II Project 1. Ann Arbor, MI: Inter-university Consortium for Political and Social Research.',
    'Ryff, C. D., & Keyes, C. L. M. (1995). The structure of psychological well-being revisited. Journal of Personality and Social Psychology, 69(4), 719–727',
  ].join('\n'),
};

/** The published work behind a measure. Those whose questions are our own name none. */
export const references: Partial<Record<TestKind, LocalText>> = {
  'gad-test': questionnaires,
  'phq-test': questionnaires,
  'selfEsteem-test': {
    // Its author can't be looked up, and is left out.
    ar: 'دليل المقاييس والاختبارات النفسية والتربوية ، مركز ديبونو لتعليم التفكير ، الجزء الأول ، عمّان (الأردن) ، 2011 ، ص 44-45',
    en: 'Rosenberg, M. (1965). Society and the adolescent self-image. Princeton, NJ: Princeton University Press.',
  },
  'ocd-test': inBoth(
    'Goodman WK, Price LH, Rasmussen SA, et al.: “The Yale-Brown Obsessive Compulsive Scale.” Arch Gen Psychiatry 46:1006-1011, 1989',
  ),
  'burnout-test': inBoth(
    'Schaufeli, W. B., De Witte, H., & Desart, S. (2019). User Manual Burnout Assessment Tool (BAT) – Version 2.0. KU Leuven, Belgium: Internal report.',
  ),
  'shyness-scale-test': inBoth(
    'McCroskey, J. C., & Richmond, V. P. (1982). Communication apprehension and shyness: Conceptual and operational distinctions. Central States Speech Journal, 33, 458-468.',
  ),
  'npd-test': {
    ar: 'تتبع هذه الأداة مقياس Raskin & Terry (1988)',
    en: 'According to the scale of Raskin & Terry (1988)',
  },
  // The study's author can't be looked up, and is left out.
  'meaning-of-life-test': {
    ar: 'تتبع هذه الأداة دراسة في الصحة النفسية - كلية التربية بكفر الشيخ - 1998',
    en: 'This tool follows a study in mental health - Faculty of Education, Kafr El-Sheikh - 1998',
  },
  'psychological-wellBeing-test': wellBeing,
};
