import { formatDate } from '@/foundation/text/labels';
import {
  getBadge,
  listDelivered,
  type DeviceNotice,
  type NoticeData,
  onPressed,
  removeDelivered,
  type ReportedNotice,
  cancel,
  schedule,
  setBadge,
  showNow,
} from '@/platform/notices';

const CHANNEL = 'intercom_actions_channel';

type NoticeId = string | number | undefined;
type NoticeOptions = { data?: NoticeData };
/** Notices are silent unless `playSound` is set. */
type NoticeOverrides = { playSound?: boolean; soundName?: string };

type DeliveredNotice = { identifier: string; title: string; body: string; userInfo: NoticeData };

/** If a notice can't be shown, nothing else must fail because of it. */
const quietly = (work: Promise<unknown>) => void work.catch(() => {});

const timeOf = (date: Date) => formatDate(date, 'HH:mm');

let stopListening: (() => void) | undefined;

/** The app's own notices. The data of a notice come back when the patient opens it. */
export class NotifService {
  private lastId = 0;

  /** Clears the app's badge. If several services are made, only the latest hears of opened notices. */
  constructor(_onRegister: () => void, onNotification: (notice: ReportedNotice) => void) {
    quietly(getBadge().then((count) => (count > 0 ? setBadge(0) : undefined)));
    stopListening?.();
    stopListening = onPressed(onNotification);
  }

  /** Shows a push message that arrived while the app was in front. */
  localNotif(soundName: string | undefined, bigText: string, title: string, message: { data?: NoticeData }) {
    this.lastId += 1;
    const overrides = { playSound: Boolean(soundName), soundName };
    NotifService.showLocalNotification(this.lastId, title, bigText, { data: message.data }, overrides);
  }

  static showLocalNotification(
    id: NoticeId,
    title: string,
    message: string,
    options: NoticeOptions = {},
    overrides: NoticeOverrides = {},
  ) {
    quietly(showNow(buildNotification(id, title, message, options, overrides, new Date())));
  }

  /** Resolves when the device has taken the notice or refused it. */
  static async showScheduledNotification(
    id: NoticeId,
    title: string,
    message: string,
    options: NoticeOptions,
    overrides: NoticeOverrides,
    date: Date,
  ) {
    const notice = buildNotification(id, title, message, options, overrides, date);
    await schedule({ ...notice, date }).catch(() => {});
  }

  static getDeliveredNotifications(callback: (notices: DeliveredNotice[]) => void) {
    const tell = (notices: ReportedNotice[]) =>
      callback(notices.map(({ id, title, body, data }) => ({ identifier: id, title, body, userInfo: data })));
    quietly(listDelivered().then(tell));
  }

  static removeDeliveredNotificationById(identifier: string) {
    quietly(removeDelivered([identifier]));
  }

  static removeScheduledNotificationById(id: string | number) {
    quietly(cancel(id));
  }
}

function buildNotification(
  id: NoticeId,
  title: string,
  message: string,
  { data }: NoticeOptions,
  { playSound, soundName = 'default' }: NoticeOverrides,
  date: Date,
): DeviceNotice {
  return {
    id: id === '' ? undefined : id,
    title,
    body: message,
    subtitle: timeOf(date),
    data: id === undefined ? data : { ...data, id },
    sound: playSound ? soundName : undefined,
    channel: CHANNEL,
  };
}
