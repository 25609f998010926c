import { asLocalText, asRecord, type LocalText, localText } from '@/server/app-types';

/** A question about a program or an event, with its answer. */
type FaqEntry = { title: LocalText; answer: LocalText };

/** The questions in a reply, or nothing where it has no list of them. */
export function readFaq(body: unknown): FaqEntry[] | undefined {
  const { data } = asRecord(body);
  if (!data) throw new Error('no-data');
  const { faq } = asRecord(data);
  if (!Array.isArray(faq)) return undefined;
  return faq.map((entry) => {
    const { title, answer } = asRecord(entry);
    return { title: asLocalText(title), answer: asLocalText(answer) };
  });
}

export const shownFaq = (faq: FaqEntry[]) =>
  faq.map(({ title, answer }) => ({ title: localText(title), answer: localText(answer) }));
