import { fixNumbers } from '@/foundation/constants';

export const MOST = 2000;

/** What a change of the amount leaves in the field; nothing when it is refused. Gifts are whole riyals. */
export function readAmount(text: string): string | undefined {
  const isFraction = /[.٫]|[,،]\D*[\d٠-٩۰-۹]{1,2}\D*$/.test(text);
  const digits = fixNumbers(text);
  return isFraction || Number(digits) > MOST ? undefined : digits;
}
