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

export const callsScreens = defineScreens<CallsRoutes>({
  'call-screen': LaterScreen,
  'incoming-call-screen': LaterScreen,
  'event-meeting': LaterScreen,
});
