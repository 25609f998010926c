/** The answers to questions that both questionnaires ask, in the words that the server stores. */
const choices = <const Choice extends { value: string; key: string }>(...all: Choice[]) => all;

/** Texts, never booleans; but an older version may have stored those. */
export const yesOrNo = choices({ value: 'true', key: 'yes' }, { value: 'false', key: 'no' });

export const isYes = (answer: unknown) => String(answer) === 'true';

export const genders = choices({ value: 'male', key: 'male' }, { value: 'female', key: 'female' });

export const maritalStatuses = choices(
  { value: 'marriage', key: 'married' },
  { value: 'single', key: 'single' },
  { value: 'widower', key: 'widower' },
  { value: 'divorce', key: 'divorce' },
  { value: 'no-prefer', key: 'dontPreferToAnswer' },
);

export const qualifications = choices(
  { value: 'preparatory-school', key: 'preparatorySchool' },
  { value: 'high-school', key: 'highSchool' },
  { value: 'diploma', key: 'deploma' },
  { value: 'bachelor', key: 'bachelor' },
  { value: 'high-studies', key: 'postgraduate' },
);
