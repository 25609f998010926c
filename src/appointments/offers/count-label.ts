import { countLabel } from '@/foundation/text';

const sessions = { one: 'موعد واحد', two: 'موعدان', few: 'مواعيد', many: 'موعد' };

/** So many recommended sessions, in words; empty for none. */
export function getCountLabel(count: number | undefined, isArabic: boolean) {
  if (!count) return '';
  return isArabic ? countLabel(count, sessions) : `${count} appointment${count === 1 ? '' : 's'}`;
}
