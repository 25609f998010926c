import { useRtl } from '@/foundation/language';
import { asNumber, asRecord, type Fields } from '@/server/app-types';
import { http } from '@/server/client';
import { extendResult, useServerQuery } from '@/server/query';
import { readIds } from './consultant-record';

/** The number of sessions that are bought together. */
export type SessionPackage = {
  id: string;
  numberOfAppointments: number;
  /** In percent. The single session has none. */
  discount?: number;
  /** In percent, as long as the offer of a treatment plan is valid. */
  additionalDiscount?: number;
  discountMethod?: string;
  countLabel: string;
  discountLabel?: string;
};

/** Labels are asked for in a given language, which needn't be the app's current one. */
export function getCountLabel(count: number, isArabic: boolean) {
  if (count === 1) return isArabic ? 'جلسة واحدة' : '1 Session';
  if (count === 2) return isArabic ? 'جلستان' : '2 Sessions';
  return `${count} ${isArabic ? 'جلسات' : 'sessions'}`;
}

export const getDiscountLabel = (percent: number, isArabic: boolean) =>
  `${isArabic ? 'خصم' : 'Discount'} ${percent}%`;

export const singleSession = (isArabic: boolean): SessionPackage => ({
  id: '1',
  numberOfAppointments: 1,
  countLabel: getCountLabel(1, isArabic),
});

function readPackage(record: Fields, isArabic: boolean): SessionPackage {
  const [numberOfAppointments, discount] = [
    asNumber(record.numberOfAppointments, 1),
    asNumber(record.discount),
  ];
  return {
    ...record,
    id: readIds(record).id,
    numberOfAppointments,
    discount,
    countLabel: getCountLabel(numberOfAppointments, isArabic),
    discountLabel: getDiscountLabel(discount, isArabic),
  };
}

/** The single session, then the packages in the server's order. */
export async function getPackages(isArabic: boolean): Promise<SessionPackage[]> {
  const { data } = await http.get<unknown>('api/appointment/package');
  if (!Array.isArray(data)) throw new Error('');
  return [singleSession(isArabic), ...data.map((entry) => readPackage(asRecord(entry), isArabic))];
}

export function usePackages(enabled = true) {
  const isArabic = useRtl();
  const result = useServerQuery({
    queryKey: ['packages', isArabic],
    queryFn: () => getPackages(isArabic),
    enabled,
    notifyOnChangeProps: 'all',
  });
  return extendResult(result, {
    get isLoading() {
      return enabled && result.isPending && !result.isPaused;
    },
  });
}
