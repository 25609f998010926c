import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ChatRoutes = {
  'chat-screen':
    | {
        appointmentId?: string;
        consultantId?: string;
        sharedKey?: string;
      }
    | undefined;
};

export const chatScreens = defineScreens<ChatRoutes>({
  'chat-screen': lazy(() => import('./screen/ChatScreen')),
});
