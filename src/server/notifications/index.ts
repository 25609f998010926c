export { FCMService } from './fcm-service';
export { isForAnother } from './is-for-another';
export { NotifService } from './notif-service';
export { forgetPushToken } from './push-token';
