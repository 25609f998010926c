import { providePrescriptions } from '@/server/appointments/prescription';
import { FCMService } from '@/server/notifications';
import { registerPushTokenRequest } from '@/ui-kit/language/push-language';

/** The store and the kit are below the server layer, so its requests are handed down to them here. */
export function connectLayers() {
  providePrescriptions();
  registerPushTokenRequest(FCMService.setUserFcmToken);
}
