import { type EventRecord } from '@/server/events';

/** The tab that an event belongs to; its details are opened with the same number. 4 is that of one's own groups. */
export type EventTab = 1 | 2 | 3 | 4;

const tabs: Record<string, EventTab> = { groupMonitoring: 1, recorded: 2 };

export const tabOrderOf = ({ eventType }: Pick<EventRecord, 'eventType'>): EventTab => tabs[eventType] ?? 3;
