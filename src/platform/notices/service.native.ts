import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { nameChannels, openChannel, soundFile } from './android-channels';
import { makeEvent } from './listeners';
import { forgetServerToken, serverToken } from './server-token.native';
import { isCampaign, isPush, messageFrom, noticeFrom } from './phone-reports';
import { type DeviceNotice, type NoticesService, type RemoteMessage, type ReportedNotice } from './types';

const foreground = makeEvent<RemoteMessage>();
const background = makeEvent<RemoteMessage>();
// A tap can bring the app to the front before the screens that act on it are there.
const opened = makeEvent<RemoteMessage>({ holds: true });
const pressed = makeEvent<ReportedNotice>({ holds: true });

let launchMessage: RemoteMessage | null = null;
let lastResponse: string | undefined;
let lastToken: string | undefined;

/** The start and the listener both report the tap that started the app. It must count only once. */
function isNew({ notification, actionIdentifier }: Notifications.NotificationResponse) {
  const key = `${notification.request.identifier} ${notification.date}`;
  if (key === lastResponse || actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) return false;
  lastResponse = key;
  return true;
}

function readLaunch() {
  const response = Notifications.getLastNotificationResponse();
  if (!response || !isNew(response)) return;
  Notifications.clearLastNotificationResponse();
  if (isPush(response.notification)) launchMessage = messageFrom(response.notification);
  else pressed.tell(noticeFrom(response.notification));
}

async function place(id: string, notice: DeviceNotice, date?: Date) {
  const { title, body, subtitle, data, sound, channel } = notice;
  const channelId = await openChannel(channel, sound);
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: {
      title,
      body,
      subtitle,
      data,
      sound: sound ? soundFile(sound) : false,
      vibrate: [0, 300],
      priority: Notifications.AndroidNotificationPriority.HIGH,
    },
    trigger: date
      ? { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId }
      : { channelId },
  });
}

export const service: NoticesService = {
  configure({ channelName }) {
    if (channelName) nameChannels(channelName);
    Notifications.setNotificationHandler({
      // The app decides whether a push in front becomes a notice. Its own notices are always shown, and so
      // are campaigns, which the app doesn't know.
      handleNotification: async (notification) => {
        // Android's support messenger is a screen of its own. Behind it the app is paused, and acts on no push.
        const isPaused = AppState.currentState === 'background';
        const isShown =
          !isPush(notification) ||
          isCampaign(notification) ||
          (isPaused && Boolean(messageFrom(notification).notification));
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: false,
        };
      },
    });
    Notifications.addNotificationReceivedListener((notification) => {
      if (!isPush(notification)) return;
      // Below a system dialog or the list of notices an iPhone's app is "inactive". The system shows nothing then either.
      const isInFront = ['active', 'inactive'].includes(AppState.currentState);
      (isInFront ? foreground : background).tell(messageFrom(notification));
    });
    readLaunch();
    Notifications.addNotificationResponseReceivedListener((response) => {
      if (!isNew(response)) return;
      if (isPush(response.notification)) opened.tell(messageFrom(response.notification));
      else pressed.tell(noticeFrom(response.notification));
    });
    // Pushes that the system shows by itself need the channel that they name.
    openChannel(undefined, 'sample').catch(() => {});
  },

  async getToken() {
    const { data } = await Notifications.getDevicePushTokenAsync();
    lastToken = String(data);
    return serverToken(lastToken);
  },
  systemToken: () => lastToken,
  async deleteToken() {
    await forgetServerToken();
    await Notifications.unregisterForNotificationsAsync();
    lastToken = undefined;
  },
  onTokenRefresh(listener) {
    const subscription = Notifications.addPushTokenListener(({ data }) => {
      const token = String(data);
      // The library reports the token that was asked for as if it were new.
      if (token === lastToken) return;
      lastToken = token;
      serverToken(token).then(listener, () => {});
    });
    return () => subscription.remove();
  },
  onForegroundMessage: foreground.listen,
  onBackgroundMessage: background.listen,
  onMessageOpened: opened.listen,
  async getLaunchMessage() {
    const message = launchMessage;
    launchMessage = null;
    return message;
  },
  onPressed: pressed.listen,

  show: (id, notice) => place(id, notice),
  schedule: (id, notice) => place(id, notice, notice.date),
  cancel: (id) => Notifications.cancelScheduledNotificationAsync(id),
  cancelAll: () => Notifications.cancelAllScheduledNotificationsAsync(),
  async listScheduled() {
    const requests = await Notifications.getAllScheduledNotificationsAsync();
    return requests.map(({ identifier, content, trigger }) => {
      const time = trigger && 'value' in trigger ? trigger.value : undefined;
      return {
        id: identifier,
        title: content.title ?? '',
        body: content.body ?? '',
        data: content.data ?? {},
        date: typeof time === 'number' ? new Date(time) : null,
      };
    });
  },
  async listDelivered() {
    return (await Notifications.getPresentedNotificationsAsync()).map(noticeFrom);
  },
  async removeDelivered(ids) {
    if (!ids) await Notifications.dismissAllNotificationsAsync();
    else await Promise.all(ids.map((id) => Notifications.dismissNotificationAsync(id)));
  },

  getBadge: () => Notifications.getBadgeCountAsync(),
  async setBadge(count) {
    await Notifications.setBadgeCountAsync(count);
  },
};
