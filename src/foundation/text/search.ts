/** What is left out or written in another way when somebody types an Arabic word quickly. */
const habits: [written: RegExp, typed: string][] = [
  [/[\u064B-\u0652\u0640]/g, ''],
  [/[أإآٱ]/g, 'ا'],
  [/ى/g, 'ي'],
  [/ة/g, 'ه'],
];

const asTyped = (text: string) =>
  habits.reduce((plain, [written, typed]) => plain.replace(written, typed), text.toLowerCase());

/** Whether a name holds what somebody is looking for. "جده" finds "جدة". */
export const hasWords = (name: string, wanted: string) => asTyped(name).includes(asTyped(wanted));
