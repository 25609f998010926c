import { formatDate } from '@/foundation/text';
import { type ChatImage } from '@/shared/conversation/message';

export type Month = { key: string; title: string; images: ChatImage[] };

/** In the order in which the months come. */
export function byMonth(images: ChatImage[]): Month[] {
  const months = new Map<string, Month>();
  for (const image of images) {
    const date = new Date(image.timestamp);
    const key = `${date.getFullYear()}-${date.getMonth()}`;
    const month = months.get(key) ?? { key, title: formatDate(date, 'MMM YYYY'), images: [] };
    month.images.push(image);
    months.set(key, month);
  }
  return [...months.values()];
}
