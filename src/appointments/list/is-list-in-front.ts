import { getCurrentRoute } from '@/foundation/navigation';

export const listPages = ['ongoing-tab', 'closed-tab'] as const;

/** Whether the patient still sees the list, or has gone on, or has signed out meanwhile. */
export const isListInFront = () => listPages.some((page) => page === getCurrentRoute()?.name);
