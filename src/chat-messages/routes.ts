import { defineScreens } from '@/foundation/navigation/define-screens';
import { lazy } from '@/foundation/lazy';

export type ChatMessagesRoutes = {
  'event-chat':
    | {
        eventId?: string;
        initialStatus?: string;
        eventRate?: number;
        eventSurvey?: unknown;
        eventSubscriptionId?: string;
      }
    | undefined;
};

export const chatMessagesScreens = defineScreens<ChatMessagesRoutes>({
  'event-chat': lazy(() => import('./event-chat/EventChat')),
});
