const asText = (year: number, month: number, day: number) =>
  new Date(Date.UTC(year, month, day)).toISOString().replace('.000Z', 'Z');

/**
 * The first and the last day of the month that this device's calendar shows, as the service takes them. A month in UTC
 * would still be the last one here in the first hours of a new one.
 */
export const monthBounds = (moment = new Date()) => {
  const [year, month] = [moment.getFullYear(), moment.getMonth()];
  return { start: asText(year, month, 1), end: asText(year, month + 1, 0) };
};
