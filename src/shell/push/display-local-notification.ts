import { type RemoteMessage } from '@/platform/notices';
import { NotifService } from '@/server/notifications';
import { onNotif } from './on-opened';

let service: NotifService | undefined;

/**
 * The process's one service for notices of pushes. Made once the store knows who is signed in: the notice that
 * started the app is handed over as soon as somebody listens.
 */
export function startNotices() {
  service ??= new NotifService(() => {}, onNotif);
  return service;
}

/** The system shows nothing for a push that arrives while the app is in front, so the app does. */
export const DisplayLocalNotification = (title: string, body: string, message: RemoteMessage) =>
  startNotices().localNotif('sample.mp3', body, title, message);
