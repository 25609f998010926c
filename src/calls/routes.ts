import { lazy } from '@/foundation/lazy';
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
  'call-screen': lazy(() => import('./call-screen/CallScreen')),
  'incoming-call-screen': lazy(() => import('./ringing/IncomingCallScreen')),
  'event-meeting': lazy(() => import('./meeting/EventMeeting')),
});
