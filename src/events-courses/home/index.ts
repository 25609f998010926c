import { type ComponentType } from 'react';
import { type EventRecord } from '@/server/events';

/**
 * The patient's support group that meets right now, at the lower edge of the home. While there is no such card, the home
 * shows the next one.
 */
export const OngoingSupportGroup: ComponentType<{ event: EventRecord }> | undefined = undefined;
