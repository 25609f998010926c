/** The parts of the day, each with its first and last hour. */
export const timeSlots = [
  { time: 'morning', value: [6, 10] },
  { time: 'noon', value: [11, 14] },
  { time: 'evening', value: [15, 19] },
  { time: 'night', value: [20, 23] },
  { time: 'midnight', value: [0, 5] },
] as const;

export const partOfDay = (hour: number) =>
  timeSlots.findIndex(({ value: [first, last] }) => hour >= first && hour <= last);
