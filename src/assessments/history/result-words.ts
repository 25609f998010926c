import { strings } from '@/foundation/strings';
import { findScale } from '../scales/catalogue';
import { getResultText, hasScore } from '../scales/meanings';

/** The name of a measure; nothing for one that the app doesn't know. */
export function scaleName(kind: string) {
  const scale = findScale('kind', kind);
  return scale ? strings[scale.name] : '';
}

/** What a ring or a point shows, as a sentence: "Anxiety: 14, Moderate anxiety". */
export function resultInWords(kind: string, total: number | null) {
  const result = [hasScore(kind, total) ? total : null, getResultText(kind, total)].filter(
    (part) => part !== null && part !== '',
  );
  return result.length ? `${scaleName(kind)}: ${result.join(', ')}` : '';
}
