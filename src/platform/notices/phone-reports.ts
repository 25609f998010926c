import { type Notification, type PushNotificationTrigger } from 'expo-notifications';
import { type RemoteMessage, type ReportedNotice } from './types';

const pushOf = ({ request: { trigger } }: Notification) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? (trigger as PushNotificationTrigger) : undefined;

export const isPush = (notification: Notification) => Boolean(pushOf(notification));

/** The library's own copy of a field, and what the system needs to show the notice. */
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
  // Android gives titles to messages that came without any; what was sent is beside it.
  const shown = push?.remoteMessage ? push.remoteMessage.notification : content;
  const hasNotice = Boolean(shown?.title || shown?.body);
  return {
    messageId: identifier,
    data: texts(data),
    notification: hasNotice
      ? { title: shown?.title ?? undefined, body: shown?.body ?? undefined }
      : undefined,
  };
}

/** An iPhone brings the engagement service's campaigns here too. Taps on them are that service's. */
export const isCampaign = (notification: Notification) =>
  isPush(notification) && messageFrom(notification).data.source === 'webengage';

export function noticeFrom(notification: Notification): ReportedNotice {
  const { identifier, content } = notification.request;
  const data = isPush(notification) ? messageFrom(notification).data : (content.data ?? {});
  return { id: identifier, title: content.title ?? '', body: content.body ?? '', data };
}
