import { checkPermission, requestPermission as askPermission } from '../permissions';
import { newUuid } from '../uuid';
import { service } from './service';
import { type DeviceNotice, type NoticesPermission, type ScheduledNotice } from './types';

export { NoticesHost } from './NoticesHost';
export type {
  DeviceNotice,
  NoticeData,
  NoticesPermission,
  RemoteMessage,
  ReportedNotice,
  ScheduledNotice,
} from './types';

const idOf = ({ id }: DeviceNotice) => (id === undefined ? newUuid() : String(id));

/** Called once at start, before anything else here. */
export const configureNotices = service.configure;

export const getPermission = (): Promise<NoticesPermission> => checkPermission('notifications');
export const requestPermission = (): Promise<NoticesPermission> => askPermission('notifications');

/** The address of this device for push messages. Rejects when the push service gives none. */
export const getToken = service.getToken;
/** The address that the phone's own system gives. On iPhones it is another one, for Apple's pushes alone. */
export const systemToken = service.systemToken;
/** Ends all pushes to the present address. The next token is new. A phone may need a connection for this. */
export const deleteToken = service.deleteToken;
export const onTokenRefresh = service.onTokenRefresh;

/** Push messages that arrive while the app is in front. The system shows nothing for them. */
export const onForegroundMessage = service.onForegroundMessage;
/** Push messages that arrive while the app is behind others, as long as the system keeps it alive. */
export const onBackgroundMessage = service.onBackgroundMessage;
/** Push messages whose notice was tapped while the app was behind. */
export const onMessageOpened = service.onMessageOpened;
/** The push message whose notice started the app. Only the first call gets it. */
export const getLaunchMessage = service.getLaunchMessage;

/** Notices of the app's own that were pressed, including the one that started the app. */
export const onPressed = service.onPressed;

/** Shows a notice at once and gives its id. */
export async function showNow(notice: DeviceNotice): Promise<string> {
  const id = idOf(notice);
  await service.show(id, notice);
  return id;
}

/** Shows a notice at its date, even if the app isn't running, and gives its id. A past date shows nothing. */
export async function schedule(notice: ScheduledNotice): Promise<string> {
  const id = idOf(notice);
  if (notice.date.getTime() > Date.now()) await service.schedule(id, notice);
  return id;
}

export const cancel = (id: string | number): Promise<void> => service.cancel(String(id));
export const cancelAll = service.cancelAll;
export const listScheduled = service.listScheduled;

/** Notices that are still shown, those of push messages too. */
export const listDelivered = service.listDelivered;
/** Takes the given notices away, or all of them. */
export const removeDelivered = (ids?: (string | number)[]): Promise<void> =>
  service.removeDelivered(ids?.map(String));

export const getBadge = service.getBadge;
export const setBadge = service.setBadge;
