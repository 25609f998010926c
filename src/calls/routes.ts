import { lazy } from '@/foundation/lazy';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type CallsRoutes = {
  'call-screen':
    | {
        channelName?: string;
        callType?: string;
        isFromAdmin?: boolean;
        callLogId?: string;
      }
    | undefined;
  'incoming-call-screen':
    | {
        callType?: string;
        isFromAdmin?: boolean;
        callLogId?: string;
      }
    | undefined;
  'event-meeting':
    | {
        eventId?: string;
        callType?: string;
        initialStatus?: string;
        eventName?: string;
      }
    | undefined;
};

const LaterCallScreen = lazy(() => import('./LaterCallScreen'));

export const callsScreens = defineScreens<CallsRoutes>({
  'call-screen': LaterCallScreen,
  'incoming-call-screen': LaterCallScreen,
  'event-meeting': LaterScreen,
});
