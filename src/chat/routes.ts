import { LaterScreen } from '@/ui-kit/states/LaterScreen';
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
  'chat-screen': LaterScreen,
});
