import { type ConsultantProfile } from '@/server/consultants';

export type StarCounts = Pick<
  ConsultantProfile,
  'fiveStarsCount' | 'fourStarsCount' | 'threeStarsCount' | 'twoStarsCount' | 'oneStarsCount'
>;

/** How often each number of stars was given, the best first. Numbers that nobody gave are left out. */
export function givenStars(counts: StarCounts | undefined) {
  if (!counts) return [];
  const { fiveStarsCount, fourStarsCount, threeStarsCount, twoStarsCount, oneStarsCount } = counts;
  return [fiveStarsCount, fourStarsCount, threeStarsCount, twoStarsCount, oneStarsCount]
    .map((count, at) => ({ stars: 5 - at, count }))
    .filter(({ count }) => count > 0);
}

/** The share of all ratings, for the length of a bar. The counts may come from different moments. */
export const shareOf = (count: number, totalRates: number) =>
  totalRates > 0 ? Math.min(1, count / totalRates) : 0;
