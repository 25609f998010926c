export { FCMService } from './fcm-service';
export { NotifService } from './notif-service';
export { forgetPushToken } from './push-token';
