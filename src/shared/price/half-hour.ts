import { strings } from '@/foundation/strings';

/** Stands behind the price that cards and profiles name: that of half an hour. */
export const perHalfHour = () => `/ 30 ${strings.min}`;

/** "SAR / 30 min", where the sign of the riyal doesn't stand before the amount. */
export const riyalsPerHalfHour = () => `${strings.ryal} ${perHalfHour()}`;
