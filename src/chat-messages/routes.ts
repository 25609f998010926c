import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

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
  'event-chat': LaterScreen,
});
