import { sessionRecorder } from '@/foundation/analytics';
import { supportMessaging } from '@/platform/sinks';

/** Lets the people of the support service see the recording that belongs to a conversation. */
export function sendFullStorySessionUrlToIntercom(): void {
  sessionRecorder
    .getCurrentSessionURL()
    .then((fullStoryUrl) => {
      if (fullStoryUrl) supportMessaging.updateUser({ customAttributes: { fullStoryUrl } });
    })
    .catch(() => {});
}
