export { FCMService } from './fcm-service';
export { NotifService } from './notif-service';
