import { setText } from '../clipboard';
import { keepFile, toFormPart } from '../files';
import { type Shareable, type Shared } from './types';
import { wordsOf } from './words';

/** Undefined where the browser can't share, not this content, or not at this moment. */
async function shareHere({ title, text, link, file }: Shareable): Promise<boolean | undefined> {
  if (!navigator.canShare) return undefined;
  try {
    const data: ShareData = { title, text, url: link };
    if (file) data.files = [(await toFormPart(file)) as File];
    if (!navigator.canShare(data)) return undefined;
    await navigator.share(data);
    return true;
  } catch (error) {
    return error instanceof DOMException && error.name === 'AbortError' ? false : undefined;
  }
}

export async function give(content: Shareable): Promise<Shared> {
  const shared = await shareHere(content);
  if (shared !== undefined) return { shared, copied: false, saved: false };
  const words = wordsOf(content);
  const copied = words !== '' && (await setText(words));
  const kept = content.file && (await keepFile(content.file));
  if (!copied && !kept) throw new Error('This browser neither shares nor copies.');
  return { shared: false, copied, saved: kept === 'saved' };
}
