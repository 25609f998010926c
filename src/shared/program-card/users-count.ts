import { countLabel } from '@/foundation/text';

const forms = {
  ar: { one: 'مسجّل واحد', two: 'مسجّلان', few: 'مسجّلين', many: 'مسجّل' },
  en: { one: '1 User', two: '2 Users', few: 'Users', many: 'Users' },
};

/** How many have joined a program; nothing if nobody has. */
export const getProgramUsersCountLabel = (count: number | undefined, rtl: boolean) =>
  count ? countLabel(count, forms[rtl ? 'ar' : 'en']) : '';
