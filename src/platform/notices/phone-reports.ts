import { type Notification, type PushNotificationTrigger } from 'expo-notifications';
import { type RemoteMessage, type ReportedNotice } from './types';

const pushOf = ({ request: { trigger } }: Notification) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? (trigger as PushNotificationTrigger) : undefined;

export const isPush = (notification: Notification) => Boolean(pushOf(notification));

/** Fields that nobody sent as data: the library's copy of one, and what the system needs for the notice. */
const NOT_DATA = ['dataString', 'aps'];

function texts(data: Record<string, unknown>): Record<string, string> {
  const entries = Object.entries(data).filter(
    ([name, value]) => !NOT_DATA.includes(name) && value !== null && typeof value !== 'object',
  );
  return Object.fromEntries(entries.map(([name, value]) => [name, String(value)]));
}

export function messageFrom(notification: Notification): RemoteMessage {
  const { identifier, content } = notification.request;
  const push = pushOf(notification);
  const data = push?.remoteMessage?.data ?? push?.payload ?? content.data ?? {};
  // Android invents a title for messages that came without one. The original stands in `remoteMessage`.
  const shown = push?.remoteMessage ? push.remoteMessage.notification : content;
  const hasNotice = Boolean(shown?.title || shown?.body);
  return {
    messageId: identifier,
    sentAt: notification.date || undefined,
    data: texts(data),
    notification: hasNotice
      ? { title: shown?.title ?? undefined, body: shown?.body ?? undefined }
      : undefined,
  };
}

/** On iPhones the engagement service's campaigns come here too, but taps on them go to that service. */
export const isCampaign = (notification: Notification) =>
  isPush(notification) && messageFrom(notification).data.source === 'webengage';

export function noticeFrom(notification: Notification): ReportedNotice {
  const { identifier, content } = notification.request;
  const data = isPush(notification) ? messageFrom(notification).data : (content.data ?? {});
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data };
}
