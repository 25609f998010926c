import { pageNotices, putUp, takeDown } from './board';
import { chime } from './chime';
import { makeEvent } from './listeners';
import { connect, deleteToken, hasPushSource, pushToken, setPushSource, takeLaunchMessage } from './pushes';
import { createTimetable } from './timetable';
import { type DeviceNotice, type NoticesService, type RemoteMessage, type ReportedNotice } from './types';

const foreground = makeEvent<RemoteMessage>();
const background = makeEvent<RemoteMessage>();
const opened = makeEvent<RemoteMessage>();
const pressed = makeEvent<ReportedNotice>();

let pushes = 0;
let badge = 0;

function show(id: string, { title, body, subtitle, data = {}, sound }: DeviceNotice) {
  const report = { id, title, body, data };
  putUp({ ...report, subtitle, press: () => pressed.tell(report) });
  if (sound) chime();
}

const timetable = createTimetable(show);

/** Does what a phone does: in front the app decides, behind others the system shows the notice. */
function arrived(message: RemoteMessage) {
  if (!document.hidden) {
    foreground.tell(message);
    return;
  }
  background.tell(message);
  const { notification, data, messageId } = message;
  if (!notification) return;
  putUp({
    id: messageId ?? `push-${(pushes += 1)}`,
    title: notification.title ?? '',
    body: notification.body ?? '',
    data,
    press: () => opened.tell(message),
  });
}

export const service: NoticesService = {
  configure({ pushSource }) {
    setPushSource(pushSource);
    timetable.start();
  },
  async getToken() {
    // Otherwise the servers would store an address that no push can reach.
    if (!hasPushSource()) throw new Error('Nothing sends pushes to this page.');
    connect(arrived);
    return pushToken();
  },
  systemToken: () => undefined,
  deleteToken: async () => deleteToken(),
  // A page's token never changes by itself.
  onTokenRefresh: () => () => {},
  onForegroundMessage: foreground.listen,
  onBackgroundMessage: background.listen,
  onMessageOpened: opened.listen,
  getLaunchMessage: async () => takeLaunchMessage(),
  onPressed: pressed.listen,

  show: async (id, notice) => show(id, notice),
  schedule: async (id, notice) => timetable.add(id, notice),
  cancel: async (id) => timetable.remove(id),
  cancelAll: async () => timetable.remove(),
  listScheduled: async () => timetable.list(),
  listDelivered: async () => pageNotices().map(({ id, title, body, data }) => ({ id, title, body, data })),
  removeDelivered: async (ids) => takeDown(ids),

  getBadge: async () => badge,
  async setBadge(count) {
    badge = count;
    // Only pages that were installed have a badge.
    await navigator.setAppBadge?.(count).catch(() => {});
  },
};
