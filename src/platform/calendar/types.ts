export type CalendarEntry = { title: string; start: Date; end: Date };
