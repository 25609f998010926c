import { type EventRecord } from '@/server/events';

/** The tab of an event, whose number also opens its details. 4 is the tab of the patient's own groups. */
export type EventTab = 1 | 2 | 3 | 4;

const tabs: Record<string, EventTab> = { groupMonitoring: 1, recorded: 2 };

export const tabOrderOf = ({ eventType }: Pick<EventRecord, 'eventType'>): EventTab => tabs[eventType] ?? 3;
